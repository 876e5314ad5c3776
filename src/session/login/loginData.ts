import { credentials } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { GlobalData } from '#framework/config/globalData';
import { TextDecoderGBK } from '#framework/text/gbk';
import { isWeChatMode } from '#framework/util/builds';
import { UserData } from '../userData';
import { UserType } from './codes';
import { storageGetItem, storageSetItem } from './loginStorage';

/** The login buttons that lead to an account elsewhere. */
export const THIRD_LOGIN_TYPE = { mobile: 0, weiXin: 1, apple: 2 } as const;

type Bytes = ArrayLike<number>;
type PlayerNumber = number | string;

/** Each server set has logins of its own. */
const here = (key: string): string => key + GameConfig.value;

const WITH_PASSWORD: readonly number[] = [UserType.userid, UserType.ptid, UserType.sessionMD5];

/** The shortest byte list worth a record: an empty one has only its brackets. */
const SHORTEST_EXT = 5;

/** A login's `ext` can hold the password of an upgraded account, and is every page's. */
function keepExt(owner: PlayerNumber, ext: Bytes): void {
  const text = LoginData.Uint8ArrayToString(ext);
  if (text.length >= SHORTEST_EXT) credentials.setItem(`sessionSkExt${owner}`, text);
}

let firstLogin = true;
let firstAutoLogin = true;

/** What one login leaves for the next. */
export const LoginData = {
  storageGetItem,
  storageSetItem,

  getLastLoginInfo() {
    return {
      type: storageGetItem(here('lastLoginType')),
      account: storageGetItem(here('lastAccount')) ?? '',
      psw: storageGetItem(here('lastPsw')) ?? '',
      /** The bytes as a JSON list, or in WeChat mode with only commas between them. */
      sessionid: storageGetItem(here('lastSessionId')) ?? '',
      numid: storageGetItem(here('lastNumberId')) ?? 0,
    };
  },

  /** A session as it was read from here goes back unchanged. What a login doesn't know yet stays as it is. */
  setLastLoginInfo(
    userType: number | string | null,
    account?: string | null,
    psw?: string | null,
    session?: Bytes | string | null,
    numid?: PlayerNumber | null,
  ): void {
    const type = Number(userType ?? UserType.userid);
    if (type !== UserType.session) storageSetItem(here('lastLoginType'), String(type));
    if (WITH_PASSWORD.includes(type)) {
      storageSetItem(here('lastAccount'), account ?? '');
      storageSetItem(here('lastPsw'), psw ?? '');
    }
    if (session?.length) storageSetItem(here('lastSessionId'), sessionText(session));
    if (numid) storageSetItem(here('lastNumberId'), String(numid));
  },

  /** The account that a session login names. */
  getSessionLoginInfo() {
    return { account: storageGetItem(here('sessionAccount')) ?? '' };
  },

  setSessionLoginInfo(account?: string, ext?: Bytes | null): void {
    storageSetItem(here('sessionAccount'), account ?? '');
    if (ext) keepExt(GameConfig.value, ext);
  },

  setLoginExtInfo(numid: PlayerNumber, ext?: Bytes | null): void {
    if (!ext) return;
    keepExt(numid, ext);
    const text = TextDecoderGBK(ext);
    credentials.setItem(`sessionSkExtString${numid}`, text);
    try {
      const { sdheadurl } = JSON.parse(text);
      if (sdheadurl) UserData.aiHeadUrl = String(sdheadurl).replaceAll('\\', '');
    } catch {
      // Not every player has such a record.
    }
  },

  getLoginExtInfo(numid?: PlayerNumber | null): string | undefined {
    return numid ? (credentials.getItem(`sessionSkExt${numid}`) ?? '') : undefined;
  },

  getLoginExtInfoString(numid: PlayerNumber): string {
    return credentials.getItem(`sessionSkExtString${numid}`) ?? '';
  },

  /** The login scene has not led into the lobby yet in this run. */
  isFirstLogin: (): boolean => GlobalData.firstInit && firstLogin,

  setFirstLogin(): void {
    GlobalData.firstInit = firstLogin = false;
  },

  isFirstAutoLogin: (): boolean => firstAutoLogin,

  setFirstAutoLogin(): void {
    firstAutoLogin = false;
  },

  Uint8ArrayToString: (bytes: Bytes): string => JSON.stringify(Array.from(bytes)),

  stringToUint8Array(text: string): Uint8Array {
    try {
      return Uint8Array.from(JSON.parse(text));
    } catch {
      return new Uint8Array();
    }
  },

  /** One of `THIRD_LOGIN_TYPE` as text, or nothing. */
  getLastThirdLoginType: (): string => storageGetItem(here('lastThirdLoginType')) ?? '',

  setLastThirdLoginType(type: number): void {
    storageSetItem(here('lastThirdLoginType'), String(type));
  },
};

function sessionText(session: Bytes | string): string {
  if (typeof session === 'string') return session;
  return isWeChatMode() ? Array.from(session).join(',') : LoginData.Uint8ArrayToString(session);
}
