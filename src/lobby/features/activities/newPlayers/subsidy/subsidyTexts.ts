import { getDays } from '#framework/format/times';
import { GameIDList } from '#lobby/base/data/gameIDList';

const GAMES = [
  [GameIDList.VQSK, 'Fenka双扣'],
  [GameIDList.TPMJ, 'Tupalo'],
  [GameIDList.SKRVD, '翻倍牌'],
  [GameIDList.DVSK, 'Drova双扣'],
] as const;

export function gamesText(isLive: (game: number) => unknown): string {
  const names = GAMES.filter(([game]) => isLive(game)).map(([, name]) => name);
  return `仅在${names.join('、')}中生效`;
}

export const daysText = (seconds: number): string =>
  getDays(seconds) > 0 ? `剩余${getDays(seconds)}天` : '今日到期';

export const timesText = (words: string, times: number): string =>
  `<color=#dc7726>${words}</color><color=#ff2626>${times}</color><color=#dc7726>次</color>`;
