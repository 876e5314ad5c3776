import { deployment } from '#framework/config/deployment';
import * as read from '#framework/format/read';
import { Net } from '#framework/http/net';
import { urlEncode } from '#framework/http/urls';
import { stringToBytesForUTF8 } from '#framework/util/byteTexts';
import { BaseComp, type LoginCallback } from './BaseComp';
import { LoginType, UserType } from './codes';
import { NO_ANSWER } from './GatewayLink';
import { loginComponents } from './loginComponents';
import { EventName, loginBus } from './loginEvents';
import { ServerConfig } from './serverConfig';
import { isInnerIP, returnAddress } from './weChatPages';

export const readSign = read.record({ sign: read.text });
const readAnswer = read.record({ code: read.code, data: readSign });

/** The player's WeChat identity, for a web page that is open inside WeChat. Its steps are called one by one. */
export class WechatComp extends BaseComp {
  /** A developer's page, with services of its own. */
  _bDebug = this.checkDebug();

  login(): void {
    this.init();
  }

  /** With the code that WeChat has put into the page's address, or else with the last session. */
  wxLogin(code: string | null | undefined, callback: LoginCallback): void {
    this.curLoginType = code ? UserType.vkr : UserType.session;
    this._loginCB = callback;
    this.saveLastLoginInfo();
    this.reqLoginSessionInfoByWXCode(code);
  }

  /** Gets the code signed and logs in with the signature. An open link lasts until then. */
  reqLoginSessionInfoByWXCode(code?: string | null): void {
    if (!code) return this.loginOnNewLink(() => this.srsLogin());
    const { appid, package_id, platform_id, channel } = ServerConfig.ST_DEV.vkr;
    const url = `${this.serviceOf(deployment.weChat.signServices)}/exinfo/getlittlegamesign`;
    const question = { app_id: appid, package_id, platform_id, channel_id: channel, code };
    Net.ajax.getByAllUrl(url, question, (error, answer) => {
      const { code, data } = readAnswer(answer);
      const sign = !error && code === 0 && data.sign;
      if (!sign) return this._loginCB?.(false, NO_ANSWER);
      this._wxSvrSession = sign;
      this.loginOnNewLink(() => {
        this._session = stringToBytesForUTF8(sign);
        this.srsLogin();
      });
    });
  }

  /** Leaves the page for WeChat's question to the player. He comes back with a code in the address. */
  reqLoginWXCode(): void {
    const page = location.href;
    this._bDebug &&= this.checkDebug();
    const state = this._bDebug ? page : 'STATE';
    const back = this._bDebug ? deployment.weChat.loginPage : returnAddress(page);
    const { authorise, webAppId } = deployment.weChat;
    location.href =
      `${authorise}/connect/oauth2/authorize?appid=${webAppId}&redirect_uri=${urlEncode(back)}` +
      `&response_type=code&scope=snsapi_userinfo&state=${state}#wechat_redirect&time=${Date.now()}`;
  }

  /** Hands the login to the partner platform too. Answers whether there is one to hand over. */
  reqWXOpenID(): boolean {
    if (this.curLoginType !== UserType.vkr || !this._wxSvrSession) return false;
    const url = `${this.serviceOf(deployment.weChat.syncServices)}/sync/login_data`;
    Net.ajax.postByAllUrl(url, this._wxSvrSession, (error, answer) => {
      if (!error && readAnswer(answer).code === 0) loginBus.emit(EventName.UPDATE_HEAD_URL);
    });
    return true;
  }

  isInnerIPFn(): boolean {
    return isInnerIP(globalThis.location?.hostname ?? '');
  }

  checkDebug(): boolean {
    return globalThis.location?.hostname === 'localhost' || this.isInnerIPFn();
  }

  private serviceOf([own, developers]: string[]): string {
    return this._bDebug ? developers : own;
  }
}

loginComponents.set(LoginType.wechat, WechatComp);
