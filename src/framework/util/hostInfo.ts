import { stopLoop } from '#engine';
import { CefUtil } from '../bridges/cefUtil';
import { type ActivityMethod, hostBridges } from '../bridges/hostBridges';
import { deployment } from '../config/deployment';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { isIOSMode, isTPMJWeChatMode, isWeChatMode } from './builds';

const isAndroidApp = (): boolean => pcFrame.PLATFORM === Platform.ANDROID_MOBILE;

/** A host that lacks a function may fail instead of answering nothing. */
function answerOf(ask: () => string | undefined): string {
  try {
    return ask() ?? '';
  } catch {
    return '';
  }
}

const fromIOS = (name: string): string => answerOf(() => hostBridges.native.thirdSdkInvoke(name));
const fromAndroid = (method: ActivityMethod): string => answerOf(() => hostBridges.activity(method));

/** The version of the installed app. */
export function getPackageVersion(): string {
  if (isWeChatMode()) return GameConfig.wxMiniVersion;
  if (isAndroidApp()) return fromAndroid('getVersionName');
  return isIOSMode() ? getBundleVersion() : GameConfig.version;
}

export const getBundleVersion = (): string => (isIOSMode() ? fromIOS('getBundleVersion') : '');

export function getPhoneType(): string {
  if (isIOSMode()) return fromIOS('getPhoneType');
  return isAndroidApp() ? fromAndroid('getSystemModel') : '';
}

export function getPhoneVersion(): string {
  if (isIOSMode()) return fromIOS('getPhoneVersion');
  return isAndroidApp() ? fromAndroid('getSystemVersion') : '';
}

export const getPackageName = (): string =>
  isAndroidApp() ? fromAndroid('getAppName') : 'com.dururodir.client';

export const getWxIosPayAppId = (): number =>
  (isTPMJWeChatMode() && deployment.wechatPayAppId) || GameConfig.appid;

export const { setWndTop } = CefUtil;

/** Ends the app. */
export function exit(): void {
  stopLoop();
  if (isAndroidApp()) hostBridges.activity('exit');
}

export function copyToClipboard(text: string): void {
  const name = 'sysfunc_copy_clipboard';
  if (!isIOSMode() && !isAndroidApp()) return;
  if (hostBridges.native.isSupportFunction(name)) hostBridges.native.thirdSdkInvoke(name, text);
}

/** The text arrives later, at the listeners of the native results. */
export function getFromclipboard(): void {
  const name = 'sysfunc_get_clipboardcontent';
  if (hostBridges.native.isSupportFunction(name)) hostBridges.native.thirdSdkInvoke(name);
}
