import * as read from '#framework/format/read';

/** The relief for a player who has lost everything. Flag 0: it was paid. */
export const readRelief = read.record({
  flag: read.code,
  info: read.record({
    award: read.number,
    totalCount: read.number,
    curCount: read.number,
    nextAward: read.number,
  }),
});
export type Relief = read.Read<typeof readRelief>;

/** The play pass, which refills the player's gold at the tables: `cnt` more times, up to `sr`. Flag 0: he has one. */
export const readPlayPass = read.record({
  flag: read.code,
  info: read.record({ countdown: read.number, cnt: read.number, sr: read.number }),
});
export type PlayPass = read.Read<typeof readPlayPass>;

/** The help for new players: how often it can be had and was had, for free and by those who have paid. */
export const readNewPlayerHelp = read.record({
  /** Seconds. */
  nCountDown: read.number,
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
});
export type NewPlayerAward = read.Read<typeof readNewPlayerAward>;

export const awardWaits = ({ isGet, redDot }: NewPlayerAward): boolean => isGet === 0 || redDot === 1;
