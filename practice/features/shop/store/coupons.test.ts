import { expect, it } from 'vitest';
import { dayStart } from '../../../gateway/calendar';
import { HOUR } from '../../../gateway/clock';
import { coupon, grant } from '../../../gateway/goods';
import { goodsWithId } from '../../../gateway/goods/sell';
import { serversWith } from '../../activities/servers.fixture';

it.each([0, 2, 3])(
  'takes coupon %i on the evening of the last day that it names, and not on the next',
  at => {
    const { clock, player, script } = serversWith('anna');
    grant(player, [coupon(2544)]);
    const wallet = () => (script(7837, {}) as { coupon: { id: number; endtime: number }[] }).coupon;
    const { id, endtime } = wallet()[at];
    const hasIt = () => wallet().some(one => one.id === id);
    clock.advance(dayStart(endtime) + 23 * HOUR - clock.now());
    expect(hasIt()).toBe(true);
    clock.advance(HOUR);
    expect(hasIt()).toBe(false);
    expect(goodsWithId(2544)?.refusal?.(player, { usercouponid: id })).toBe('优惠券已过期');
  },
);
