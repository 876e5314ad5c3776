import { findProp } from '#lobby/base/props/catalogue/findProp';
import { numericEntries } from '../numericEntries';
import { vipLevel } from './charges';
import { DAY } from './clock';
import type { Player } from './Player';
import { stateOf } from './stateOf';

interface Dress {
  /** In seconds. */
  end: number;
}

export interface Props {
  /** How many, by prop id. */
  counted: Record<number, number>;
  /** Props to wear, by id. */
  dresses: Record<number, Dress>;
  /** The prop worn, by slot. */
  worn: Record<number, number>;
  charm: number;
}

/** What each player owns, for all features and tables that give or take it. */
export const propsOf = stateOf(
  'props',
  ({ world }: Player): Props => ({
    counted: { 120265: 12, 120275: 1, 120281: 20, 120346: 1, 120350: 3, 130042: 15_000 },
    dresses: {
      120182: { end: world.clock.now() + 30 * DAY },
      120189: { end: world.clock.now() + 7 * DAY },
      120206: { end: world.clock.now() + 3 * DAY },
      120386: { end: world.clock.now() + 15 * DAY },
    },
    worn: { 31: 120189 },
    charm: 26,
  }),
);

/** Gifts to throw at the tables. */
export const TEA = 120265;
export const ROSE = 120267;
export const EGG = 120268;
export const BRICK = 120270;

export const WELFARE_COUPON = 130042;
/** The head frame "小财神". */
export const WEALTH_FRAME = 120188;
/** A card is held while its timed prop runs. */
export const WEEK_CARD = 120315;
export const MONTH_CARD = 120178;

/** A card that is used becomes the buff, which doubles the next win. The other card undoes a loss by itself. */
export const DOUBLE_CARD = 120350;
export const DOUBLE_BUFF = 120348;
export const NO_LOSS_CARD = 120347;
/** The most gold that either brings. */
export const MOST_FROM_CARD = 500_000;

/** The mascot's phrases and emotions at the tables; they are had for a time, like a dress. */
export const VOICE_PACK = 120404;
export const EMOTION_PACK = 120405;

/** Whether he has the dress, and its time has not run out. */
export const hasDress = (player: Player, id: number): boolean =>
  propsOf(player).dresses[id]?.end > player.world.clock.now();

/** Whether his VIP level lets him wear it without owning it, as it does with some backgrounds. */
export const isLent = (player: Player, id: number): boolean =>
  vipLevel(player) >= (findProp(id)?.vip ?? Number.POSITIVE_INFINITY);

/** His props, without those that have ended. */
export function currentProps(player: Player): Props {
  const props = propsOf(player);
  for (const [id] of numericEntries(props.dresses)) {
    if (hasDress(player, id)) continue;
    delete props.dresses[id];
    if (isLent(player, id)) continue;
    for (const [slot, worn] of numericEntries(props.worn)) if (worn === id) delete props.worn[slot];
  }
  return props;
}

export const countOf = ({ counted }: Props, id: number): number => counted[id] ?? 0;

export function give(props: Props, id: number, count: number): void {
  props.counted[id] = countOf(props, id) + count;
}

/** Takes so many of a prop, or none when there are too few. */
export function spend(props: Props, id: number, count: number): boolean {
  const left = countOf(props, id) - count;
  if (count < 1 || left < 0) return false;
  // The client takes a prop that is listed for one that he owns.
  if (left) props.counted[id] = left;
  else delete props.counted[id];
  return true;
}
