import { dayStart } from '../../gateway/calendar';
import type { Player } from '../../gateway/Player';
import { stateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import { type Product, products } from './products';

const SALE_DAYS = 3;

export interface Entry {
  numid: number;
  productId: number;
  count: number;
  /** In seconds. */
  time: number;
  card?: { cardno: string; cardpws: string };
  /** Of a parcel. */
  expressnum?: string;
}

export type Sale = Entry & { player: Player; product: Product };

export const ledgerOf = stateOf('exchangeSales', (_: World): Entry[] => []);

/** What everybody has bought, the newest first; without the products that are no longer offered. */
export const salesIn = (world: World): Sale[] =>
  ledgerOf(world).flatMap(entry => {
    const player = world.players.numbered(entry.numid);
    const product = products.find(({ id }) => id === entry.productId);
    return player && product ? [{ ...entry, player, product }] : [];
  });

export const units = (sales: readonly { count: number }[]): number =>
  sales.reduce((total, { count }) => total + count, 0);

/** How many of a product have gone to everybody, and to this player in all and today. */
export function countsOf({ numid, world }: Player, product: Product) {
  const all = ledgerOf(world).filter(({ productId }) => productId === product.id);
  const own = all.filter(entry => entry.numid === numid);
  const midnight = dayStart(world.clock.now());
  return {
    sold: units(all),
    exccnt: units(own),
    dayexccnt: units(own.filter(({ time }) => time >= midnight)),
  };
}

const discountsOf = stateOf('exchangeDiscounts', (_: World) => ({ end: 0 }));

/** Whoever enters the shop finds a sale going on. */
export function renewSale(world: World): void {
  const [discounts, now] = [discountsOf(world), world.clock.now()];
  if (discounts.end <= now) discounts.end = dayStart(now, SALE_DAYS);
}

/** 0 is never. */
export const saleEndOf = (world: World, { discount }: Product): number =>
  discount < 100 ? discountsOf(world).end : 0;
