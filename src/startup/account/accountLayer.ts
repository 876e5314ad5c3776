import { component, EditBox, fields } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { TextDecoderGBK } from '#framework/text/gbk';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { Closable } from '#framework/views/closable';
import { NO_ANSWER } from '#session/login/GatewayLink';
import {
  type LoginCallback,
  LoginData,
  LoginManager,
  LoginStateErrorCode,
  LoginType,
  type RefusedReply,
  UserData,
  UserType,
} from '#session/login/index';
import { hideWaiting, showMessage, waitForLogin } from './prompts';
import { BoundTo, oldAccountIn, openUpgrade } from './upgrade';

const { NEED_UPGRADE_ACCOUNT, FINISH_UPDATE_ACCOUNT } = LoginStateErrorCode;

/** Logs in with an account and its password. Answers about the account's upgrade stay here, all others go to the login view. */
@activeUIEmit
@component('AccountLayer')
export class AccountLayer extends fields(Closable, { editUserAccout: EditBox, editUserPwd: EditBox }) {
  /** It keeps what was typed. */
  override isKept = true;
  private toldOfUpgrade = false;

  override onLoad(): void {
    const { account, psw } = LoginData.getLastLoginInfo();
    this.updateUserIdUI(account, psw);
  }

  override hears() {
    return { updateNowUserId: this.updateUserIdUI.bind(this) };
  }

  updateUserIdUI(account: string, password = ''): void {
    this.editUserAccout.text = account;
    this.editUserPwd.text = password;
  }

  /** The password that was filled in belongs to the account that was. */
  onTypeAccount(): void {
    if (this.editUserPwd.text === LoginData.getLastLoginInfo().psw) this.editUserPwd.text = '';
  }

  onBtnSure(): void {
    const account = Util.trim(this.editUserAccout.text);
    const psw = this.editUserPwd.text;
    if (!account) return showMessage('账号不能为空');
    if (!psw) return showMessage('密码不能为空');
    this.toldOfUpgrade = false;
    waitForLogin();
    const callback: LoginCallback = (...answer) => this.onLoginCallback(...answer);
    LoginManager.getInstance().login(LoginType.account, { account, psw }, callback, UserType.userid);
    const { userId = '', numId } = UserData;
    const label = '账号登录按钮点击（且勾选隐私框）';
    analyticsController.evt(userId, TK_ID.ZW_TK_EVENT_LOGIN_ACCOUNT, { label, numid: numId }, true);
  }

  onLoginCallback(success: boolean, flag?: number, message?: string, reply?: RefusedReply): void {
    // The end of the link, which follows a refusal told of here, must not be shown as a failure.
    if (this.toldOfUpgrade && flag === NO_ANSWER) return;
    this.toldOfUpgrade = !!reply?.ext?.length && this.tellOfUpgrade(reply);
    if (this.toldOfUpgrade) return hideWaiting();
    this.emit('loadingUI', 'loginCallback', success, flag, message, reply);
  }

  /** False for an answer about anything else, and for one that can't be read. */
  private tellOfUpgrade({ flag, ext, sessionid }: RefusedReply): boolean {
    const text = TextDecoderGBK(ext);
    if (flag === NEED_UPGRADE_ACCOUNT) {
      openUpgrade(text, `{${Util.SESSION.sessionEncode(sessionid)}}`, this.editUserAccout.text);
      return true;
    }
    const account = flag === FINISH_UPDATE_ACCOUNT && oldAccountIn(text);
    if (!account) return false;
    const { usertype, userid = '' } = account;
    if (Number(usertype) > 0) {
      openUpgrade(text, BoundTo.thirdLogin);
      this.close();
    } else {
      showMessage(`您的账号已升级完成，请使用最新账号${userid}登录`);
      this.updateUserIdUI(userid);
    }
    return true;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    accountLayer: AccountLayer;
  }
}
