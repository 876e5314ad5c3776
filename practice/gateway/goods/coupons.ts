import { shopCoupons, webCoupons } from '#lobby/base/props/catalogue/coupons';
import { dayStart } from '../calendar';
import { DAY } from '../clock';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';

/** Whoever pays its worth gets twice the gold. */
export interface Coupon {
  /** The player's own number for it. */
  id: number;
  /** Its kind in the catalogue, and the goods that are ordered with it. */
  couponid: number;
  end: number;
}

const DAYS_VALID = 7;

/** The worth of each kind in yuan, with which its name begins. */
export const couponWorth: Readonly<Record<number, number>> = Object.fromEntries(
  Object.values({ ...shopCoupons, ...webCoupons }).map(({ id, name }) => [id, Number.parseInt(name, 10)]),
);

const walletOf = stateOf('coupons', ({ world }: Player) => {
  const now = world.clock.now();
  const coupons: Coupon[] = [
    { id: 1, couponid: 2544, end: now + 2 * DAY },
    { id: 2, couponid: 2545, end: now + 2 * DAY },
    { id: 3, couponid: 2549, end: now + 20 * DAY },
  ];
  return { coupons, lastId: coupons.length };
});

/** Those that can still be used. A coupon names only a date, and holds for the whole of that day. */
export const couponsOf = (player: Player): Coupon[] =>
  walletOf(player).coupons.filter(({ end }) => dayStart(end, 1) > player.world.clock.now());

/** Whether one that he has not used has ended. */
export const hasLapsed = (player: Player, id?: number): boolean =>
  walletOf(player).coupons.some(coupon => coupon.id === id && !couponsOf(player).includes(coupon));

export function giveCoupon(player: Player, couponid: number): void {
  const wallet = walletOf(player);
  wallet.coupons.push({ id: ++wallet.lastId, couponid, end: player.world.clock.now() + DAYS_VALID * DAY });
}

/** Those that have lapsed stay, so that a late payment for one is refunded. */
export function spendCoupon(player: Player, spent: Coupon): void {
  const wallet = walletOf(player);
  wallet.coupons = wallet.coupons.filter(other => other !== spent);
}
