/*
 * Keeps which bonuses a player holds today and sums them with that of a paid entry. Loading the
 * module also puts the gift on sale, and buying it sets the flag that bonusOf reads.
 */
import { dailyStateOf } from '../../../gateway/calendar';
import { diamonds, gold, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { entrantOf } from './match';
import { FEE, GIFT, REMINDER_ADDITION } from './rules';

export const bonusesOf = dailyStateOf('prizeMatchBonuses', (_: Player) => ({
  hasGift: false,
  hasReminder: false,
}));

/** The share by which his points grow. */
export function bonusOf(player: Player): number {
  const { hasGift, hasReminder } = bonusesOf(player);
  // The first entry of a match is free, so a fee was paid only from the second on.
  const hasPaid = entrantOf(player).signtimes > 1;
  return (hasPaid ? FEE.addition : 0) + (hasGift ? GIFT.addition : 0) + (hasReminder ? REMINDER_ADDITION : 0);
}

sell({
  id: GIFT.pid,
  name: '大奖赛限定礼包',
  yuan: GIFT.price,
  items: [diamonds(GIFT.diamonds), gold(GIFT.gold)],
  refusal: player => (bonusesOf(player).hasGift ? '今日已购买过该礼包' : undefined),
  bought(player) {
    bonusesOf(player).hasGift = true;
  },
});
