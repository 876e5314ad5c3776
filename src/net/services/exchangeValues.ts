// What the numbers in the exchange service's messages mean, by the kind of field.

export const CONNECT = {
  FLAG: { SUCCESS: 0, OTHER: 1 },
  UCTYPE: { TP_TREASURE: 0, TP_EXCHANGE: 1 },
} as const;

export const PRODUCT = {
  TYPE: { TY_TIME: 0, TY_COUNT: 1 },
  FLAG: { FG_NEW: 0, FG_HOT: 1, FG_FIRE: 2 },
} as const;

export const PURCHASE = {
  TYPE: { SUCCESS: 0, NOT_ENOUGH: 1, NOT_START: 2, OVER_TIME: 3, OVER_LIMIT: 4, OTHER: 5 },
} as const;

/** What the player reads when a purchase fails, by its result. */
export const PURCHASE_TEXTS: Readonly<Record<number, string>> = {
  1: '您的购买劵不足哦~',
  2: '该商品还未开启购买，敬请期待',
  3: '该商品已停止购买',
  4: '该商品今日已达到购买上限',
  5: '购买错误，请联系客服',
};

export const RANKING = {
  TYPE: { TP_COUNT_WEEK: 1, TP_COUNT_MONTH: 2, TP_HOT_WEEK: 3, TP_HOT_MONTH: 4 },
  REQTYPE: { NOT_SELF: 0, HAVE_SELF: 1 },
  FLAG: { FG_NOR: 0, FG_END: 1 },
} as const;
