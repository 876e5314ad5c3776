import { hostBridges } from '#framework/bridges/hostBridges';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { isAndroidGW, isAndroidMode, isWeChatMode } from '#framework/util/builds';
import { weChatManager } from '../weChat/weChatManager';
import { WxUtil } from '../weChat/wxUtil';
import { reportErrors } from './crashReports';
import { device } from './device';
import { NamedListeners } from './namedListeners';
import type { NativeListener } from './nativePage';
import { rewardVideos } from './rewardVideo';
import { SDK_FLAG } from './sdkFlag';
import { spg } from './spg';

type Answer = string | undefined;

const { GameCommonFunc } = spg;

/**
 * What every feature uses of the phone's native layer. Inside the WeChat host, which has none, the partner's SDK does
 * the same work; anywhere else the calls do nothing. Arguments and results can hold sessions, passwords or the
 * clipboard: the log gets names and codes alone.
 */
export class thirdSdkManager {
  static getInstance(): thirdSdkManager {
    return (globalThis.__thirdSdkManager ??= new thirdSdkManager());
  }

  readonly sdk_flag = SDK_FLAG;
  readonly functionMap = new NamedListeners<number>();
  _listenSdk?: NativeListener;

  /** From here on, errors of the client also reach the phone's crash reports. */
  init(): void {
    reportErrors((...values) => thirdSdkManager.getInstance().postBuglyMsg(...values));
  }

  cpplog(text: string): void {
    console.log(text);
  }

  isSupportFunction(functionName: string, cb?: (isSupported: boolean) => void): boolean {
    if (!spg.isValid) return false;
    const text = JSON.stringify({ functionName });
    const isSupported = GameCommonFunc.CommonInvoke('UserInterface', 'isSupportFunction', text) === 'true';
    cb?.(isSupported);
    return isSupported;
  }

  /** Calls a native function. A text stands for the one argument that it is; a list or a record goes as it is. */
  thirdSdkInvoke(
    functionName: string,
    args?: string | object | null,
    method = 'callFunction',
    cb?: (answer: Answer) => void,
  ): Answer {
    console.log('thirdSdkInvoke functionName = ', functionName);
    if (!spg.isValid) return undefined;
    const given = args == null ? {} : { args: typeof args === 'string' ? [args] : args };
    const answer = GameCommonFunc.CommonInvoke(
      'UserInterface',
      method,
      JSON.stringify({ functionName, ...given }),
    );
    cb?.(answer);
    return answer;
  }

  addThirdSdkListener(listener: NativeListener): void {
    if (isWeChatMode()) {
      console.log('设置微信小游戏监听 ==');
      weChatManager.getInstance().setListener(listener);
      return;
    }
    this.functionMap.set(listener.name, listener);
    if (!spg.isValid || this._listenSdk) return;
    this._listenSdk = (code, message) => this.callThirdSdkBack(code, message);
    GameCommonFunc.setGameIapListener(this._listenSdk);
  }

  delThirdSdkListener(listener: NativeListener): boolean {
    if (isWeChatMode()) return weChatManager.getInstance().delWeiXinSdkListener(listener);
    const isKnown = this.functionMap.delete(listener.name);
    if (!isKnown) console.log(`没有此函数 ${listener.name},不用清除`);
    return isKnown;
  }

  callThirdSdkBack(code: number, message: string): void {
    console.log('addThirdSdkListener flag = ', code);
    this.functionMap.deliver(code, message, name =>
      console.log('addThirdSdkListener callfunction name = ', name),
    );
  }

  /** The outcome comes as a native result; only inside WeChat is the listener registered here. */
  pay(payInfo: object, listener?: NativeListener): void {
    if (isWeChatMode()) {
      weChatManager.getInstance().pay(payInfo, listener);
      return;
    }
    if (isAndroidGW()) {
      this.thirdSdkInvoke('alipayopen_pay', JSON.stringify({ ...payInfo, payDefaultType: '2' }));
      return;
    }
    const method = isAndroidMode() ? 'payForProduct' : 'IAP';
    GameCommonFunc.CommonInvoke('PaymentInterface', method, JSON.stringify(payInfo));
  }

  /** The login of the store that the app comes from. Its outcome has a code from `LOGIN_START` to `LOGIN_END`. */
  login(method = 'login'): void {
    console.log('微信小游戏 登录');
    if (isWeChatMode()) weChatManager.getInstance().login();
    else this.thirdSdkInvoke('', '', method);
  }

  /** 0 to 1. Where the level is not known, nothing is answered. */
  getBatteryLevel(cb?: (level: unknown) => void): number | Answer {
    if (isWeChatMode()) {
      WxUtil.getBatteryInfo(cb ?? (() => {}));
      return undefined;
    }
    if (!spg.isValid) return undefined;
    const isAndroid = pcFrame.PLATFORM === Platform.ANDROID_MOBILE;
    const level = isAndroid ? device.getBatteryLevel() : this.thirdSdkInvoke('getBatteryLevel');
    cb?.(level);
    return level;
  }

  /** 1 local network, 2 mobile data, 0 none or unknown. */
  getNetworkType(cb?: (kind: number) => void): number | undefined {
    if (!spg.isValid) return undefined;
    const kind = device.getNetworkType();
    cb?.(kind);
    return kind;
  }

  loadRewardVideo(params: string | object, cb?: (isLoading: boolean) => void): void {
    const video = rewardVideos.find(({ load }) => this.isSupportFunction(load));
    if (video) this.thirdSdkInvoke(video.load, params);
    cb?.(!!video);
  }

  showRewardVideo(): void {
    const video = rewardVideos.find(({ show }) => this.isSupportFunction(show));
    if (video) this.thirdSdkInvoke(video.show);
  }

  /** Only an error with a second text is worth a report. */
  postBuglyMsg(_first: unknown, text?: unknown, level?: unknown): void {
    const name = 'bugly_upload_exception';
    if (typeof text !== 'string' || !text || !this.isSupportFunction(name)) return;
    this.thirdSdkInvoke(name, [text, typeof level === 'string' && level ? level : 'error']);
  }

  openURL(url: string): void {
    if (spg.isValid) device.openURL(url);
  }

  initVkrSDK(): void {
    if (isWeChatMode()) weChatManager.getInstance().initVKRSDK();
    else if (spg.isValid) GameCommonFunc.initVkrSDK();
  }

  /** Hands a purchase to the customer service, which only the WeChat host has. */
  skipCustomerService(type: number, info: { productname: string }, cb: (isDone: boolean) => void): void {
    if (!isWeChatMode()) return;
    const sessionFrom = JSON.stringify(info);
    weChatManager.getInstance().openCustomerServiceWithNoraml(type, sessionFrom, info.productname, cb);
  }

  tqAnalyticsFunc(event: string, params?: object): Answer {
    if (!spg.isValid) return '';
    return GameCommonFunc.CommonInvoke('TqAnalytics', event, params ? JSON.stringify(params) : '');
  }
}

declare global {
  /** One for all bundles. */
  var __thirdSdkManager: thirdSdkManager | undefined;
}

hostBridges.native = thirdSdkManager.getInstance();
