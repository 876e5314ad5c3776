import { EnvUtil } from '../start/envUtil';

/** The entry for bug reports. So far it only tells whether the client runs where reports are taken. */
export class BugreportController {
  init(): boolean {
    if (EnvUtil.isWxGame()) return true;
    console.log('[TEST] is not a wx game...');
    return false;
  }

  reportError(_error: unknown): boolean {
    return this.init();
  }
}

export const bugreportController = new BugreportController();
