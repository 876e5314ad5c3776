import * as read from '#framework/format/read';

/** The relief for a player who has lost everything. Flag 0: it was paid. */
export const readRelief = read.record({
  flag: read.code,
  info: read.record({
    /** His VIP level. */
    lv: read.number,
    award: read.number,
    totalCount: read.number,
    curCount: read.number,
    /** What it is at the next level; 0 when there is none. */
    awardNext: read.number,
  }),
});
export type Relief = read.Read<typeof readRelief>;

/** The play pass, which refills the player's gold at the tables: `cnt` more times, up to `sr`. Flag 0: it is on sale. */
export const readPlayPass = read.record({
  flag: read.code,
  info: read.record({ countdown: read.number, cnt: read.number, sr: read.number }),
});
export type PlayPass = read.Read<typeof readPlayPass>;

/** The help for new players: how often it can be had and was had, for free and by those who have paid. */
export const readNewPlayerHelp = read.record({
  /** Seconds. */
  nCountDown: read.number,
  nGoldAddFree: read.number,
  nGoldAddPayed: read.number,
  nMaxGotFree: read.number,
  nCntGotFree: read.number,
  nIsPayed: read.number,
  nMaxGotPayed: read.number,
  nCntGotPayed: read.number,
});

/** What new players get in their first days. */
export const readNewPlayerAward = read.record({
  /** Seconds. */
  countdown: read.number,
  /** 0 while the first gift waits. */
  isGet: read.code,
  redDot: read.number,
  /** Start and end of the programme, in seconds. */
  sTime: read.number,
  eTime: read.number,
  /** The local servers send it while their popups are off. */
  noPopup: read.optional(read.boolean),
});
export type NewPlayerAward = read.Read<typeof readNewPlayerAward>;

export const awardWaits = ({ isGet, redDot }: NewPlayerAward): boolean => isGet === 0 || redDot === 1;
