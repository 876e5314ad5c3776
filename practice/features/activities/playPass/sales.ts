import { dailyStateOf, timeText, today } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';

const TICKER_LINES = 10;

/** By the share of the day so far. */
const STRANGERS = [
  { share: 0.9, userid: 208_316, type: 2 },
  { share: 0.6, userid: 573_904, type: 1 },
  { share: 0.2, userid: 391_275, type: 3 },
];

/** The latest first. Strangers have bought some before, so that the ticker has something to tell. */
const salesOf = dailyStateOf('playPassSales', (world: World) => {
  const midnight = today(world);
  const passed = world.clock.now() - midnight;
  const sales = STRANGERS.map(({ share, ...sale }) => ({
    time: timeText(midnight + share * passed, 'hh:mm'),
    ...sale,
  }));
  return { sales };
});

export function noteSale({ world, numid }: Player, tier: number): void {
  salesOf(world).sales.unshift({ time: timeText(world.clock.now(), 'hh:mm'), userid: numid, type: tier });
}

export function todaysSales(world: World) {
  const { sales } = salesOf(world);
  return { sale_num: sales.length, scroll_list: sales.slice(0, TICKER_LINES) };
}
