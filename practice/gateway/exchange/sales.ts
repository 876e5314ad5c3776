import { now } from '../clock';
import { propsOf, spend } from '../lobby/props';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';
import type { World } from '../World';
import type { Product } from './products';

interface Sale {
  player: Player;
  product: Product;
  count: number;
  /** In seconds. */
  time: number;
}

/** What everybody has bought, the newest first. */
export const salesIn = stateOf((_: World): Sale[] => []);

const units = (sales: Sale[]): number => sales.reduce((total, { count }) => total + count, 0);

export const soldOf = (world: World, product: Product): number =>
  units(salesIn(world).filter(sale => sale.product === product));

export function buy(world: World, player: Player, count: number, product?: Product) {
  if (!product || count < 1) return 'OTHER';
  const { currency, most, price, total } = product;
  if (count > most || soldOf(world, product) + count > total) return 'OVER_LIMIT';
  if (!spend(propsOf(player), currency, price * count)) return 'NOT_ENOUGH';
  product.give(player, count);
  salesIn(world).unshift({ player, product, count, time: now() });
  return 'SUCCESS';
}

/** The best customers, or the best-selling products, since a time; each with the latest sale. */
export function ranking(world: World, by: 'player' | 'product', since: number) {
  const sales = salesIn(world).filter(({ time }) => time >= since);
  const subjects = [...new Set(sales.map(sale => sale[by]))];
  return subjects
    .map(subject => sales.filter(sale => sale[by] === subject))
    .map(own => ({ ...own[0], count: units(own) }))
    .sort((a, b) => b.count - a.count);
}
