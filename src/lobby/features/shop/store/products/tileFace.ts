import { type Handler } from '#engine';
import * as read from '#framework/format/read';
import { shopArt } from '#lobby/base/offer/shopArt';
import { yuanPrice } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';

export interface Ribbon {
  colour: 'red' | 'plum' | 'jade';
  text: string;
}

/** All that a tile shows, and what a tap on it calls. */
export interface TileFace {
  /** Also the name of its node. */
  key: string;
  on?: Handler;
  /** What it sells, unless that comes from the exchange. */
  goods?: Product;
  plate: 'gold' | 'sky' | 'jade';
  picture: string;
  pictureSize: [width: number, height: number];
  name: string;
  price: string;
  /** The icon before the price; money has none. */
  currency?: 'coin' | 'diamond';
  struck?: string;
  ribbons?: Ribbon[];
}

/** From which prices in yuan on the heap is the next larger one. */
const HEAP_PRICES = [30, 68, 128, 328, 648];

export function heapOf(kind: 'gold' | 'diamond', goods: Product): Pick<TileFace, 'picture' | 'pictureSize'> {
  const level = HEAP_PRICES.filter(least => yuanPrice(goods) >= least).length;
  return { picture: shopArt(`${kind}-${level + 1}`), pictureSize: [204, 162] };
}

export function bonusRibbons({ ext }: Product): Ribbon[] {
  const percent = read.number(ext?.jiazeng);
  return percent > 0 ? [{ colour: 'red', text: `加赠${percent}%` }] : [];
}

/** Those for which something holds, then the others. */
export const firstThose = <T>(list: readonly T[], holds: (one: T) => unknown): T[] => [
  ...list.filter(holds),
  ...list.filter(one => !holds(one)),
];
