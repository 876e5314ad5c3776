/*
 * Shows the web game's screen and plays the part of its page by handing messages to
 * GameH5.onLoadWebView. The payment manager's startH5Pay is replaced by one that notes the order
 * and keeps the callback, so a test decides when and how a payment ends.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { pass, useHeadlessEngine } from '#engine/testing';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { openLobby, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { UserData } from '#session/userData';
import gameH599001 from './GameH599001Screen';
import type { GameH5 } from './gameH5';
import { lobbyGameH5Controller as webGames } from './lobbyGameH5Controller';

useHeadlessEngine();
const manager = sanFangFuManager.getInstance();
type Answer = (ok: boolean, code: number, text: string) => void;
let orders: unknown[];
let answer: Answer;

beforeEach(async () => {
  muteConsole('log', 'warn');
  for (const method of ['stopMusic', 'playMusic'] as const) vi.spyOn(sound, method).mockReturnValue();
  orders = [];
  vi.spyOn(manager, 'startH5Pay').mockImplementation((payType, product, cb, order) => {
    orders.push({ payType, ...product, order });
    // Holds the callback of the latest payment; an earlier one is overwritten.
    answer = cb as Answer;
  });
  openLobby({ gameH599001 });
  webGames.showGameH5Layer(99001);
  await pass(50);
});
afterEach(() => {
  pfbm.releaseAll();
  vi.restoreAllMocks();
});

const game = () => ui('gameH599001').getComponent('gameH599001') as GameH5;
const asked = { type: 'pay', money: 6, account_id: 'a', sid: 's', role_id: 'r', product_id: 'p', sign: 'x' };
const say = (text: string) => game().onLoadWebView('message', text);
/**
 * Fields given here replace those of the usual request. One set to undefined vanishes from the
 * JSON.
 */
const pay = (fields: object = {}) =>
  say(`mobileapp:${encodeURIComponent(JSON.stringify({ ...asked, ...fields }))}`);

it('logs the player in by the address of the page', () => {
  Object.assign(UserData, { numId: 77, ssid: '00010203-0405' });
  expect(webGames.getGameH5Url(99001)).toMatch(
    /\/games\/99001\?type=3&numid=77&ssid=%7B00010203-0405%7D&clienttype=0$/,
  );
  // Not a web game, so it gets no address.
  expect(webGames.getGameH5Url(42038)).toBe('');
});

it("brings the lobby's music back when the back key closes it", async () => {
  pfbm.async().hideTopPfb();
  await pass(50);
  expect(ui('gameH599001').active).toBe(false);
  expect(sound.playMusic).toHaveBeenCalledOnce();
});

it('orders what the page asks for, and stays open unless the payment fails', async () => {
  pay();
  // The type selects the request and isn't passed on with the order. The price goes from 6 yuan to
  // 600 fen.
  const { type: _, ...order } = asked;
  expect(orders).toEqual([
    { payType: 2, id: 2623, name: '新Varnak_6元商品', parprice: 600, paymode: 1, desc: '', ext: {}, order },
  ]);
  // Code 202 counts as cancelled and leaves the game open, while 201 is a real failure. That row
  // comes last because it closes the screen.
  for (const [ok, code, isOpen] of [
    [true, 200, true],
    [false, 202, true],
    [false, 201, false],
  ] as const) {
    // Each outcome needs a payment of its own, since startPay passes on no second answer for the
    // same one.
    pay();
    answer(ok, code, '支付失败！');
    await pass(50);
    expect(ui('gameH599001').active).toBe(isOpen);
  }
  expect(textIn('messageBox1')).toBe('支付失败！');
});

it('hears of a payment that was not begun because another runs', () => {
  // The first payment is reported as begun and never answered, so it still runs when the second is
  // asked for. The second is refused and hears so at once.
  vi.mocked(manager.startH5Pay).mockImplementation((...[, , , , steps]) => void steps?.starts?.());
  const answers = [vi.fn(), vi.fn()];
  for (const answer of answers) webGames.startPay({ id: 2623, parprice: 600 }, 2, answer, {});
  expect(answers.map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

// The last rows test the limits of the price: 0.001 yuan rounds to 0 fen, a missing price gives
// NaN, and "1e999" becomes Infinity.
it.each([
  ['another scheme', () => say(`https://x/?mobileapp:${encodeURIComponent(JSON.stringify(asked))}`)],
  ['no JSON', () => say('mobileapp:%7B')],
  ['nothing', () => say('mobileapp:')],
  ['another request', () => pay({ type: 'share' })],
  ['no price', () => pay({ money: undefined })],
  ['a price below one fen', () => pay({ money: 0.001 })],
  ['a negative price', () => pay({ money: -6 })],
  ['no number', () => pay({ money: '1e999' })],
])('pays for nothing when the page sends %s', (_, send) => {
  send();
  expect(orders).toEqual([]);
});
