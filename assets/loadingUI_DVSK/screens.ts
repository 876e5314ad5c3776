/*
 * Offers a single loader, `loadingUI`, which leads to the DVSK login screen.
 */
import type { Named } from '#framework/ui/names';

export const screens = {
  loadingUI: () => import('../../src/startup/login/LoadingUIDVSKScreen'),
};

declare module '#framework/ui/names' {
  interface UINames extends Named<typeof screens> {}
}
