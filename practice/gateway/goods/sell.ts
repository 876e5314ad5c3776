import * as read from '#framework/format/read';
import type { Player } from '../Player';
import type { Item } from './items';

const LONGEST_ID = 40;

/** What counts of the client's notes in an order. There are none for a shop's list and for an exchange. */
export const readOrderExt = read.partial({
  /** In yuan, as the client knows it. */
  price: read.number,
  /** The player's own number for the coupon that he spends. */
  usercouponid: read.number,
  /** The draw that has won him the goods. */
  prizeId: read.made(read.text, id => id.slice(0, LONGEST_ID)),
});
export type OrderExt = Readonly<read.Read<typeof readOrderExt>>;

type ForBuyer<T> = (player: Player, ext: OrderExt) => T;
/** The same for all, or worked out for each buyer. */
type Term<T> = T | ForBuyer<T>;

export interface Goods {
  /** Orders name no shop, so no two goods share an id. */
  id: number;
  shops?: readonly number[];
  name: Term<string>;
  yuan: Term<number>;
  /** A list shows the first as `itemcode` and `itemqty`, the others as `sendrich`. */
  items: Term<readonly Item[]>;
  /** Bonuses, which only the delivery tells of. */
  attach?: Term<readonly Item[]>;
  /** The `ext` of its entry in a list. */
  ext?: Term<object>;
  /** The exchange sells it, too, for its price in diamonds. */
  isExchanged?: boolean;
  /** An order for diamonds spends the voucher for its price, if he has one. */
  takesVoucher?: boolean;
  /** Why he can't have it now, in words for him. */
  refusal?: ForBuyer<string | undefined>;
  /** Runs when he has got it. */
  bought?: ForBuyer<void>;
  /** The same for an offer of the day, which an order from the day before doesn't use up. */
  boughtToday?: ForBuyer<void>;
}

const onSale = new Map<number, Goods>();

/** Puts goods on sale in every world. A feature calls it at the top of its file; shops list in this order. */
export function sell(goods: Goods): void {
  if (onSale.has(goods.id)) throw new Error(`Two goods have the id ${goods.id}.`);
  onSale.set(goods.id, goods);
}

export const goodsWithId = (id: unknown): Goods | undefined => onSale.get(Number(id));

export const goodsIn = (shop: number): Goods[] =>
  [...onSale.values()].filter(({ shops }) => shops?.includes(shop));

/** What goods cost and bring this player now. */
export function termsOf(
  { name, yuan, items, attach = [], ext = {} }: Goods,
  player: Player,
  order: OrderExt = {},
) {
  const his = <T>(term: Term<T>): T =>
    typeof term === 'function' ? (term as ForBuyer<T>)(player, order) : term;
  return {
    name: his(name),
    fen: Math.round(100 * his(yuan)),
    items: his(items),
    attach: his(attach),
    ext: his(ext),
  };
}
