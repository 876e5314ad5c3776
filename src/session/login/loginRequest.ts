import { analyticsController } from '#framework/analytics/analyticsController';
import { GameConfig } from '#framework/config/gameConfig';
import { TextEncoderGBK } from '#framework/text/gbk';
import { stringToBytes } from '#framework/util/byteTexts';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { UserData } from '../userData';
import { ClientType, UserType } from './codes';
import { LoginData } from './loginData';
import { ServerConfig } from './serverConfig';
import { resVersion2Number, stringVersion2Number } from './versionNumbers';

/** The account under which the gateway takes every player of the partner platform; the session tells who he is. */
const PARTNER = '054068';

export interface Credentials {
  curLoginType: UserType;
  account?: string;
  psw?: string;
  /** The partner's session, or a signed WeChat code. */
  _session?: ArrayLike<number> | null;
  /** A lost link is being restored, without the player's doing. */
  isNeedConnect?: boolean;
}

/** What tells the gateway who the player is. */
function identity({ curLoginType, account, psw, _session }: Credentials) {
  const data = stringToBytes(ServerConfig.VERSION);
  switch (curLoginType) {
    case UserType.userid:
    case UserType.ptid:
    case UserType.identify:
    case UserType.sessionMD5:
      return {
        usertype: curLoginType,
        userid: TextEncoderGBK(account ?? ''),
        password: stringToBytes(psw),
        data,
      };
    case UserType.session: {
      const { account } = LoginData.getSessionLoginInfo();
      return {
        usertype: UserType.session,
        userid: TextEncoderGBK(account),
        password: UserData.sessionId,
        data,
      };
    }
    default:
      return { usertype: UserType.vkr, userid: stringToBytes(PARTNER), data: _session };
  }
}

/** The one request with which every login begins, on every gateway. */
export function loginRequest(credentials: Credentials) {
  const { areaid, gameid, channelid, resversion, version } = GameConfig;
  return new SrsProtocol.ReqPlayerConnect({
    ...identity(credentials),
    clienttype: ClientType.mobile,
    areaid,
    gameid,
    channelid,
    identify: stringToBytes(analyticsController.deviceID),
    version: resVersion2Number(resversion),
    osver: stringVersion2Number(version),
    reconnect: credentials.isNeedConnect || null,
  });
}
