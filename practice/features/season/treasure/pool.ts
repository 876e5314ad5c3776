import { AWARD_PREFIX } from '#lobby/features/season/treasure/define';
import type { Award } from '#lobby/features/season/treasure/records';
import { DOUBLE_CARD, NO_LOSS_CARD, ROSE, TEA } from '../../../gateway/props';
import { coins, dress, props, RABBIT_CARDS, RABBIT_FRAME, tokens } from './awards';

const { PREFIX_1: GRAND, PREFIX_2: TOP, PREFIX_3: RARE, PREFIX_4: PLAIN } = AWARD_PREFIX;

const GOLD = '金币立即到账，可用于各个场次的对局';

// Every grade has gold, so that it has a prize also for him who owns all dresses.
const prizes: [grade: string, award: Award, intro: string][] = [
  [GRAND, coins(8_880_000), '新春大奖：888万金币，立即到账'],
  [TOP, coins(880_000), GOLD],
  [TOP, dress(RABBIT_FRAME), '新春限定头像框，可在背包中佩戴'],
  [TOP, dress(RABBIT_CARDS), '新春限定牌面，可在背包中使用'],
  [TOP, tokens(200), '可在福利商店对换道具'],
  [TOP, props(DOUBLE_CARD, 10), '使用后，下一次获胜赢得的金币翻倍'],
  [RARE, dress(RABBIT_FRAME, 7), '新春限定头像框，已拥有时延长天数'],
  [RARE, props(NO_LOSS_CARD, 1), '对局输金币时自动生效'],
  [RARE, coins(50_000), GOLD],
  [PLAIN, coins(5000), GOLD],
  [PLAIN, props(ROSE, 5), '在牌桌上送给牌友，增加对方的魅力'],
  [PLAIN, props(TEA, 10), '在牌桌上送给牌友，增加对方的魅力'],
];

export const pool = prizes.map(([prefix, award, intro], i) => ({
  ...award,
  prefix,
  intro,
  prizeid: i + 1,
}));

/** Up to which roll each grade is won: 0.05, 4.95 and 20 per cent, and the rest. */
const ODDS = [
  [GRAND, 0.0005],
  [TOP, 0.05],
  [RARE, 0.25],
] as const;
const MOST_MISSES = 9;

/** The grade for a roll from 0 to below 1, after so many plain prizes in a row. */
export const gradeFor = (roll: number, misses: number): string =>
  ODDS.find(([, below]) => roll < below)?.[0] ?? (misses >= MOST_MISSES ? RARE : PLAIN);
