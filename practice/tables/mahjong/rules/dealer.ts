import { SEATS } from '#games/mahjong/model/config/seats';
import type { Random } from '../../../gateway/random';
import type { Dealership, Hand } from './hand';
import type { RoomRule } from './roomRule';

export const MOST_LAO_ZHUANG = 3;

export const firstDealer = (rule: RoomRule, random: Random): Dealership => ({
  dealer: random.int(SEATS),
  laoZhuang: rule.nBankFrom,
});

/** The dealer stays until somebody else wins. */
export function nextDealer({ dealer, laoZhuang, phase, rule }: Hand): Dealership {
  const winner = (phase.is === 'over' ? phase.win?.seat : undefined) ?? dealer;
  return winner === dealer
    ? { dealer, laoZhuang: Math.min(laoZhuang + 1, MOST_LAO_ZHUANG) }
    : { dealer: winner, laoZhuang: rule.nBankFrom };
}
