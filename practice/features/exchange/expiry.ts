import { COUPON } from '#lobby/features/exchange/model/product';
import { nextMonthStart } from '../../gateway/calendar';
import type { Player } from '../../gateway/Player';
import { countOf, propsOf, spend } from '../../gateway/props';
import { stateOf } from '../../gateway/stateOf';
import { inCoupons } from '../common/coupons';

/** A part of the coupons with which everybody begins has an end. What he earns has none. */
const endingOf = stateOf('endingCoupons', ({ world }: Player) => ({
  count: inCoupons(10),
  /** Of the month in which he got them. They hold for another one. */
  end: nextMonthStart(world.clock.now()),
}));

/** Those that end next. If their time has come, he has them no more. */
export function endingCoupons(player: Player): { count: number; end: number } {
  const ending = endingOf(player);
  const props = propsOf(player);
  const end = nextMonthStart(ending.end);
  if (end <= player.world.clock.now()) {
    spend(props, COUPON, Math.min(ending.count, countOf(props, COUPON)));
    ending.count = 0;
  }
  return { count: ending.count, end };
}

/** Pays with the coupons that end first. False when he has too few. */
export function spendCoupons(player: Player, price: number): boolean {
  const { count } = endingCoupons(player);
  const isPaid = spend(propsOf(player), COUPON, price);
  if (isPaid) endingOf(player).count = Math.max(0, count - price);
  return isPaid;
}
