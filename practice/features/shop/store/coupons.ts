import type { readWallet } from '#lobby/features/shop/store/coupons/coupons';
import { dayStart } from '../../../gateway/calendar';
import { DAY } from '../../../gateway/clock';
import { GOLD_PER_YUAN, gold, type OrderExt, sell } from '../../../gateway/goods';
import { couponsOf, couponWorth, hasLapsed, spendCoupon } from '../../../gateway/goods/coupons';
import type { Player } from '../../../gateway/Player';
import { reply, type Scripts } from '../../../gateway/scripts';
import { numericEntries } from '../../../numericEntries';

// Each kind of coupon is goods, too. With a coupon that is used up they bring the plain gold.
for (const [id, yuan] of numericEntries(couponWorth)) {
  const named = (player: Player, { usercouponid }: OrderExt) =>
    couponsOf(player).find(coupon => coupon.id === usercouponid && coupon.couponid === id);
  const items = [gold(yuan * GOLD_PER_YUAN)];
  sell({
    id,
    name: `充${yuan}送${yuan}金币优惠券`,
    yuan,
    items,
    attach: (player, ext) => (named(player, ext) ? items : []),
    refusal: (player, { usercouponid }) => (hasLapsed(player, usercouponid) ? '优惠券已过期' : undefined),
    bought(player, ext) {
      const coupon = named(player, ext);
      if (coupon) spendCoupon(player, coupon);
    },
  });
}

export const coupons: Scripts = {
  7837({ player, world }) {
    const coupon = couponsOf(player).map(({ id, couponid, end }) => ({
      id,
      realmoney: couponWorth[couponid],
      givemoney: couponWorth[couponid],
      endtime: dayStart(end, 1) - 1,
      Ext: { id: couponid },
    }));
    const ending = coupon.filter(({ endtime }) => endtime - world.clock.now() <= 3 * DAY);
    return reply<typeof readWallet>('respSkGetCoupon', { coupon, near3DayTimeLimit: ending.length });
  },
};
