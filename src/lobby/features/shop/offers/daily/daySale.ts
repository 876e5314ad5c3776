import * as read from '#framework/format/read';

/** The `typeid` of each request. */
export const DaySaleRequest = { getRedInfo: 10023, getActInfo: 10024, getActAward: 10025 } as const;

export const DaySaleState = { forSale: 0, free: 1, drawn: 2, soldOut: 3 } as const;

export const readDaySale = read.record({
  state: read.code,
  /** The id of today's goods, their price in yuan, and the gold that a yuan is sure to bring. */
  pid: read.number,
  price: read.number,
  unit: read.number,
  /** The kind of the bonus. */
  type: read.number,
  lv: read.number,
  prelv: read.number,
  lvdown: read.number,
  /** `rate` is the gold on top, as a part of the sure gold; 0 makes the next draw free. `state` 1: drawn. */
  pools: read.list(read.record({ id: read.number, rate: read.number, state: read.number })),
  /** Today's prize, known before it is drawn. */
  lotteryid: read.code,
  /** Until the pool is filled anew. */
  seconds: read.number,
});
export type DaySale = read.Read<typeof readDaySale>;

export const checkIsFreeAward = ({ pools, lotteryid }: DaySale): boolean =>
  pools.some(({ id, rate }) => id === lotteryid && rate === 0);
