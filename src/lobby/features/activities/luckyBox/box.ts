import * as read from '#framework/format/read';

/** On the wire a list: the kind, something unused, the count or the days, and the prop. */
const readAward = read.list(read.later);

export const readBox = read.record({
  /** Its goods. */
  pid: read.number,
  price: read.number,
  old_price: read.number,
  gold: read.number,
  /** In tenths of the former price. */
  discount: read.number,
  /** Percent of extra gold. */
  scale: read.number,
  /** Seconds left to buy it. */
  countdown: read.number,
  ext: read.record({ value: read.number, flag: read.number, awards: read.list(readAward) }),
});
export type Box = read.Read<typeof readBox>;

export const readPage = read.record({
  stime: read.number,
  etime: read.number,
  state: read.number,
  box: read.optional(readBox),
});
export type BoxPage = read.Read<typeof readPage>;

export const BoxState = { shut: 0, open: 1 } as const;
export const BOX_PRICES = [168, 258, 328, 648];

/** The only props that a box shows. */
export const BoxProp = { frame: 120188, doubleCard: 120350, noLossCard: 120347 } as const;

export const openBoxOf = (page?: BoxPage): Box | undefined =>
  page?.state === BoxState.open ? page.box : undefined;

export const isTopPrize = (box: Box): boolean => box.ext.flag === 1;
