/*
 * Checks that a payment which can't be written leaves no trace, and that its news waits for the
 * disk. Each entry of `ways` first prepares a payment and returns a function that makes it, so one
 * test can try the same payment on a full disk and again with room. The in-memory store takes the
 * part of the disk, and `send` stands in for the player's IM link.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { signUrl } from '#framework/util/signedQuery';
import { products } from '../../features/exchange/products';
import { buy } from '../../features/exchange/sales';
import { treasure } from '../../features/season/treasure';
import { currencyExchange } from '../../features/shop/store/currencyExchange';
import '../../features/shop/store/gold';
import type { PracticeLink } from '../../link/PracticeLink';
import { OrderBook } from '../../orders/OrderBook';
import type { HttpRequest } from '../../serveHttp';
import type { Player } from '../Player';
import { propsOf } from '../props';
import { ssidOf } from '../ssidOf.fixture';
import { stateOf } from '../stateOf';
import type { Pages } from '../web/pages';
import { webAnswers } from '../web/startWeb';
import { testWorld } from '../world.fixture';

const notesOf = stateOf('notes', (_: Player) => ({ text: '' }));
/**
 * At SQLite's usual page of 4096 bytes this needs about 25 new pages, so no leftover space in the
 * last pages can take it.
 */
const LONG = 'x'.repeat(100_000);
const FREE = 2 ** 30;

let player: Player;
let send: ReturnType<typeof vi.fn>;

beforeEach(() => {
  muteConsole('error');
  player = testWorld().players.known('a');
  send = vi.fn();
  // News to the player ends up in `send`. A callback given to `whenReceived` never runs.
  player.links.im = { send, whenReceived() {} } as unknown as PracticeLink;
});

/** In pages. The store never has less room than it has taken. */
function limitDisk(room: number): void {
  Reflect.get(player.store, 'database').exec(`PRAGMA max_page_count = ${room}`);
}

/**
 * Without a `paymode` the order is only taken here, and `paid` settles it later. With '2' the
 * taking is itself the payment.
 */
function order(paymode?: string) {
  const book = new OrderBook(player.world);
  const terms = { productid: 1476, batchno: 1, ext: { price: 3 }, paymode };
  return { book, take: () => book.take({ orderno: '', numid: player.key, ...terms }) as { code: number } };
}

/** Sends a form, and tells whether that was accepted. */
function post(pages: Pages, path: string, form: string | URLSearchParams): () => boolean {
  const answer = webAnswers([pages], player.world);
  const request = { method: 'POST', path, type: '', body: Buffer.from(`${form}`) } as HttpRequest;
  return () => (answer(request) as { code: number }).code === 0;
}

/** Each gets ready to pay, and answers how he does it. */
const ways: Record<string, () => () => boolean> = {
  money() {
    // The order is taken before the disk is full, so that only its payment meets the limit.
    const { book, take } = order();
    take();
    return () => book.paid(book.orders[0].orderno).code === 0;
  },
  diamonds() {
    const { take } = order('2');
    return () => take().code === 0;
  },
  gold() {
    const fields = { ssid: ssidOf(player), goodsid: 17, num: 1 };
    return post(currencyExchange, '/currencyexchange/exchange', signUrl(fields, 1, 'param'));
  },
  'free draws'() {
    const fields = new URLSearchParams({ ssid: ssidOf(player), count: '1', reqid: 'draw' });
    return post(treasure.pages!, '/202211/sktb/lottery', fields);
  },
  coupons: () => () => buy(player, products.find(({ name }) => name === '茶水')!, 1, '') === 'SUCCESS',
};

/**
 * A text, because the states change in place: a kept object would change along with them.
 */
const wealth = () => JSON.stringify([player.gold, player.diamonds, propsOf(player)]);

it.each(Object.keys(ways))('refuses %s on a full disk, and takes them once there is room', way => {
  const pay = ways[way]();
  const before = wealth();
  // Unchanged rows are not written again, so after this the `save` in `begin` still succeeds on
  // the full disk.
  player.store.save();
  limitDisk(1);
  // First the payment alone is too much, and then what has happened before it.
  const { payments } = player.world;
  // Bound before the spy takes its place, or else the mock would call itself without end.
  const begin = payments.begin.bind(payments);
  const growing = vi.spyOn(payments, 'begin').mockImplementation(() => {
    begin();
    notesOf(player).text = LONG;
  });
  expect([pay(), wealth(), notesOf(player).text]).toEqual([false, before, '']);
  growing.mockRestore();
  // This time the `save` in `begin` throws, before there is any news. So `forget` is not called,
  // and the long text stays in use.
  notesOf(player).text = LONG;
  expect([pay(), wealth(), notesOf(player).text]).toEqual([false, before, LONG]);
  expect(send).not.toHaveBeenCalled();

  limitDisk(FREE);
  expect(pay()).toBe(true);
  expect(wealth()).not.toBe(before);
});

it('tells of a payment when it is on the disk', () => {
  const { book, take } = order();
  take();
  const saved = vi.spyOn(player.store, 'save');
  // Each message wipes the record of saves, so whatever is left at the end was saved after the
  // last message.
  send.mockImplementation(() => saved.mockClear());
  book.paid(book.orders[0].orderno);
  expect(send).toHaveBeenCalled();
  expect(saved).not.toHaveBeenCalled();
});
