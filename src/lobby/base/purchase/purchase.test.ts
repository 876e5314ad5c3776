import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { enterScene } from '#engine/testing';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { ProjectConfig } from '#framework/start/projectConfig';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { ImManager } from '#session/im/imModuleIndex';
import { UserData } from '#session/userData';
import { gold, pushDelivery } from '../../../../practice/gateway/goods';
import { isOpen, play, press, textIn, until, useLobby } from '../../lobby.fixture';
import { buy, buyForDiamonds, exchange, PayMode, TOO_FAST } from './index';

const lobby = useLobby();
const heap = { id: 1477, name: '8万金币', parprice: 800 };
const START = { gold: 286_500, diamonds: 388 };

function expectPurse(gold: number, diamonds = 0): void {
  const purse = [START.gold + gold, START.diamonds + diamonds];
  expect([lobby.player.gold, lobby.player.diamonds]).toEqual(purse);
  expect([Number(UserData.sr), UserData.yb]).toEqual(purse);
}

it.each([
  ['money', PayMode.money, 0],
  ['diamonds', PayMode.diamonds, -80],
])('a double tap buys once for %s', async (_, paymode, diamonds) => {
  expect([buy(heap, { paymode }), buy(heap, { paymode }), exchange(17)]).toEqual([true, false, false]);
  await play(3000);
  expectPurse(80_000, diamonds);
  expect([lobby.orders.length, lobby.awards, isOpen('waitingLayer')]).toEqual([1, [{ gold: 80_000 }], false]);
  expect(heap).not.toHaveProperty('paymode');
});

it('keeps the popup from the one order whose screen shows the reward', async () => {
  const again = () => buy({ ...heap, awardShowExt: [{ type: 22, value: 1 }] }, { paymode: PayMode.diamonds });
  buy(heap, { ownReward: true, paymode: PayMode.diamonds, success: again });
  await play(4000);
  expectPurse(160_000, -160);
  expect(lobby.awards).toEqual([{ gold: 80_000, zuanshi: 1 }]);
});

it.each<[string, () => unknown, string]>([
  ['a cancelled payment', () => Object.assign(lobby.store, { behaviour: 'cancels' }), '您已取消本次购买～'],
  ['a lost order server', () => Object.assign(lobby.store, { orderServer: 'nowhere:' }), '返回码203'],
  ['a release build', () => Object.assign(ProjectConfig, { mode: ProjectConfig.MODE.RELEASE }), '返回码201'],
])('%s grants nothing and is told', async (_, prepare, text) => {
  prepare();
  const failure = vi.fn();
  buy(heap, { failure });
  await play(3000);
  expectPurse(0);
  expect(textIn('messageBox1')).toContain(text);
  expect([failure.mock.calls.length, lobby.awards, isOpen('waitingLayer')]).toEqual([1, [], false]);
});

it.each([
  ['at the store', Platform.WEB, {}, -80, undefined],
  ['at the exchange in the mini-game', Platform.WECHAT, { exchange: 2618 }, -60, undefined],
  ['nothing in the mini-game without the exchange', Platform.WECHAT, {}, 0, '无法购买，请联系客服！'],
])('takes diamonds %s', async (_, platform, ext, diamonds, text) => {
  const { PLATFORM } = pcFrame;
  onTestFinished(() => void Object.assign(pcFrame, { PLATFORM }));
  pcFrame.PLATFORM = platform;
  const bought = vi.fn();
  buyForDiamonds({ ...heap, ext }, 'test', bought);
  await play(3000);
  expect([lobby.player.diamonds - START.diamonds, textIn('messageBox1')]).toEqual([diamonds, text]);
  expect(bought).toHaveBeenCalledTimes(diamonds ? 1 : 0);
});

it('waits for no goods that are not there', async () => {
  expect(buy(undefined)).toBe(false);
  await play();
  expect([textIn('messageBox1'), isOpen('waitingLayer')]).toEqual([TOO_FAST, false]);
});

describe('the next purchase can begin', () => {
  it('a minute after a store has fallen silent', async () => {
    lobby.store.behaviour = 'silent';
    buy(heap);
    await play(59_000);
    expect(buy(heap)).toBe(false);
    await play(2500);
    expectPurse(0);
    expect([isOpen('waitingLayer'), buy(heap)]).toEqual([false, true]);
  });

  it('when the player will not buy the missing diamonds', async () => {
    buy({ id: 1479, parprice: 6800 }, { paymode: PayMode.diamonds });
    await play();
    await press('messageBox2', '取消');
    expect([lobby.orders, buy(heap)]).toEqual([[], true]);
  });
});

it('waits for a delivery that comes long after the payment, and sells nothing before', async () => {
  lobby.store.behaviour = 'hasty';
  const [success, delivered] = [vi.fn(), vi.fn(() => buy(heap))];
  buy(heap, { success, delivered });
  await play(6000);
  expect([success.mock.calls.length, delivered.mock.calls.length, buy(heap)]).toEqual([1, 0, false]);
  await play(4000);
  expect(textIn('messageBox1')).toBe(TOO_FAST);
  expectPurse(80_000);
  expect([delivered.mock.calls.length, lobby.orders.length]).toEqual([1, 2]);
});

it('asks a table’s room for the gold when that has changed, not before', async () => {
  // A room is asked twice a second at most, and the clocks of other tests were ahead.
  vi.setSystemTime(Date.now() + 3_600_000);
  const send = connect.send.bind(connect);
  const seen = new Set<number>();
  vi.spyOn(connect, 'send').mockImplementation(message => {
    if (message instanceof GameProtocol.ReqSR) seen.add(lobby.player.gold);
    return send(message);
  });
  enterScene('42061');
  buy(heap);
  await play(3000);
  exchange(17);
  await play(1000);
  expect([...seen]).toEqual([START.gold + 80_000, START.gold + 79_500]);
});

it('refreshes the purse without an IM link, and shows the goods when that is back', async () => {
  const im = ImManager.getInstance('im');
  im.closeIm();
  await until(() => !lobby.player.links.im);
  buy(heap);
  await play(6500);
  expectPurse(80_000);
  expect([lobby.awards, isOpen('waitingLayer')]).toEqual([[], false]);
  im.connectIm();
  await until(() => lobby.awards.length);
});

it('shows each delivery once, and none over another', async () => {
  for (const [order, amount] of [
    ['a', 1],
    ['a', 1],
    ['b', 2],
  ] as const)
    pushDelivery(lobby.player, [gold(amount)], [], order);
  await play(4000);
  expect(lobby.awards).toEqual([{ gold: 1 }]);
  for (let i = 0; i < 2; i++) {
    await press('awardBox', 'btnTake');
    await play(1500);
  }
  expect([lobby.awards, isOpen('awardBox')]).toEqual([[{ gold: 1 }, { gold: 2 }], false]);
});

it('exchanges without a delivery, and tells a refusal', async () => {
  const success = vi.fn(() => exchange(22, { count: 9999 }));
  exchange(17, { count: 2, success });
  await play(3000);
  expectPurse(-1000);
  expect([success.mock.calls, textIn('messageBox1'), lobby.awards]).toEqual([[['购买成功']], '金币不足', []]);
});

it('shows what an exchange has taken and given, although its answer was lost', async () => {
  const { fetch } = globalThis;
  vi.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    await fetch(...request);
    throw new Error('no route');
  });
  exchange(17);
  await play(3000);
  expectPurse(-500);
  expect(textIn('messageBox1')).toBe('没有收到购买结果，请查看余额后再试');
});
