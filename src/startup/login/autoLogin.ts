import { GameConfig } from '#framework/config/gameConfig';
import { isWeChatMode } from '#framework/util/builds';
import {
  type LoginCallback,
  LoginData,
  LoginManager,
  LoginType,
  UserData,
  UserType,
} from '#session/login/index';
import { LoadingConfig } from '../consent/loadingConfig';

/** Logs the player in with the session of his last login. False when there is none, or the channel doesn't do it. */
export function loginBySession(callback: LoginCallback): boolean {
  const { type, account, psw, sessionid: session, numid } = LoginData.getLastLoginInfo();
  if (!LoadingConfig.autoLoginChannel[GameConfig.channeltype] || !session) return false;
  // From now on this page knows by itself who he is: the device's record may become that of another page.
  if (type) LoginData.setLastLoginInfo(type, account, psw, session, numid);
  const sessionid = isWeChatMode() ? session.split(',').map(Number) : LoginData.stringToUint8Array(session);
  const ext = LoginData.stringToUint8Array(LoginData.getLoginExtInfo(numid) ?? '');
  UserData.setData({ numid: 0, areaid: GameConfig.areaid, sessionid, ext });
  UserData.setPlusData({ userid: account });
  const login = { account, psw: '' };
  LoginManager.getInstance().login(LoginType.session, login, callback, UserType.session);
  return true;
}
