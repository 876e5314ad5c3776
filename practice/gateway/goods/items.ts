import * as read from '#framework/format/read';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { type AwardMap, ChargeItemType, getAwardNameByChargeItem } from '#lobby/base/tools/chargeItems';

const { PROP_TIME, GOLD, PROP_NORMAL, COUPON, ZUANSHI } = ChargeItemType;
/** Of what is none of these. */
const OWN = 0;

/** Something that a player can get, as a delivery tells of it. */
export interface Item {
  type: number;
  propid?: number;
  /** Of the catalogue. */
  couponid?: number;
  /** How many; of a timed prop the days. */
  value: number;
  /** How the reward popup shows what is neither money nor a prop. */
  face?: { pathPic: string; nameLabel: string };
}

export const GOLD_PER_YUAN = 10_000;
export const DIAMONDS_PER_YUAN = 10;

export const gold = (value: number): Item => ({ type: GOLD, value });
export const diamonds = (value: number): Item => ({ type: ZUANSHI, value });
export const counted = (propid: number, value = 1): Item => ({ type: PROP_NORMAL, propid, value });
export const timed = (propid: number, days: number): Item => ({ type: PROP_TIME, propid, value: days });
export const coupon = (couponid: number, value = 1): Item => ({ type: COUPON, couponid, value });

/** So many of what a feature keeps, and gives, itself. */
export const ownCounted = (pathPic: string, name: string, value: number): Item => ({
  type: OWN,
  value,
  face: { pathPic, nameLabel: `${name}x${value}` },
});

/** So many of a prop, or so many days of one that the catalogue knows as a dress. */
export const prop = (id: number, value: number): Item => (findProp(id)?.type ? timed : counted)(id, value);

/** As the reward popup takes them: `{ gold: 3000, 120265: 2 }`. */
export const awardMapOf = (items: readonly Item[]) =>
  read.table(read.number)(
    items.reduce<AwardMap>((awards, item) => getAwardNameByChargeItem(item, awards), {}),
  );
