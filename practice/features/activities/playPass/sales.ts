import { dailyStateOf, timeText } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';

const TICKER_LINES = 10;

/** The latest first. A day begins with a few, so that the ticker has something to tell. */
const salesOf = dailyStateOf('playPassSales', (_: World) => ({
  sales: [
    { time: '00:00', userid: 208_316, type: 2 },
    { time: '00:00', userid: 573_904, type: 1 },
    { time: '00:00', userid: 391_275, type: 3 },
  ],
}));

export function noteSale({ world, numid }: Player, tier: number): void {
  salesOf(world).sales.unshift({ time: timeText(world.clock.now(), 'hh:mm'), userid: numid, type: tier });
}

export function todaysSales(world: World) {
  const { sales } = salesOf(world);
  return { sale_num: sales.length, scroll_list: sales.slice(0, TICKER_LINES) };
}
