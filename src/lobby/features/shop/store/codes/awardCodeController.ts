import * as read from '#framework/format/read';
import { ActivityClient, sessionText } from '#lobby/base/requests/activityClient';
import type { Reply } from '#lobby/base/requests/answers';
import { type AwardMap, ChargeItemType, getAwardNameByChargeItem } from '#lobby/base/tools/chargeItems';

const { PROP_TIME, GOLD, PROP_NORMAL, COUPON, ZUANSHI } = ChargeItemType;

/** This service has words for the kinds of items, except for coupons. */
const KINDS: Record<string, number | undefined> = {
  timeprop: PROP_TIME,
  gold: GOLD,
  prop: PROP_NORMAL,
  diamond: ZUANSHI,
  [COUPON]: COUPON,
};

const readRedeemed = read.record({
  awardlist: read.list(
    read.record({
      type: read.text,
      value: read.number,
      couponid: read.maybe(read.number),
      ext: read.record({ propid: read.maybe(read.number) }),
    }),
  ),
});

export const readAwards = read.made(readRedeemed, ({ awardlist }) => {
  const awards: AwardMap = {};
  for (const { type, value, couponid, ext } of awardlist)
    getAwardNameByChargeItem({ type: KINDS[type], value, couponid, propid: ext.propid }, awards);
  return awards;
});

/** Redeems welfare codes. */
class AwardCodeController extends ActivityClient {
  readonly className = 'AwardCodeController';

  reqAwardCode(code: string, answer: (reply: Reply<AwardMap>) => void): void {
    const way = { method: 'GET', sign: 'args', plain: { source: '1' } } as const;
    this.claim('exchangeCode/mobile/exchange', { code, ssid: sessionText() }, readAwards, answer, way);
  }
}

export const awardCodeController = new AwardCodeController();
