import { dayStart, weekStart } from '../../gateway/calendar';
import type { Player } from '../../gateway/Player';
import { PlayerLists } from '../../gateway/PlayerLists';
import { passingStateOf, stateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import type { Product } from './products';

const SALE_DAYS = 3;

export interface Purchase {
  productId: number;
  count: number;
  /** In seconds. */
  time: number;
  card?: { cardno: string; cardpws: string };
  /** Of a parcel. */
  expressnum?: string;
}

export type Sale = Purchase & { numid: number };

const purchases = new PlayerLists<Purchase>('exchangePurchases');

/** The oldest first. */
export const purchasesOf = (player: Player): readonly Purchase[] => purchases.of(player);

/** What everybody has bought, the oldest first. It is read when first asked for, and that takes a moment with many sales. */
export const ledgerOf = passingStateOf((world: World) => {
  const sales: Sale[] = purchases.all(world).map(([numid, purchase]) => ({ numid, ...purchase }));
  return { sales: sales.sort((a, b) => a.time - b.time) };
});

export function record(player: Player, purchase: Purchase): void {
  const { numid, world } = player;
  const { sales } = ledgerOf(world);
  purchases.of(player).push(purchase);
  world.payments.tell(() => sales.push({ numid, ...purchase }));
}

const units = (sales: readonly { count: number }[]): number =>
  sales.reduce((total, { count }) => total + count, 0);

/** How many have gone since Monday: then everything is restocked. */
function soldOf(world: World, id: number): number {
  const { sales } = ledgerOf(world);
  const monday = weekStart(world.clock.now());
  let sold = 0;
  for (let i = sales.length - 1; i >= 0 && sales[i].time >= monday; i--)
    if (sales[i].productId === id) sold += sales[i].count;
  return sold;
}

/** How many of a product have gone to everybody, and to this player in all and today. */
export function countsOf(player: Player, { id }: Product) {
  const own = purchasesOf(player).filter(({ productId }) => productId === id);
  const midnight = dayStart(player.world.clock.now());
  return {
    sold: soldOf(player.world, id),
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
