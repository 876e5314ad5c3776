import { TK_ID } from '#framework/analytics/ids';
import { pfbm } from '#framework/ui/pfbm';
import { stringToBytesForUTF8 } from '#framework/util/byteTexts';
import type { UserInfoResult } from '#platform/weChat/runtime';
import { WxLoginCode } from '#platform/weChat/wxLoginCode';
import { WxUtil } from '#platform/weChat/wxUtil';
import { UserData } from '../userData';
import { BaseComp, type LoginCallback, type LoginOrder } from './BaseComp';
import { LoginType, UserType, WXAuthType } from './codes';
import { loginComponents } from './loginComponents';
import { reportLogin } from './reportLogin';
import { ServerConfig } from './serverConfig';
import { makeCode } from './weChatCode';
import { announceStep } from './weChatSteps';

const { getSettingFail, getSettingNoting, getUserInfoFail, loginErr, loginFail } = WxLoginCode;
const FAILURES: WxLoginCode[] = [loginErr, loginFail, getSettingFail, getUserInfoFail];

/** The player's WeChat identity, inside the mini-game host. */
class WxMiniGameComp extends BaseComp {
  _loginCallBack?: LoginCallback;
  /** For a player who has just let the client use his profile. */
  _loginType: WXAuthType = ServerConfig.ST_DEV.vkr.auth_type;

  login({ callback, wxBtnInfo }: LoginOrder): void {
    this.init();
    this._loginCallBack = callback;
    WxUtil.setBtnInfo(wxBtnInfo);
    WxUtil.login((step, result) => {
      this.onStep(step, result);
      // Without a profile only a tap on the login button could go on.
      if (FAILURES.includes(step) || (step === getSettingNoting && !wxBtnInfo)) callback(false);
    });
  }

  /** A step that fails ends the attempt. The screens hear of it on the login's bus. */
  private onStep(step: WxLoginCode, result: object): void {
    announceStep(step, result);
    const waiting = () => pfbm.async().ui('waitingLayer', '', 'hall');
    switch (step) {
      case WxLoginCode.getSettingSuccess:
        waiting().show().autoTop();
        break;
      case WxLoginCode.getUserInfoFail:
        waiting().hide();
        break;
      case WxLoginCode.getUserInfoSucess:
        this.wxTQLogin(WXAuthType.no_auth, result as UserInfoResult);
        break;
      case WxLoginCode.tapSucess:
        waiting().show().autoTop();
        this.wxTQLogin(this._loginType, result as UserInfoResult);
        UserData.wx_authorize = true;
        break;
    }
  }

  private wxTQLogin(authType: WXAuthType, profile: UserInfoResult): void {
    UserData.setWXPlusData(JSON.parse(profile.rawData || 'null'));
    const code = makeCode(authType, ServerConfig.ST_DEV.vkr, WxUtil.getWxSessionCode(), profile);
    this.wxGameLogin(stringToBytesForUTF8(code), this.loginCallback);
  }

  /** `code` is a signed one. */
  wxGameLogin(code: ArrayLike<number>, callback: LoginCallback): void {
    this.isNeedConnect = false;
    this.curLoginType = UserType.vkr;
    this._loginCB = callback;
    this.saveLastLoginInfo();
    this.loginOnNewLink(() => {
      this._session = code;
      this.srsLogin();
    });
  }

  private readonly loginCallback: LoginCallback = (success, flag) => {
    this._loginCallBack?.(success, flag);
    if (success) reportLogin(TK_ID.ZW_TK_EVENT_WXGAME_LOGIN_SUCCESS, '小游戏登录成功');
    else reportLogin(TK_ID.ZW_TK_EVENT_WXGAME_LOGIN_FAIL, '小游戏登录失败', { data: flag });
  };
}

loginComponents.set(LoginType.wxMiniGame, WxMiniGameComp);
