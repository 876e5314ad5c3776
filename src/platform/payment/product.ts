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
  /** The screen that sells it shows the reward, so its delivery gets no popup. */
  ownReward?: boolean;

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

/** One purchase of a product. */
export interface Purchase extends Product {
  /** Counts the purchases of the run. */
  batchno: number;
  orderid?: string;
}

/** The order service and the pay requests count in yuan. */
export const yuanOf = ({ parprice }: Product): number => parprice / 100;

export const paysWithDiamonds = ({ paymode }: Product): boolean => Number(paymode) === PayMode.diamonds;

/** The services expect the pay mode as a text, or not at all. */
export const payModeText = ({ paymode }: Product): string | undefined =>
  paymode == null ? undefined : String(paymode);
