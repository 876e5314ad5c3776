import { RANKING } from '#net/services/exchangeValues';
import { DAY } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import { rivals } from '../contests/common/rivals';
import { salesIn, units } from './ledger';
import { type Product, products } from './products';

const { TP_COUNT_MONTH, TP_HOT_MONTH, TP_HOT_WEEK } = RANKING.TYPE;

/** Few enough to leave a place on the board for anybody who has bought something. */
const CUSTOMERS = 30;

interface Line {
  nickname: string;
  product: Product;
  count: number;
  player?: Player;
}

/** Made-up customers, so that no board is empty. */
const regulars = (days: number): Line[] =>
  rivals({ start: 0, win: 1, last: 0, seed: days })
    .slice(0, CUSTOMERS)
    .map(({ nickname }, i) => ({
      nickname,
      product: products[(i * 7 + days) % products.length],
      count: Math.ceil((2 * days) / (i + 1)),
    }));

/** The best customers or the best-selling products of a week or a month, each with the latest sale. */
export function boardOf({ world }: Player, type: number): Line[] {
  const days = type === TP_COUNT_MONTH || type === TP_HOT_MONTH ? 30 : 7;
  const subjectOf = (line: Line) =>
    type === TP_HOT_WEEK || type === TP_HOT_MONTH ? line.product : (line.player ?? line);
  const sales = salesIn(world).filter(({ time }) => time >= world.clock.now() - days * DAY);
  const lines = [...sales.map(sale => ({ ...sale, nickname: sale.player.nickname })), ...regulars(days)];
  return [...new Set(lines.map(subjectOf))]
    .map(subject => lines.filter(line => subjectOf(line) === subject))
    .map(own => ({ ...own[0], count: units(own) }))
    .sort((a, b) => b.count - a.count);
}
