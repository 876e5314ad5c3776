import { GameConfig } from '#framework/config/gameConfig';
import { isWeChatMode } from '#framework/util/builds';
import { readLocalDataByNumid } from '#framework/util/playerRecords';
import {
  type LoginCallback,
  LoginData,
  LoginManager,
  LoginType,
  UserData,
  UserType,
} from '#session/login/index';
import { IS_REAL_NAME } from '#session/realName/realNameModule';
import { LoadingConfig } from '../consent/loadingConfig';

/**
 * Logs the player in with the session of his last login. False when there is none, or the channel doesn't do it, or
 * the real-name form keeps him out: somebody else may want to log in.
 */
export function loginBySession(callback: LoginCallback): boolean {
  const { type, account, psw, sessionid: session, numid } = LoginData.getLastLoginInfo();
  if (!LoadingConfig.autoLoginChannel[GameConfig.channeltype] || !session) return false;
  if (readLocalDataByNumid(numid, IS_REAL_NAME) === false) return false;
  // From now on this page knows by itself who he is: the device's record may become that of another page.
  if (type) LoginData.setLastLoginInfo(type, account, psw, session, numid);
  // The real-name gate lets a partner's players pass.
  UserData.lastLoginType = Number(type);
  const sessionid = isWeChatMode() ? session.split(',').map(Number) : LoginData.stringToUint8Array(session);
  const ext = LoginData.stringToUint8Array(LoginData.getLoginExtInfo(numid) ?? '');
  UserData.setData({ numid: 0, areaid: GameConfig.areaid, sessionid, ext });
  UserData.setPlusData({ userid: account });
  const login = { account, psw: '' };
  LoginManager.getInstance().login(LoginType.session, login, callback, UserType.session);
  return true;
}
