import { DaySaleRequest, DaySaleState, type readDaySale } from '#lobby/features/shop/offers/daily/daySale';
import { dayStart, daysBetween, today } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import { GOLD_PER_YUAN, gold, grant, pushDelivery, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';

const GOODS = 3201;
const YUAN = 6;
const SURE_GOLD = gold(YUAN * GOLD_PER_YUAN);
const POOL_DAYS = 7;

/** `rate` is the gold on top; 0 makes the next draw free. `odds` are those of the rules, in per cent. */
const POOL = [
  { id: 1, rate: 0, odds: 14 },
  { id: 2, rate: 0.2, odds: 20 },
  { id: 3, rate: 0.3, odds: 20 },
  { id: 4, rate: 0.4, odds: 18 },
  { id: 5, rate: 0.5, odds: 14 },
  { id: 6, rate: 0.7, odds: 14 },
];

/** Days are their first midnights. */
const newPool = (since: number) => ({
  since,
  drawn: [] as number[],
  hasFreeDraw: false,
  /** The day whose prize is fixed, that prize (0 when none is left), and whether he has had it. */
  day: 0,
  lotteryid: 0,
  isDone: false,
});

const keptOf = stateOf('daySale', ({ world }: Player) => newPool(today(world)));

function poolOf(player: Player) {
  const pool = keptOf(player);
  const day = today(player.world);
  // A free draw that he has won stays his.
  if (daysBetween(pool.since, day) >= POOL_DAYS)
    Object.assign(pool, { ...newPool(day), hasFreeDraw: pool.hasFreeDraw });
  if (pool.day !== day)
    Object.assign(pool, { day, isDone: false, lotteryid: choosePrize(player, pool.drawn) });
  return pool;
}

function choosePrize({ world }: Player, drawn: readonly number[]): number {
  const left = POOL.filter(({ id }) => !drawn.includes(id));
  return left.length ? world.random.weighted(left, ({ odds }) => odds).id : 0;
}

const prizeOf = (player: Player) => POOL.find(({ id }) => id === poolOf(player).lotteryid);

function stateNow(player: Player): number {
  const { isDone, hasFreeDraw, lotteryid } = poolOf(player);
  if (isDone) return DaySaleState.drawn;
  if (hasFreeDraw) return DaySaleState.free;
  return lotteryid ? DaySaleState.forSale : DaySaleState.soldOut;
}

function goldOnTop(player: Player) {
  const rate = prizeOf(player)?.rate;
  return rate ? [gold(Math.round(SURE_GOLD.value * rate))] : [];
}

function draw(player: Player): void {
  const pool = poolOf(player);
  pool.drawn.push(pool.lotteryid);
  pool.hasFreeDraw = prizeOf(player)?.rate === 0;
  pool.isDone = true;
}

sell({
  id: GOODS,
  name: '每日特惠礼包',
  yuan: YUAN,
  items: [SURE_GOLD],
  attach: goldOnTop,
  refusal: player => (stateNow(player) === DaySaleState.forSale ? undefined : '今日已无法购买，请明天再来~'),
  boughtToday: draw,
});

function describe(player: Player): object {
  const { since, drawn, lotteryid } = poolOf(player);
  const pools = POOL.map(({ id, rate }) => ({ id, rate, state: Number(drawn.includes(id)) }));
  const seconds = dayStart(since, POOL_DAYS) - player.world.clock.now();
  const terms = { pid: GOODS, price: YUAN, unit: GOLD_PER_YUAN, type: 1, lv: 1, prelv: 1, lvdown: 0 };
  return accepted<typeof readDaySale>({ ...terms, state: stateNow(player), pools, lotteryid, seconds });
}

function tellIfOpen(player: Player): object {
  const state = stateNow(player);
  return state === DaySaleState.forSale || state === DaySaleState.free ? accepted() : refused('今日已抽取');
}

function drawForFree(player: Player): object {
  if (stateNow(player) !== DaySaleState.free) return refused('暂无免费抽奖机会');
  const onTop = goldOnTop(player);
  grant(player, [SURE_GOLD, ...onTop]);
  draw(player);
  pushDelivery(player, [SURE_GOLD], onTop);
  return accepted(undefined, '抽奖成功，奖励已发放~');
}

/** Other activities share the address. */
const byType = (answers: Record<number, (player: Player) => object>) =>
  forSession((player, { typeid }) => answers[Number(typeid)]?.(player));

export const daySale: Feature = {
  pages: {
    'GET /api/1': byType({ [DaySaleRequest.getRedInfo]: tellIfOpen, [DaySaleRequest.getActInfo]: describe }),
    'POST /api/1': byType({ [DaySaleRequest.getActAward]: drawForFree }),
  },
};
