import { Srs } from '#framework/config/servers';
import { onePerName } from '#framework/util/onePerName';
import { LoginManager } from '../login/LoginManager';
import { ImChannel } from './imChannel';
import { ImComp } from './imComp';
import { imModuleConfig } from './imModule';

const LINK = 'im';

/** The notices of the IM service, and its link. Only "im" drives the link; "def" would use that of the lobby. */
export class ImManager extends ImChannel {
  static readonly getInstance = onePerName(ImManager);

  readonly ModuleName = imModuleConfig.ModuleName;
  private imComp?: ImComp;

  constructor(readonly name: string) {
    super();
  }

  /** The lobby does this at each of its starts, before it listens. */
  init(): void {
    this.clear();
  }

  /** The link replaces the old one. */
  connectIm(): void {
    const isOwn = this.name !== 'def';
    this.imComp = ImComp.new(isOwn ? LINK : 'def');
    if (isOwn) this.imComp.open(Srs.imSrs);
    else this.imComp.init();
  }

  /** The listeners of the login managers' channel go with the link. */
  closeIm(): void {
    const comp = ImComp.new(LINK);
    comp.leave();
    comp.clear();
    LoginManager.getInstance(LINK).connectClose();
  }

  getIsConnect(): boolean {
    return this.imComp?.getIsConnect() ?? false;
  }
}
