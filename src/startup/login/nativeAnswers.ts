import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import * as read from '#framework/format/read';
import { parseStrToJson } from '#framework/format/requestText';
import { isAndroidGW } from '#framework/util/builds';
import { type JsonRecord, recordIn } from '#framework/util/jsonRecord';
import { SDK_FLAG } from '#platform/sdk/sdkFlag';
import { type LoginCallback, LoginManager, LoginType, UserType } from '#session/login/index';
import { hideWaiting, showMessage, waitForLogin } from '../account/prompts';
import { upgradeRecord } from '../account/upgradeRecord';
import { logContentController } from '../logs/logContentController';
import { readHandOver } from './oldPackage';

// The messages hold sessions, passwords and the clipboard: none of them may reach the log.

const DEVICE_ID = 1001002;

/** With these the phone network's login says that mobile data are off. */
const WITHOUT_DATA = ['200027', '200022'];

const { loginStatus } = THINKDATA_ANALYTICS_CONFIG.CLIENT_LOGIN;

/** A login with an account elsewhere has ended. With its session the player logs in here. */
export function hearNativeLogin(code: number, message: string, callback: LoginCallback): void {
  if (code === SDK_FLAG.LOGIN_SUCCESS) {
    analyticsController.trackLoginData(loginStatus.authorizeSuccess);
    const player = sessionIn(message);
    if (!player) {
      hideWaiting();
      return showMessage('登录失败');
    }
    waitForLogin();
    const identity = { account: read.text(player.uid), psw: read.text(player.session) };
    LoginManager.getInstance().login(LoginType.vkr, identity, callback, UserType.vkr);
  } else if (code === SDK_FLAG.LOGIN_ERROR) {
    analyticsController.trackLoginData(loginStatus.authorizeFail);
    hideWaiting();
    const isOffline = WITHOUT_DATA.some(reason => message.includes(reason));
    showMessage(isOffline ? '移动网络不可用，请打开您的手机流量哦' : message);
  } else if (code === SDK_FLAG.LOGIN_CLOSE) {
    hideWaiting();
  }
}

/** Some stores' answers are not quite JSON. The parser's complaint would quote the session, so nobody gets to see it. */
function sessionIn(message: string): JsonRecord | null {
  try {
    return recordIn(message) ?? parseStrToJson(message);
  } catch {
    return null;
  }
}

/** The phone has told its id, or, on the official channel, what lies on its clipboard. */
export function hearPhone(code: number, message: string, callback: LoginCallback): void {
  if (code === DEVICE_ID) {
    analyticsController.deviceID = message;
    logContentController.initMobileLog(message);
    analyticsController.setThinkIdentify(message);
  } else if (message && isAndroidGW()) {
    dealOldPacketUpdate(message, callback);
  }
}

/** Takes over the player of an older package, once. */
function dealOldPacketUpdate(text: string, callback: LoginCallback): void {
  const player = readHandOver(text);
  if (!player || upgradeRecord.text(player.numid)) return;
  upgradeRecord.write(player.numid, player.record);
  waitForLogin();
  LoginManager.getInstance().login(player.loginType, player.login, callback, player.userType);
}
