import { ControllerChannel } from '#framework/events/controllerChannel';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { gameLink } from './GameChannel';

type LinkEvents = { connectClose: []; connectCatch: [] };

/** The table's link under the desktop shell. The shell runs one table in a window, so it is never cleared. */
class LoginCefController extends ControllerChannel<LinkEvents> {
  private _isInit = false;
  private isLinked = false;

  get className(): string {
    return `LoginController_${protocolManager.curProtocolGameId}`;
  }

  init(): void {
    if (this._isInit) return;
    this._isInit = true;
    gameLink().on('socket', 'close', this, () => this.HandleMsg('connectClose'));
    gameLink().on('socket', 'catch', this, () => this.HandleMsg('connectCatch'));
  }

  /** Links once. The key agreement and the login follow by themselves. */
  connectPC(): void {
    if (this.isLinked) return;
    this.isLinked = true;
    gameLink().connect(`ws://${UserData.rip}:${UserData.rport}`);
  }
}

export const loginCefController = new LoginCefController();
