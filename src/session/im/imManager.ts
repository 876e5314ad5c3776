import { Srs } from '#framework/config/servers';
import { onePerName } from '#framework/util/onePerName';
import { openLink } from '../links/linkComp';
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

  /** Nobody but its users opens the link again. It replaces the old one. */
  connectIm(): void {
    const isOwn = this.name !== 'def';
    if (isOwn) openLink(LINK, Srs.imSrs);
    this.imComp = ImComp.new(isOwn ? LINK : 'def');
    this.imComp.init();
  }

  /** The listeners of the login managers' channel go with the link. */
  closeIm(): void {
    LoginManager.getInstance(LINK).connectClose();
  }

  get isLost(): boolean {
    return this.imComp?.isLost ?? false;
  }

  getIsConnect(): boolean {
    return this.imComp?.getIsConnect() ?? false;
  }
}
