import * as read from '#framework/format/read';
import { DAY } from '#framework/format/times';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';

// What the server knows of the player. `HallData` offers all of this as its own.

/** The record that opens the lobby. The server may leave out any field. */
export const readLobbyRecord = read.partial({
  /** When the player registered, and when he last came into the lobby, in seconds. */
  registerTime: read.number,
  lastLoginTime: read.number,
  /** Ids of the lobby's games, in the order in which they are shown. */
  gameList: read.list(read.number),
  /** Switches of the features; -1 or nothing is off. */
  featureConfigInfo: read.table(read.later),
  /** Below 0: no award; 0: it can be taken. */
  isHaveLoginAward: read.number,
  /** 0 on the account's first login. */
  nFirstLogin: read.number,

  // Relief for those who have lost everything: how often, how often so far, how much, and how much one VIP level up.
  nBTotalCount: read.number,
  nBCurCount: read.number,
  nBAward: read.number,
  nNextAward: read.number,

  // What the player has paid within so many days: in all, how often, and the most at once.
  n7Totalfee: read.number,
  n7TotalCnt: read.number,
  n7Maxfee: read.number,
  n14Charge: read.number,
  n14MaxCharge: read.number,
  n30Charge: read.number,
  n30MaxCharge: read.number,

  /** How the goods of the offers are paid: 1 money, 2 diamonds. */
  nZSCharge: read.number,
  /** 0 while the first purchase of diamonds is cheaper. */
  nFiveSale: read.number,
  /** 1 or 2: the old fishing game closes; with 1 it can still be played. */
  nPzbyUp: read.number,
  /** The day's luck award by VIP level. */
  awardList: read.list(read.number),
  /** The notice after an update tells of merged rooms. */
  isMergeRoom: read.boolean,
});
export type LobbyRecord = read.Read<typeof readLobbyRecord>;

/** Relief as the offers and tables read it. */
export interface BrokenData {
  nBTotalCount?: number;
  nBCurCount?: number;
  nBAward?: number;
  nNextAward?: number;
  /** How often it can still be had. */
  nApplyCount?: number;
}

/** Stands for the time and for the days of a registration that the server doesn't tell. */
const UNKNOWN = 999_999_999_999;
const LAST_VISIT = 'ZW_LOBBY_LASTTIME_LOGIN_';

const known = visitState(() => ({
  lobbyAwardInfo: {} as LobbyRecord,
  brokenDataInfo: {} as BrokenData,
}));

export const getLobbyUserAwardInfo = (): LobbyRecord => known.lobbyAwardInfo;
export const setLobbyUserAwardInfo = (record: LobbyRecord): void => void (known.lobbyAwardInfo = record);

/** In seconds; on request of the midnight before. */
export function getUserRegisterTime(dayStart = false): number {
  const { registerTime } = known.lobbyAwardInfo;
  if (!registerTime) return UNKNOWN;
  return dayStart ? new Date(registerTime * 1000).setHours(0, 0, 0, 0) / 1000 : registerTime;
}

/** The day of the registration is day 0. */
export function getUserRegisterDay(): number {
  const start = getUserRegisterTime(true);
  return start === UNKNOWN ? UNKNOWN : Math.floor((Date.now() / 1000 - start) / DAY);
}

export const getUserLastLoginTime = (): number =>
  known.lobbyAwardInfo.lastLoginTime || readLocalDataByNumid(UserData.numid, LAST_VISIT, 0);

export function setUserLastLoginTime(seconds: number): void {
  known.lobbyAwardInfo.lastLoginTime = seconds;
  saveLocalDataByNumid(UserData.numid, LAST_VISIT, seconds);
}

export const getTotalRound = (): number => UserData.peaceCount + UserData.winCount + UserData.lostCount;

/** Counts a purchase, in yuan, until the server's next record does. */
export function updateLobbyUserCharge(yuan: number): void {
  const { n14Charge = 0, n14MaxCharge = 0, n30Charge = 0, n30MaxCharge = 0 } = known.lobbyAwardInfo;
  Object.assign(known.lobbyAwardInfo, {
    n14Charge: n14Charge + yuan,
    n14MaxCharge: Math.max(n14MaxCharge, yuan),
    n30Charge: n30Charge + yuan,
    n30MaxCharge: Math.max(n30MaxCharge, yuan),
  });
}

export function get7DayCharge() {
  const { n7Totalfee = 0, n7TotalCnt = 0, n7Maxfee = 0 } = known.lobbyAwardInfo;
  return { n7Totalfee, n7TotalCnt, n7Maxfee, n7EachFee: n7TotalCnt ? n7Totalfee / n7TotalCnt : 0 };
}

export const getBrokenData = (): BrokenData => known.brokenDataInfo;
export const setBrokenData = (relief: BrokenData): void => void (known.brokenDataInfo = relief);
export const getBrokenApplyCount = (): number => known.brokenDataInfo.nApplyCount ?? 0;
export const setBrokenApplyCount = (count: number): void => void (known.brokenDataInfo.nApplyCount = count);
export const getBrokeAward = (): number => known.brokenDataInfo.nBAward ?? 0;

export const isHaveLoginLuckAward = (): boolean => (known.lobbyAwardInfo.isHaveLoginAward ?? -1) >= 0;

export const getPzbyUpdareInfo = (): number => known.lobbyAwardInfo.nPzbyUp ?? 0;
