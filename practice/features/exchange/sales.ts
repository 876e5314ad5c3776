import { grant } from '../../gateway/goods';
import type { Player } from '../../gateway/Player';
import { propsOf, spend } from '../../gateway/props';
import { stateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import { type Product, products } from './products';

interface Entry {
  numid: number;
  productId: number;
  count: number;
  /** In seconds. */
  time: number;
}

const ledgerOf = stateOf('exchangeSales', (_: World): Entry[] => []);

/** What everybody has bought, the newest first; without the products that are no longer offered. */
export const salesIn = (world: World) =>
  ledgerOf(world).flatMap(({ numid, productId, count, time }) => {
    const player = world.players.numbered(numid);
    const product = products.find(({ id }) => id === productId);
    return player && product ? [{ player, product, count, time }] : [];
  });

const units = (sales: { count: number }[]): number => sales.reduce((total, { count }) => total + count, 0);

export const soldOf = (world: World, product: Product): number =>
  units(ledgerOf(world).filter(({ productId }) => productId === product.id));

export function buy(world: World, player: Player, count: number, product?: Product) {
  if (!product || count < 1) return 'OTHER';
  const { currency, most, price, total } = product;
  if (count > most || soldOf(world, product) + count > total) return 'OVER_LIMIT';
  if (!spend(propsOf(player), currency, price * count)) return 'NOT_ENOUGH';
  grant(player, [{ ...product.item, value: product.item.value * count }]);
  ledgerOf(world).unshift({ numid: player.numid, productId: product.id, count, time: world.clock.now() });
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
