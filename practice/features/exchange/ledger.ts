import { dayStart } from '../../gateway/calendar';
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

/** What everybody has bought, the oldest first, and how many of each product. */
interface Ledger {
  sales: Sale[];
  sold: Partial<Record<number, number>>;
}

function enter({ sales, sold }: Ledger, sale: Sale): void {
  sales.push(sale);
  sold[sale.productId] = (sold[sale.productId] ?? 0) + sale.count;
}

/** It is read when it is first asked for, and that takes a moment with many sales. */
export const ledgerOf = passingStateOf((world: World) => {
  const ledger: Ledger = { sales: [], sold: {} };
  const sales = purchases.all(world).map(([numid, purchase]) => ({ numid, ...purchase }));
  for (const sale of sales.sort((a, b) => a.time - b.time)) enter(ledger, sale);
  return ledger;
});

export function record(player: Player, purchase: Purchase): void {
  const { numid, world } = player;
  const ledger = ledgerOf(world);
  purchases.of(player).push(purchase);
  world.payments.tell(() => enter(ledger, { numid, ...purchase }));
}

const units = (sales: readonly { count: number }[]): number =>
  sales.reduce((total, { count }) => total + count, 0);

/** How many of a product have gone to everybody, and to this player in all and today. */
export function countsOf(player: Player, { id }: Product) {
  const own = purchasesOf(player).filter(({ productId }) => productId === id);
  const midnight = dayStart(player.world.clock.now());
  return {
    sold: ledgerOf(player.world).sold[id] ?? 0,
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
