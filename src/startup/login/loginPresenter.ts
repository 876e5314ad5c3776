import { host } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { TK_ID } from '#framework/analytics/ids';
import { LOGIN_ENUM } from '#framework/analytics/marks';
import { GameConfig } from '#framework/config/gameConfig';
import { EnvUtil } from '#framework/start/envUtil';
import { pfbm } from '#framework/ui/pfbm';
import { isAndroidMode } from '#framework/util/builds';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { UpdateManager } from '#platform/update/index';
import {
  type LoginCallback,
  LoginData,
  LoginManager,
  LoginType,
  THIRD_LOGIN_TYPE,
  UserType,
} from '#session/login/index';
import { reportLogin } from '#session/login/reportLogin';
import { askPlayer, showMessage, waitForLogin } from '../account/prompts';
import { ageNotice, channelNotice, showNotice } from './notices';

/** What the login view does for its buttons. */
export interface LoginButtonsView {
  /** Points to the tick box while it is empty. */
  checkLoginRight(): boolean;
  /** Hears how a login of the phone's native layer ends. */
  thirdSdkCallBack(code: number, message: string): unknown;
  loginCallback: LoginCallback;
}

interface NativeLogin {
  step: number;
  functionName: string;
  args?: object;
  kind: number;
  report: [id: number, label: string];
}

/** The logins that the phone's native layer does, each by one function. */
const nativeLogins = {
  mobile: {
    step: LOGIN_ENUM.LOGIN_SAFE,
    functionName: 'yidonglogin_login',
    args: { type: 1, loginText: '本机号码一键登录', agreePrivacy: '0' },
    kind: THIRD_LOGIN_TYPE.mobile,
    report: [TK_ID.ZW_TK_EVENT_LOGIN_SAFE, '安全登录按钮点击（且勾选隐私框）'],
  },
  weiXin: {
    step: LOGIN_ENUM.LOGIN_WX,
    functionName: 'WXLogin',
    kind: THIRD_LOGIN_TYPE.weiXin,
    report: [TK_ID.ZW_TK_EVENT_LOGIN_WECHAT, '微信登录按钮点击（且勾选隐私框）'],
  },
  apple: {
    step: LOGIN_ENUM.LOGIN_IOS,
    functionName: 'apple_login',
    kind: THIRD_LOGIN_TYPE.apple,
    report: [TK_ID.ZW_TK_EVENT_LOGIN_IOS, '苹果登录按钮点击（且勾选隐私框）'],
  },
} satisfies Record<string, NativeLogin>;

const { clickBtn } = THINKDATA_ANALYTICS_CONFIG.CLIENT_LOGIN.loginStatus;

/** In a browser, phone or not, there is no native layer that could log in. */
const isBrowser = (): boolean => EnvUtil.isTestMode() || host.isBrowser;

/** Whoever chooses a login must not find himself in the lobby of the last player, whose session may still be logging in. */
const endAutoLogin = (): void => LoginManager.getInstance().connectClose();

/** What every login button does, whichever view or panel it stands on. */
class LoginPresenter {
  /** The player has agreed to the terms, by the tick box. */
  private _checkToggle = false;
  /** The login buttons have been shown, so that everything a login needs is there. */
  private _loadResFinish = false;
  private _defaultView?: LoginButtonsView;

  start(view: LoginButtonsView): void {
    this._defaultView = view;
  }

  setCheckToggle(isTicked: boolean): void {
    this._checkToggle = isTicked;
  }

  getCheckToggle(): boolean {
    return this._checkToggle;
  }

  setLoadResFinish(isDone: boolean): void {
    this._loadResFinish = isDone;
  }

  /** "true" when WeChat can be opened; nothing without a native layer. */
  getCanOpenUrl(): string | undefined {
    return isAndroidMode()
      ? 'false'
      : thirdSdkManager.getInstance().thirdSdkInvoke('canOpenUrl', 'wechat://');
  }

  /** How the player logged in last time, as it was stored. */
  getLastLoginType(): { userType: string | null; thirdLoginType: string | null } {
    const { type } = LoginData.getLastLoginInfo();
    const isThird = !!type && Number(type) === UserType.vkr;
    return { userType: type || null, thirdLoginType: isThird ? LoginData.getLastThirdLoginType() : null };
  }

  accountLogin(): void {
    if (!this.hasConsent() || !this.hasResources()) return;
    endAutoLogin();
    pfbm.async().ui('accountLayer').show().autoTop();
    analyticsController.trackLoginData(clickBtn, LOGIN_ENUM.LOGIN_ACCOUNT);
  }

  guestLogin(): void {
    if (!this.hasConsent() || !this.hasResources()) return;
    waitForLogin();
    // At the first visit another tab may have made an id for the device at the same moment, and the last one is kept.
    if (host.isBrowser) analyticsController.generateUUID();
    const nobody = { account: '', psw: '' };
    const { loginCallback } = this._defaultView!;
    LoginManager.getInstance().login(LoginType.account, nobody, loginCallback, UserType.identify);
    reportLogin(TK_ID.ZW_TK_EVENT_LOGIN_GUEST, '游客登录按钮点击（且勾选隐私框）');
    analyticsController.trackLoginData(clickBtn, LOGIN_ENUM.LOGIN_GUEST);
  }

  /** With the phone's own number. */
  mobuleLogin(): void {
    if (!this.hasConsent() || !this.hasResources()) return;
    if (isBrowser()) this.accountLogin();
    else this.nativeLogin(nativeLogins.mobile);
  }

  wxLogin(): void {
    if (!this.hasConsent()) return;
    waitForLogin();
    this.nativeLogin(nativeLogins.weiXin);
  }

  iosLogin(): void {
    if (!this.hasConsent()) return;
    waitForLogin();
    this.nativeLogin(nativeLogins.apple);
  }

  /** With the player's account at the store that the app comes from. */
  androidThirdLogin(): void {
    if (!this.hasConsent()) return;
    if (isBrowser()) this.accountLogin();
    else this.storeLogin(LOGIN_ENUM.LOGIN_THREE);
  }

  weChatMiniGameLogin(): void {
    if (EnvUtil.isTestMode()) this.guestLogin();
    else this.storeLogin(LOGIN_ENUM.LOGIN_WX);
  }

  private nativeLogin({ step, functionName, args, kind, report }: NativeLogin): void {
    analyticsController.trackLoginData(clickBtn, step);
    const native = this.hearNative();
    native.thirdSdkInvoke(functionName, args);
    LoginData.setLastThirdLoginType(kind);
    reportLogin(...report);
  }

  private storeLogin(step: number): void {
    waitForLogin();
    analyticsController.trackLoginData(clickBtn, step);
    this.hearNative().login();
  }

  private hearNative(): thirdSdkManager {
    endAutoLogin();
    const native = thirdSdkManager.getInstance();
    native.addThirdSdkListener(this._defaultView!.thirdSdkCallBack);
    return native;
  }

  private hasConsent(): boolean {
    if (this._checkToggle) return true;
    this._defaultView?.checkLoginRight();
    reportLogin(TK_ID.ZW_TK_EVENT_BTN_LOGIN_NOSURE, '玩家没有同意条款点击登录');
    return false;
  }

  private hasResources(): boolean {
    if (!this._loadResFinish) showMessage('资源加载中，请稍后再试！');
    return this._loadResFinish;
  }

  onBtnShiLingTips(): void {
    showNotice(ageNotice);
  }

  onBtnNoticeVivo(): void {
    showNotice(channelNotice);
  }

  onBtnRepair(): void {
    askPlayer('是否确认修复？\n修复后需要重启游戏', () => {
      const updates = UpdateManager.getInstance();
      updates.clearAllLocalFile(GameConfig.lobbyid, true);
      // The box that is just closing is used again.
      setTimeout(() => askPlayer('缓存清理完成，是否立即重启？', () => updates.restart()), 0);
    });
  }
}

/** One for the whole run. */
export const loginPresenter = new LoginPresenter();
