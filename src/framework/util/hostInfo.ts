/*
 * Asks the surrounding host for versions, phone details and clipboard access, and ends the app.
 * Each function picks its way by platform: named native functions on iOS, activity methods on
 * Android, and configured values, empty texts or the page itself elsewhere. Questions to the phone
 * go through answerOf, so a failing host yields an empty text; commands such as exit call the
 * bridges directly, and their errors reach the caller.
 */
import { host, stopLoop } from '#engine';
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

/**
 * The call is wrapped in a function so that it runs inside the try of answerOf; called beforehand,
 * its error would escape.
 */
const fromIOS = (name: string): string => answerOf(() => hostBridges.native.thirdSdkInvoke(name));
const fromAndroid = (method: ActivityMethod): string => answerOf(() => hostBridges.activity(method));

/** The version of the installed app. */
export function getPackageVersion(): string {
  // Must come first: WeChat mode can also follow from the channel while the platform is
  // IOS_MOBILE, and the bundle version would then be returned.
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

/**
 * With || an unset or zero payment id also falls back to the general appid.
 */
export const getWxIosPayAppId = (): number =>
  (isTPMJWeChatMode() && deployment.wechatPayAppId) || GameConfig.appid;

export const { setWndTop } = CefUtil;

/** Ends the app. */
export function exit(): void {
  stopLoop();
  host.onEnd?.();
  if (isAndroidApp()) hostBridges.activity('exit');
}

/** Tells whether that worked. */
export function copyToClipboard(text: string): boolean {
  // The phone's way has no fallback: if the function is unsupported the result is false, and the
  // page is not tried.
  return host.isNative || isIOSMode() || isAndroidApp() ? copyByPhone(text) : copyByPage(text);
}

function copyByPhone(text: string): boolean {
  const name = 'sysfunc_copy_clipboard';
  if (!hostBridges.native.isSupportFunction(name)) return false;
  hostBridges.native.thirdSdkInvoke(name, text);
  // Means that the call was made without an error; what the host returned is not looked at.
  return true;
}

/** The page's copy command also works where the newer clipboard interface is refused, as on pages without encryption. */
function copyByPage(text: string): boolean {
  if (typeof document === 'undefined') return false;
  const field = document.createElement('textarea');
  field.value = text;
  // The field has to be in the document before its text can be selected, and the copy command
  // takes the selection.
  document.body.append(field);
  field.select();
  try {
    return document.execCommand('copy');
  } catch {
    return false;
  } finally {
    // Runs after the copy on success and failure alike, so no field is left on the page.
    field.remove();
  }
}

/** The text arrives later, at the listeners of the native results. */
export function getFromclipboard(): void {
  const name = 'sysfunc_get_clipboardcontent';
  if (hostBridges.native.isSupportFunction(name)) hostBridges.native.thirdSdkInvoke(name);
}
