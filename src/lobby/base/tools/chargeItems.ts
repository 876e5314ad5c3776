/** What a purchase brings, by the numbers of the product lists. */
export const ChargeItemType = { PROP_TIME: 7, GOLD: 8, PROP_NORMAL: 11, COUPON: 12, ZUANSHI: 22 } as const;

export interface ChargeItem {
  type?: number;
  propid?: number;
  couponid?: number;
  value?: number;
}

/** Amounts by prop id and by kind of money; a coupon is an entry of its own, and so is what brings its face along. */
export type AwardMap = Record<
  string,
  number | { couponid?: number; value?: number } | { pathPic: string; nameLabel: string }
>;

const { PROP_TIME, GOLD, PROP_NORMAL, COUPON, ZUANSHI } = ChargeItemType;

/** Other senders have numbers of their own for: a timed prop, gold, a counted prop, diamonds. */
type ItemTypes = Readonly<Record<0 | 1 | 2 | 3, number>>;

/** Adds a part of a purchase to what the reward popup shows. */
export function getAwardNameByChargeItem(
  { type = 0, propid, couponid, value = 0 }: ChargeItem,
  awards: AwardMap = {},
  types: ItemTypes = { 0: PROP_TIME, 1: GOLD, 2: PROP_NORMAL, 3: ZUANSHI },
): AwardMap {
  const keys = [propid, 'gold', propid, 'zuanshi'];
  const place = keys.findIndex((_, i) => types[i as keyof ItemTypes] === type);
  if (place >= 0) {
    const key = String(keys[place]);
    awards[key] = Number(awards[key] ?? 0) + Number(value);
  } else if (type === COUPON) awards[`coupon${couponid}`] = { couponid, value };
  return awards;
}

/** From which amounts on money is shown as the next larger heap. */
const heaps: Readonly<Record<string, readonly number[]>> = {
  zuanshi: [8, 30, 68, 128, 328, 648],
  gold: [80_000, 300_000, 680_000, 1_280_000, 3_280_000, 6_480_000],
};

/** 1 to 6. */
export const getIconLevel = (kind = '', amount = 0): number =>
  Math.max(1, (heaps[kind] ?? []).filter(least => amount >= least).length);
