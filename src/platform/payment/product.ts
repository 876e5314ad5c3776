import * as read from '#framework/format/read';
import { isObject } from '#framework/util/jsonRecord';

/** With what the player pays. */
export const PayMode = { money: 1, diamonds: 2 } as const;

/** Goods of a shop, as its product list tells of them. Screens also make such records themselves. */
export interface Product {
  id?: number | string;
  shopid?: number | string;
  name?: string;
  /** In fen. */
  parprice: number;
  /** One of `PayMode`. */
  paymode?: number | string;
  /** How many diamonds the player's voucher takes off when he pays with them. */
  voucherWorth?: number;
  /** A coupon to use up. */
  usercouponid?: number | string;
  /** The game that it is bought for; the lobby when absent. */
  gameid?: number | string;
  /** The goods' own id at the store. */
  extID?: string;
  /** "1" when the store has asked for the order. */
  is_auto_order?: '0' | '1';
  specified_channel?: number | string;
  /** What the delivery popup shows beside the goods. */
  awardShowExt?: unknown;

  // Read by the shops' pages.
  desc?: string;
  itemcode?: number | string;
  /** How much gold, how many diamonds or days it brings. */
  itemqty?: number;
  /** Which prop, when it brings one. */
  propid?: number;
  /** JSON text of a list of further props: `type`, `propid` and `cnt`. */
  sendrich?: string;
  ext?: Record<string, unknown>;
}

/** The services write `ext` as JSON. */
export type SentProduct = Omit<Product, 'ext'> & { ext?: string };

const readExt = read.json(ext => (isObject(ext) ? ext : undefined));

/** Keeps the service's whole record, since the stores need fields that no screen reads. */
export const readProduct: read.Reader<Product, SentProduct> = value => {
  const goods = isObject(value) ? value : {};
  return { ...goods, parprice: read.number(goods.parprice), ext: readExt(goods.ext) };
};

/** One purchase of a product. */
export interface Purchase extends Product {
  /** Counts the purchases of the run. */
  batchno: number;
  orderid?: string;
}

/** The order service and the pay requests count in yuan. */
export const yuanOf = ({ parprice }: Product): number => parprice / 100;

export const diamondPrice = ({ parprice }: Pick<Product, 'parprice'>): number => Math.ceil(parprice / 10);

/** What is left to pay after the voucher. */
export const diamondCost = (goods: Product): number => diamondPrice(goods) - (goods.voucherWorth ?? 0);

export const paysWithDiamonds = ({ paymode }: Product): boolean => Number(paymode) === PayMode.diamonds;

/** The services expect the pay mode as a text, or not at all. */
export const payModeText = ({ paymode }: Product): string | undefined =>
  paymode == null ? undefined : String(paymode);
