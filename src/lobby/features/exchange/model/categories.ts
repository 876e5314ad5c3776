import type { Product } from '#session/exchange/products';
import { COUPON, priceOf } from './product';
import { digit, onCheckNowRankTypeIsGame, typeOf } from './typeCodes';

export const Tab = { welfare: 0, goods: 1, memberships: 2, props: 3, fuka: 4, ranks: 5 } as const;

/** One list of the shop. Those that share a tab are its sub-tabs. */
export interface Category {
  tab: number;
  caption: string;
  holds(code: number): boolean;
}

const has =
  (place: number, ...values: number[]) =>
  (code: number) =>
    values.includes(digit(code, place));
const isWelfare = has(6, 1);

export const limited: Category = {
  tab: Tab.welfare,
  caption: '限量抢购',
  holds: code => isWelfare(code) && has(2, 1)(code),
};
export const discounted: Category = {
  tab: Tab.welfare,
  caption: '限时折扣',
  holds: code => isWelfare(code) && has(1, 1)(code),
};

export const categories: readonly Category[] = [
  limited,
  discounted,
  { tab: Tab.goods, caption: '数码专区', holds: has(10, 1) },
  { tab: Tab.goods, caption: '家用电器', holds: has(9, 3) },
  { tab: Tab.goods, caption: '生活用品', holds: has(7, 1, 3) },
  { tab: Tab.goods, caption: '玩具礼品', holds: has(9, 2) },
  { tab: Tab.goods, caption: '粮油食品', holds: has(8, 1) },
  { tab: Tab.goods, caption: '美妆专区', holds: has(8, 2) },
  { tab: Tab.memberships, caption: '视频会员', holds: code => has(9, 1)(code) || has(1, 2, 3)(code) },
  { tab: Tab.props, caption: '游戏道具', holds: onCheckNowRankTypeIsGame },
  { tab: Tab.fuka, caption: '福卡购买', holds: has(6, 2) },
];

/** What the service offers, in its order: the ids, and the type code of each. */
export interface Catalogue {
  nTreasureID: readonly number[];
  nIDType: readonly number[];
}

export type KnownProducts = Readonly<Partial<Record<number, Product>>>;

const MOST_IDS = 50;

export const categoriesIn = ({ nIDType }: Catalogue): Category[] =>
  categories.filter(({ holds }) => nIDType.some(holds));

export const idsIn = (
  category: Category,
  { nTreasureID, nIDType }: Catalogue,
  isWanted = (_id: number) => true,
): number[] => nTreasureID.filter((id, i) => category.holds(nIDType[i]) && isWanted(id)).slice(0, MOST_IDS);

/** A product that has not been fetched yet may be. */
export const mayBeAffordable = (product: Product | undefined, coupons: number): boolean =>
  !product?.nUseCnt || (product.nUsePid === COUPON && priceOf(product) <= coupons);

/** A product's own code can differ from the catalogue's, and has the last word. */
export const productsIn = (category: Category, ids: readonly number[], known: KnownProducts): Product[] =>
  ids.flatMap(id => known[id] ?? []).filter(product => category.holds(typeOf(product)));
