/*
 * Follows orders from acceptance through payment to delivery or refund, in a world whose store is
 * a real file and whose clock moves only when a test advances it. Each test places orders through
 * the book, often lets days pass, then reports them paid and looks at the player's goods. The
 * player starts with 286,500 gold and 388 diamonds, from which the expected sums are worked out.
 */
import { join } from 'node:path';
import { beforeEach, expect, it, vi } from 'vitest';
import { NEVER } from '#lobby/base/props/catalogue/prop';
import { WHITE_LADY } from '#lobby/features/inventory/roles/roleConfig';
import '../features/games';
import '../features/inventory/roles/sale';
import '../features/shop/store';
import { testFolder } from '../folder.fixture';
import { untilMidnight } from '../gateway/calendar';
import { chargesWithin, vipOf } from '../gateway/charges';
import { DAY, ManualClock } from '../gateway/clock';
import { grant, sell, timed } from '../gateway/goods';
import type { Player } from '../gateway/Player';
import { currentProps, propsOf } from '../gateway/props';
import { Store } from '../gateway/store/Store';
import { testWorld } from '../gateway/world.fixture';
import { type Order, OrderBook } from './OrderBook';

const WEB_GAME = 2623;
const ROLE_OFFER = 2701;

let clock: ManualClock;
let file: string;
let player: Player;
let book: OrderBook;

beforeEach(() => {
  clock = new ManualClock();
  file = join(testFolder(), 'world.db');
  player = testWorld({ clock, store: new Store(file) }).players.known('a');
  book = new OrderBook(player.world);
});

/**
 * The empty order number is replaced on acceptance. The extra fields are spread last, so a case
 * can override even the player's number.
 */
const order = (productid: number, ext: Order['ext'], more?: object) =>
  book.take({ orderno: '', numid: String(player.numid), productid, batchno: 1, ext, ...more });
/**
 * Order numbers are partly random, so a test names an order by its place among the accepted ones.
 * Refused orders take no place.
 */
const pay = (place = 0) => book.paid(book.orders[place].orderno);

it.each([
  ['用户不存在', 1477, 8, { numid: '7' }],
  ['商品不存在', 1, 8, {}],
  ['商品价格已变更，请重新购买', 1477, 0.01, { paymode: '2' }],
  ['商品价格已变更，请重新购买', WEB_GAME, 0, {}],
  ['商品价格已变更，请重新购买', WEB_GAME, 0.01, {}],
])('refuses an order: %s', (message, id, price, more) => {
  // The empty list shows that a refusal comes before anything is kept.
  expect([order(id, { price }, more), book.orders]).toEqual([{ code: 1, message }, []]);
});

it('delivers when the money has come, and only once', () => {
  const delivered = vi.fn();
  player.world.notices.orderDelivered.on(delivered);
  // Diamonds are asked for, but at ten a yuan 68 yuan would take 680 and he has 388. The order
  // falls back to money and waits, so the gold is unchanged on the next line.
  expect(order(1479, { price: 68 }, { paymode: '2' })).toMatchObject({ data: { paymode: 1 } });
  expect(player.gold).toBe(286_500);
  // The second report finds the sale delivered and answers success without handing over again.
  // "other" begins with no player number, so no sale is found.
  expect([pay().code, pay().code, book.paid('other').code]).toEqual([0, 0, 1]);
  expect([player.gold, player.diamonds, vipOf(player).growth]).toEqual([286_500 + 734_400, 388, 260 + 680]);
  expect(delivered).toHaveBeenCalledOnce();
});

it('takes an order once that comes again, and answers it as before', () => {
  const again = { paymode: '2', reqid: 'A' };
  const answers = [1, 2].map(() => order(1477, { price: 8 }, again));
  // The answer holds a random order number, so equality proves that the first answer came back and
  // no second order was made.
  expect(answers[1]).toEqual(answers[0]);
  expect([player.diamonds, book.orders.length]).toEqual([388 - 80, 1]);
  order(1477, { price: 8 }, { ...again, reqid: 'B' });
  expect(player.diamonds).toBe(388 - 160);
});

it("uses up only the offer of the order's own day", () => {
  const boughtToday = vi.fn();
  sell({ id: 9_999_998, name: 'test', yuan: 1, items: [], boughtToday });
  // The number of days doubles as the order's place. The first order is paid at once, the second a
  // day after it was accepted, and handOver is given the time of acceptance, so only the first
  // counts as bought today.
  for (const days of [0, 1]) {
    order(9_999_998, { price: 1 });
    clock.advance(days * DAY);
    pay(days);
  }
  expect(boughtToday).toHaveBeenCalledOnce();
});

it('sells no diamonds for diamonds', () => {
  expect(order(1500, { price: 8 }, { paymode: '2' })).toMatchObject({ data: { paymode: 1 } });
  expect(player.diamonds).toBe(388);
});

it('counts money for as long as is asked, and diamonds never', () => {
  order(1477, { price: 8 });
  pay();
  order(1477, { price: 8 }, { paymode: '2' });
  clock.advance(8 * DAY);
  // Eight days on, the payment lies outside 7 days but within 14. The total is 8 and not 16,
  // because settle records a charge for money alone.
  expect([chargesWithin(player, 7).total, chargesWithin(player, 14).total]).toEqual([0, 8]);
});

it('delivers one of two waiting orders for goods that are sold once, and has the other refunded', () => {
  order(1500, { price: 8 });
  order(1500, { price: 8 });
  const refund = { code: 1, message: '首充翻倍仅限一次' };
  // Both were accepted while the purchase count was 0. Paying the first raises it, so the second
  // is judged anew and refused. That refusal stays on the sale, and a further report repeats it.
  expect([pay(0).code, pay(1), pay(1)]).toEqual([0, refund, refund]);
  expect(player.diamonds).toBe(388 + 161);
});

it('delivers what was accepted in time, also after a restart', () => {
  order(ROLE_OFFER, { price: 68 });
  order(1476, { price: 3 });
  // The offer ends, but nothing was bought in between, so the purchase count still matches and the
  // old terms stand. Only a new order is refused.
  clock.advance(30 * DAY);
  expect(order(ROLE_OFFER, { price: 68 })).toMatchObject({ message: '限时特惠已结束' });

  player.world.store.close();
  const world = testWorld({ clock, store: new Store(file) });
  // This book has taken no orders itself. It finds the player by the number that begins the order
  // number, and the sale in his stored state.
  expect(new OrderBook(world).paid(book.orders[0].orderno)).toMatchObject({ code: 0 });
  expect(propsOf(world.players.known('a')).dresses).toHaveProperty(String(WHITE_LADY));
});

it('delivers what was accepted right before the servers were killed', () => {
  order(1476, { price: 3 }, { reqid: 'A' });
  player.store.forget();
  expect(pay()).toMatchObject({ code: 0 });
});

it.each([
  ['his own, twice', [1, 1], 180_000],
  ['one of another worth', [3], 60_000],
])('doubles the gold once for a valid coupon: %s', (_, coupons, gold) => {
  // One purchase brings 60,000 gold, as the second case shows. With his own coupon the first is
  // doubled and the second is not: 120,000 + 60,000 = 180,000.
  for (const [i, usercouponid] of coupons.entries()) {
    order(2544, { price: 6, usercouponid });
    pay(i);
  }
  expect(player.gold).toBe(286_500 + gold);
});

it.each<[string, number, Order['ext']]>([
  ['gold', 1476, { price: 3 }],
  ['with another coupon', 2549, { price: 198, usercouponid: 3 }],
])('refunds a coupon that has lapsed unpaid, after he has bought %s', (_, id, ext) => {
  order(2544, { price: 6, usercouponid: 1 });
  clock.advance(5 * DAY);
  order(id, ext);
  // The order of payment matters: the other purchase has to be settled first, since only a changed
  // purchase count makes the book look at the lapsed coupon again.
  expect([pay(1).code, pay(0)]).toEqual([0, { code: 1, message: '优惠券已过期' }]);
});

it('adds days to the time left, and takes off at midnight what has ended', () => {
  const FRAME = 120182;
  propsOf(player).worn[31] = FRAME;
  grant(player, [timed(FRAME, 5), timed(120204, 1095)]);
  clock.advance(35 * DAY - 1);
  // The frame's time runs out after 35 days, yet it stays on until the next midnight. The clock
  // halts one step short of that, and the last step takes it off.
  clock.advance(untilMidnight(player.world) - 1);
  expect(currentProps(player).worn).toEqual({ 31: FRAME });
  clock.advance(1);
  const { dresses, worn } = currentProps(player);
  expect([dresses, worn]).toEqual([{ 120204: { end: NEVER } }, {}]);
});

it('keeps of an order what goods read, however much the client has noted in it', () => {
  const bought = vi.fn();
  sell({ id: 9_999_999, name: 'test', yuan: 1, items: [], bought });
  order(9_999_999, { price: '1.00', usercouponid: '3', room: 'x'.repeat(10_000) });
  pay();
  // The texts "1.00" and "3" arrive as numbers, and the 10,000 characters of the unknown field are
  // dropped.
  expect(bought).toHaveBeenCalledExactlyOnceWith(player, { price: 1, usercouponid: 3 });
});
