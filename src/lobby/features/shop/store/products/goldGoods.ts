import { WEEK } from '#framework/format/times';
import { askPlayer } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { isInReview } from '#lobby/base/data/review';
import { diamondCost, diamondPrice, refusesToSell, yuanPrice } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';
import { UserData } from '#session/userData';
import { bonusRibbons, firstThose, heapOf, type Ribbon, type TileFace } from './tileFace';
import { voucherFor } from './vouchers';

/** The smallest heap is a bargain for those who have been here long and have hardly paid. It costs money. */
const BARGAIN_YUAN = 3;

export const isBargain = (goods: Product): boolean => diamondPrice(goods) === 10 * BARGAIN_YUAN;

function getsBargain(): boolean {
  const { n14Charge = Number.POSITIVE_INFINITY, n14MaxCharge = 0 } = HallData.getLobbyUserAwardInfo();
  const midnight = new Date().setHours(0, 0, 0, 0) / 1000;
  const isOld = midnight - HallData.getUserRegisterTime(true) > WEEK;
  return !isInReview() && isOld && n14Charge < 15 && n14MaxCharge < 6;
}

const discounted = (goods: Product): Product => ({
  ...goods,
  voucherWorth: voucherFor(diamondPrice(goods))?.worth,
});

/** The bargain, then the heaps for which he has a voucher, then the rest. */
export function orderGold(list: readonly Product[]): Product[] {
  const bargains = getsBargain() ? list.filter(goods => yuanPrice(goods) === BARGAIN_YUAN) : [];
  const others = list.filter(goods => yuanPrice(goods) > BARGAIN_YUAN).map(discounted);
  return [...bargains, ...firstThose(others, ({ voucherWorth }) => voucherWorth)];
}

const nameOf = ({ name = '' }: Product): string => name.replaceAll('开心豆', '金币');

/** Priced in diamonds, but for the bargain, which only money buys. */
export function goldTile(goods: Product, place: number): TileFace {
  const { voucherWorth } = goods;
  const discounts: Ribbon[] = voucherWorth ? [{ colour: 'plum', text: `已抵扣${voucherWorth}` }] : [];
  return {
    key: `gold_${place}`,
    goods,
    plate: 'gold',
    ...heapOf('gold', goods),
    name: nameOf(goods),
    ...(isBargain(goods)
      ? { price: `${yuanPrice(goods)}元` }
      : { price: `${diamondCost(goods)}`, currency: 'diamond' }),
    struck: voucherWorth ? `${diamondPrice(goods)}` : undefined,
    ribbons: [...bonusRibbons(goods), ...discounts],
  };
}

/** Finds out with the player how he pays for a heap of gold. */
export function offerGold(goods: Product, pay: { money(): void; diamonds(): void }): void {
  const price = diamondPrice(goods);
  const cost = diamondCost(goods);
  const name = nameOf(goods);
  if (refusesToSell(goods)) return;
  if (isBargain(goods)) pay.money();
  else if (UserData.yb >= cost)
    askPlayer(`是否使用${cost}钻石购买${name}`, pay.diamonds, null, { btnOkText: '购买' });
  else if (!HallData.showInviewPayMessageTip())
    askPlayer(
      `当前钻石不足，是否花费${price / 10}元购买${price}钻石，购买成功后自动购买成${name}。`,
      pay.money,
    );
}
