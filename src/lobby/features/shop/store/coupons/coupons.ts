import * as read from '#framework/format/read';
import { WEEK } from '#framework/format/times';
import { HallData } from '#lobby/base/data/hallData';
import { ProductItemList } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import type { Product } from '#platform/payment/product';

const readExt = read.json(read.record({ id: read.number }));
const readGoodsId = read.made(readExt, ({ id }) => id);

/** For `realmoney` yuan it brings the gold of `givemoney` yuan more. */
const readCoupon = read.record({
  id: read.id,
  realmoney: read.number,
  givemoney: read.number,
  endtime: read.number,
  Ext: readGoodsId,
});
export type Coupon = read.Read<typeof readCoupon>;

export const readWallet = read.record({ coupon: read.list(readCoupon), near3DayTimeLimit: read.number });

/** As the server told it last. */
export const wallet = () => readWallet(lobbyAwardController.getData('respSkGetCoupon'));

export const askForCoupons = (): void =>
  lobbyAwardController.onReqLobbyAward({}, lobbyAwardController.reqType.reqGoldCoupon);

/** Also one that has ended. `now` is in seconds. */
export const endsSoon = ({ endtime }: Coupon, now: number): boolean => endtime - now <= WEEK;

/** A yuan brings ten thousand. */
export const goldText = ({ realmoney, givemoney }: Coupon): string => `${realmoney + givemoney}万金币`;

export const goodsOf = ({ id, realmoney, givemoney, Ext }: Coupon): Product => ({
  id: Ext,
  desc: '',
  itemcode: ProductItemList.GOLD,
  name: `充${realmoney}送${givemoney}金币优惠券`,
  parprice: realmoney * 100,
  usercouponid: id,
  paymode: HallData.getExchangeRechargeInfo(),
});
