import { BaseComp, type LoginOrder } from './BaseComp';
import { UserType } from './codes';

/** The session of an earlier login, as the player record holds it: reconnects the lobby and opens the other links. */
export class SessiongComp extends BaseComp {
  constructor(name: string) {
    super();
    this.name = name;
  }

  login({ callback }: LoginOrder): void {
    this.init();
    this.curLoginType = UserType.session;
    this._loginCB = callback;
    this.loginOnNewLink(() => this.srsLogin());
  }
}
