import { RANKING } from '#net/services/exchangeValues';
import { DAY } from '../../gateway/clock';
import type { World } from '../../gateway/World';
import { rivals } from '../contests/common/rivals';
import { ledgerOf } from './ledger';
import { type Product, products, productWithId } from './products';

const { TP_COUNT_MONTH, TP_HOT_MONTH, TP_HOT_WEEK } = RANKING.TYPE;

/** Few enough to leave a place on the board for anybody who has bought something. */
const CUSTOMERS = 30;

interface Line {
  numid: number;
  /** Only a made-up customer has a name of his own here. */
  nickname?: string;
  product: Product;
  count: number;
}

/** Made-up customers, so that no board is empty. */
const regulars = (days: number): Line[] =>
  rivals({ start: 0, win: 1, last: 0, seed: days })
    .slice(0, CUSTOMERS)
    .map(({ numid, nickname }, i) => ({
      numid,
      nickname,
      product: products[(i * 7 + days) % products.length],
      count: Math.ceil((2 * days) / (i + 1)),
    }));

/** The best customers or the best-selling products of a week or a month, each with the latest sale. */
export function boardOf(world: World, type: number): Line[] {
  const days = type === TP_COUNT_MONTH || type === TP_HOT_MONTH ? 30 : 7;
  const subject = type === TP_HOT_WEEK || type === TP_HOT_MONTH ? 'product' : 'numid';
  const since = world.clock.now() - days * DAY;
  const sales = ledgerOf(world).sales.flatMap(({ time, numid, productId, count }): Line[] => {
    const product = time >= since && productWithId(productId);
    return product ? [{ numid, product, count }] : [];
  });
  const lines = new Map<unknown, Line>();
  for (const line of [...sales.reverse(), ...regulars(days)]) {
    const known = lines.get(line[subject]);
    if (known) known.count += line.count;
    else lines.set(line[subject], { ...line });
  }
  return [...lines.values()].sort((a, b) => b.count - a.count);
}
