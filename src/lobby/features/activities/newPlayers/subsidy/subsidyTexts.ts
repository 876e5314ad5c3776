/*
 * Builds the subsidy dialog's texts: where it applies, the days left and the number of claims.
 */
import { getDays } from '#framework/format/times';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList, gamesWith } from '#lobby/base/data/gameInfoList';

const { SKRVD, TPMJ, VQSK } = GameIDList;
const games = gamesWith(game => game.subsidisedAs, [VQSK, TPMJ, SKRVD]);

export function gamesText(isLive: (game: number) => unknown): string {
  // Only games that pass `isLive` are named, in the order of `games`.
  const names = games.filter(isLive).map(game => GameInfoList[game]?.subsidisedAs);
  return `仅在${names.join('、')}中生效`;
}

/**
 * Without a positive number of days, the text says that it ends today.
 */
export const daysText = (seconds: number): string =>
  getDays(seconds) > 0 ? `剩余${getDays(seconds)}天` : '今日到期';

export const timesText = (words: string, times: number): string =>
  `<color=#dc7726>${words}</color><color=#ff2626>${times}</color><color=#dc7726>次</color>`;
