import { type UrlData, urlFields } from '#framework/config/globalData';
import * as read from '#framework/format/read';
import { TextDecoderGBK } from '#framework/text/gbk';
import { recordIn } from '#framework/util/jsonRecord';
import { SESSION } from '#framework/util/session';
import { MAKEUSERID } from '#framework/util/values';
import { endVisit, visitFields } from './visit';

/** `qx` 1: the login has upgraded the account, which has this password now. */
const readOldAccount = read.optional(
  read.partial({ areaid: read.id, sk_numid: read.id, userid: read.text, qx: read.number, pwd: read.text }),
);

/** What the text fields take: texts travel as GBK bytes, player numbers as numbers. */
type TextValue = string | number | ArrayLike<number> | null | undefined;

/** What a login reply tells of the player. The login scene makes such a record of the stored login, too. */
interface LoginRecord {
  numid: number | string;
  areaid: number | string;
  sessionid: ArrayLike<number>;
  nickname?: TextValue;
  sex?: number;
  /** GBK bytes of a JSON text. */
  ext?: ArrayLike<number> | null;
}

interface PropInfo {
  /** Of a prop that is used up one by one. */
  count?: number;
  /** Of a prop that lasts for a time: its end, in seconds. */
  timeend?: number;
}

/** The props and balances of the lobby's prop reply. */
export interface LobbyProps {
  prop_info?: { props_id: number; props_count: number }[];
  time_props_info?: { time_props_id: number; time: number }[];
  dress_info?: { dress_type: number; dress_propid: number }[];
  yb: number;
  charm: number;
}

function textOf(value: TextValue): string | undefined {
  if (typeof value === 'string' || value === null || value === undefined) return value ?? undefined;
  return typeof value === 'number' ? String(value) : TextDecoderGBK(value);
}

function sessionText(bytes: ArrayLike<number>): string {
  try {
    return SESSION.sessionEncode(bytes);
  } catch {
    return 'error';
  }
}

/** 0 or 1; anything else becomes the default. */
const choice = (value: number, byDefault: 0 | 1): 0 | 1 => (value === 0 || value === 1 ? value : byDefault);

/** What is learnt of the player once he is in. It goes with him. */
class Learnt {
  isLogin = false;
  /** Set by the login scene, for the lobby that it opens. */
  firstLogin = false;
  loginFinishTime = 0;
  appleSession = '';
  headUrl?: string;
  isFirstChangeNickname = false;

  /** Experience. */
  jy = 0;
  peaceCount = 0;
  winCount = 0;
  lostCount = 0;
  auditionMatchScore = 0;
  /** Diamonds. */
  yb = 0;
  charm = 0;
  propInfo: Record<number, PropInfo> = {};
  /** The prop worn, by dress type. */
  dressPropInfo: Record<number, { props_id: number }> = {};
}

/** The player who is logged in. The login fills the record; the lobby and the games read and extend it. */
class PlayerRecord extends Learnt {
  // Head ids that stand for a picture with an address: the external account's own, and the one made by the AI.
  readonly THIRD_HEAD_ID = 5001;
  readonly AI_HEAD_ID = 5002;

  /** The player number as it was received; `numId` is its text. */
  numid: number | string = '';
  areaid: number | string = '';
  areaId?: number | string;
  /** The account name of the page's address; `userId` is the one that the server gave. */
  userid = '';
  sex?: number;
  headid?: number;
  aiHeadUrl?: string;
  ip?: string;

  /** The 16 bytes with which a session login proves who the player is. */
  sessionId?: ArrayLike<number>;
  /** The session id as the HTTP services know it, or "error". */
  ssid = '';
  /** `UserType` of the last login that was not a session's. */
  lastLoginType = 0;
  openId = '';

  // The account from which this one was upgraded, and when that was read, in milliseconds.
  skAreaidId?: number | string;
  skNumberId?: number | string;
  skUserId?: string;
  skSessionTime?: string;
  // Account and password of an upgrade that the player has yet to take note of.
  updateAccout?: string;
  updatePwd?: string;

  // The rest of the page's address: platform, area type, room and its server.
  ptid = '';
  areatypeid = '';
  rid = '';
  rip = '';
  rport = '';

  audioSex: 0 | 1 = 0;
  audioLanguage: 0 | 1 = 1;
  wx_username = '';
  wx_gender = 1;
  /** The player lets the client use his profile. */
  wx_authorize = false;

  /** The app is in the background. */
  isBackground = false;

  private readonly texts: Partial<Record<'nickname' | 'numId' | 'userId' | 'sr' | 'wx_headurl', string>> = {
    sr: '0',
    wx_headurl: '',
  };

  get nickname(): string | undefined {
    return this.texts.nickname;
  }

  set nickname(value: TextValue) {
    this.texts.nickname = textOf(value);
  }

  get numId(): string | undefined {
    return this.texts.numId;
  }

  set numId(value: TextValue) {
    this.texts.numId = textOf(value);
  }

  get userId(): string | undefined {
    return this.texts.userId;
  }

  set userId(value: TextValue) {
    this.texts.userId = textOf(value);
  }

  /** Gold. */
  get sr(): string | undefined {
    return this.texts.sr;
  }

  set sr(value: TextValue) {
    this.texts.sr = textOf(value);
  }

  get wx_headurl(): string | undefined {
    return this.texts.wx_headurl;
  }

  set wx_headurl(value: TextValue) {
    this.texts.wx_headurl = textOf(value);
  }

  initData(): void {
    this.aiHeadUrl = undefined;
  }

  setData(reply: LoginRecord): void {
    const { numid, areaid, sessionid } = reply;
    // Number 0 is nobody: the login scene writes it before an automatic login.
    if (Number(this.numId) && Number(this.numId) !== Number(numid)) {
      endVisit();
      this.wx_headurl = '';
    }
    this.nickname = reply.nickname;
    this.sessionId = sessionid;
    this.updateAccout = this.updatePwd = undefined;
    this.ssid = sessionText(sessionid);
    this.numId = this.numid = numid;
    this.sex = reply.sex;
    this.areaId = this.areaid = areaid;
    this.setSkData(reply);
  }

  setSkData({ ext }: Pick<LoginRecord, 'ext'>): void {
    if (!ext?.length) return;
    const account = readOldAccount(recordIn(TextDecoderGBK(ext)));
    if (!account) return;
    this.skAreaidId = account.areaid;
    this.skNumberId = account.sk_numid;
    this.skUserId = account.userid;
    this.skSessionTime = String(Date.now());
    if (account.qx !== 1) return;
    this.updateAccout = account.userid;
    this.updatePwd = account.pwd;
  }

  clearSkData(): void {
    this.skAreaidId = this.skNumberId = this.skUserId = undefined;
  }

  setPlusData(ppd: { nickname?: TextValue; userid?: TextValue; sex?: number; head?: number }): void {
    this.nickname = ppd.nickname;
    this.userId = ppd.userid;
    this.sex = ppd.sex;
    this.headid = ppd.head ?? 0;
  }

  /** Takes the player from the page's address, from which the desktop shell starts a game. */
  setUrlData(data: Partial<UrlData>): void {
    Object.assign(this, urlFields(data));
    this.numId = data.numid;
    this.areaId = data.areaid;
    this.userId = data.userid;
  }

  setGameInfo(data: { sr?: TextValue; jy?: number; peace?: number; win?: number; lost?: number }): void {
    this.sr = data.sr ?? 0;
    this.jy = data.jy ?? 0;
    this.peaceCount = data.peace ?? 0;
    this.winCount = data.win ?? 0;
    this.lostCount = data.lost ?? 0;
  }

  setLobbyPropData({ prop_info = [], time_props_info = [], dress_info = [], yb, charm }: LobbyProps): void {
    this.propInfo = {};
    this.dressPropInfo = {};
    for (const { props_id, props_count } of prop_info) this.propInfo[props_id] = { count: props_count };
    for (const { time_props_id, time } of time_props_info) this.propInfo[time_props_id] = { timeend: time };
    for (const { dress_type, dress_propid } of dress_info)
      this.dressPropInfo[dress_type] = { props_id: dress_propid };
    this.yb = yb;
    this.charm = charm;
  }

  getPropInfo(propId: number): PropInfo | undefined {
    return this.propInfo[propId];
  }

  /** The key under which the tables know this player. */
  getSelfUserID(): number {
    return MAKEUSERID(this.areaid, this.numid);
  }

  setAudioSex(value: number): void {
    this.audioSex = choice(value, 0);
  }

  setAudioLanguage(value: number): void {
    this.audioLanguage = choice(value, 1);
  }

  setWXPlusData(profile?: { nickName: string; avatarUrl: string; gender: number } | null): void {
    if (!profile) return;
    this.wx_username = profile.nickName;
    this.wx_headurl = profile.avatarUrl;
    this.wx_gender = profile.gender;
  }
}

const slot = globalThis as { userData?: PlayerRecord };

/** One record for the whole process: code that is loaded later finds it in the same place. */
export const UserData: PlayerRecord = (slot.userData ??= new PlayerRecord());
visitFields(UserData, () => ({ ...new Learnt(), sr: '0' }));
