import { guarded } from '#engine/guard';
import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { EnvUtil } from '#framework/start/envUtil';
import { TextDecoderGBK } from '#framework/text/gbk';
import { pfbm } from '#framework/ui/pfbm';
import { RePluginSdk } from '#platform/plugins/rePluginSdk';
import { ImManager } from '#session/im/imModuleIndex';
import {
  type LoginCallback,
  LoginData,
  LoginErrorCodeMsg,
  LoginManager,
  LoginStateErrorCode,
  LoginType,
  NO_ANSWER,
  NO_LINK,
  type RefusedReply,
  TOLD_BY_SERVER,
  UserData,
  UserType,
} from '#session/login/index';
import { hideWaiting, showMessage } from '../account/prompts';
import { BoundTo, oldAccountIn, openUpgrade } from '../account/upgrade';
import type { BundleConfig } from './bundleConfig';
import { updateRich } from './hallEntry';
import { reConnect } from './linkNotices';
import { LoginView } from './loginView';
import { hearNativeLogin, hearPhone } from './nativeAnswers';
import { keepForNextLogin, keepInRecord, newAccountIn } from './upgradedAccount';

/** What follows from each end of a login: the lobby, a message, a dialog, or the buttons again. */
export abstract class LoginResults extends LoginView {
  /** What the lobby is loaded from. */
  abstract readonly lists: (typeof BundleConfig)['DVSK'];
  /** When the lobby's loading began; 0 before. */
  _startTime = 0;
  /** How often this view has logged in to WeChat anew. */
  _wxReLoginTimes = 0;
  /** The link ends after every refusal, and that is no news to the player. */
  private wasRefused = false;

  /** Whether a WeChat player whose login failed like this should log in to WeChat anew. */
  protected abstract isOldWeChatLogin(flag: number): boolean;

  readonly loginCallback: LoginCallback = (success, flag, message, reply) => {
    if (!this.checkIsInLobby()) return;
    const followsRefusal = this.wasRefused;
    this.wasRefused = !success && flag !== NO_ANSWER;
    if (success) this.onAccepted();
    else if (flag === NO_ANSWER) this.onNoAnswer(followsRefusal);
    else this.onRefused(flag, message, reply);
  };

  /** Both answer true once the view has gone, and hear no more then. */
  readonly thirdSdkCallBack = (code: number, message: string): boolean => {
    if (this.checkIsInLobby()) hearNativeLogin(code, message, this.loginCallback);
    return !this.checkIsInLobby();
  };

  readonly thirdSdkCallBackLoading = (code: number, message: string): boolean => {
    if (this.checkIsInLobby()) hearPhone(code, message, this.loginCallback);
    return !this.checkIsInLobby();
  };

  private onAccepted(): void {
    const { areaId, nickname, numId = '' } = UserData;
    analyticsController.setThinkDataLogin(`${areaId}_${numId}`);
    analyticsController.setThinkDataSuperProperties({
      channelid: GameConfig.channelid,
      user_name: nickname,
    });
    const im = ImManager.getInstance('im');
    im.init();
    im.closeIm();
    im.connectIm();
    if (pcFrame.PLATFORM === Platform.ANDROID_MOBILE) guarded(this, this.askForPlugins);
    LoginManager.onNew('RE_CONNECT_UI', ({ success, isLast, rConnetTimes }) =>
      reConnect(success, isLast, rConnetTimes),
    );
    const upgrade = LoginData.getLoginExtInfoString(numId);
    if (UserData.lastLoginType === UserType.sessionMD5 && upgrade) this.onUpgradeAccount(upgrade);
    else updateRich(this);
  }

  private askForPlugins(): void {
    const player = { user_id: UserData.numId, cpsid: String(RePluginSdk.getZelofishCpsId()) };
    RePluginSdk.getPluginsInfo(deployment.pluginHostAppId, JSON.stringify(player));
  }

  /** The player has a new account: he is to see it once. */
  private onUpgradeAccount(ext: string): void {
    const account = newAccountIn(ext);
    // He is logged in all the same.
    if (!account) return updateRich(this);
    keepInRecord(account);
    const text = '您的账号已升级完成，以后请使用最新账号登录！';
    const enter = () => {
      keepForNextLogin(account);
      this.hideButtons();
      updateRich(this);
    };
    pfbm
      .async()
      .ui('messageBoxUpgrade')
      .show()
      .callFun('setContent', text, account.userid, account.pwd, enter)
      .autoTop();
    hideWaiting();
  }

  private onNoAnswer(followsRefusal: boolean): void {
    hideWaiting();
    if (!this.renewsWeChatLogin(NO_ANSWER) && !followsRefusal) showMessage(NO_LINK);
  }

  private onRefused(flag: unknown, message?: string, reply?: RefusedReply): void {
    hideWaiting();
    if (reply?.ext?.length && reply.flag === LoginStateErrorCode.NEED_UPGRADE_ACCOUNT)
      if (!onCheckSkAccountState(TextDecoderGBK(reply.ext))) return;
    if (typeof flag !== 'number' || this.renewsWeChatLogin(flag, message)) return;
    if (flag === TOLD_BY_SERVER && message) {
      showMessage(message);
    } else {
      this.tryInitLoginBtnUI();
      if (!pfbm.isShow('messageBox1')) showMessage(LoginErrorCodeMsg[flag] ?? `登录失败${flag}`);
    }
  }

  /** Once in the view's life; true when that login has begun. One that leads nowhere leaves him with his refusal. */
  private renewsWeChatLogin(flag: number, message?: string): boolean {
    if (this._wxReLoginTimes || !EnvUtil.isWxGame() || !this.isOldWeChatLogin(flag)) return false;
    this._wxReLoginTimes++;
    const answer: LoginCallback = (success, ...refusal) =>
      success || refusal.length
        ? this.loginCallback(success, ...refusal)
        : this.loginCallback(false, flag, message);
    LoginManager.getInstance().login(LoginType.wxMiniGame, LoginData.getLastLoginInfo(), answer);
    return true;
  }
}

/** False for an account that belongs to another login by now. The player is told so. */
function onCheckSkAccountState(ext: string): boolean {
  const { usertype, mobile } = oldAccountIn(ext) ?? {};
  const isBound = Number(usertype) > 0;
  if (!isBound && !mobile) return true;
  openUpgrade(ext, isBound ? BoundTo.thirdLogin : BoundTo.account);
  return false;
}
