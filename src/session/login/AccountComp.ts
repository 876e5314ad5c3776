import { stringToBytes } from '#framework/util/byteTexts';
import { BaseComp, type LoginOrder } from './BaseComp';
import { UserType } from './codes';

/** Account and password; also a guest, who has neither, and a partner's player with his session as the password. */
export class AccountComp extends BaseComp {
  login({ account, psw, callback, userType = UserType.ptid }: LoginOrder): void {
    this.init();
    this.curLoginType = userType;
    this.account = account ?? '';
    this.psw = psw ?? '';
    this._loginCB = callback;
    this.loginOnNewLink(() => {
      this._session = stringToBytes(this.psw);
      this.srsLogin();
    });
  }
}
