import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { engineEvents } from '#engine';
import { enterScene } from '#engine/testing';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { ProjectConfig } from '#framework/start/projectConfig';
import { pfbm } from '#framework/ui/pfbm';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { PayCode } from '#platform/payment/payResults';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { zhiFuType } from '#platform/payment/zhiFuType';
import { ImManager } from '#session/im/imModuleIndex';
import { LoginManager } from '#session/login/index';
import { UserData } from '#session/userData';
import { gold, pushDelivery } from '../../../../practice/gateway/goods';
import { pushRefund } from '../../../../practice/gateway/goods/deliveries';
import { isOpen, play, press, textIn, until, useLobby } from '../../lobby.fixture';
import { buy, buyForDiamonds, exchange, isOnItsWay, ON_ITS_WAY, PayMode, TOO_FAST } from './index';
import { noteArrival, noteOrder } from './orders';

const lobby = useLobby();
const heap = { id: 1477, name: '8万金币', parprice: 800 };
const START = { gold: 286_500, diamonds: 388 };

function expectPurse(gold: number, diamonds = 0): void {
  const purse = [START.gold + gold, START.diamonds + diamonds];
  expect([lobby.player.gold, lobby.player.diamonds]).toEqual(purse);
  expect([Number(UserData.sr), UserData.yb]).toEqual(purse);
}

/** The service does all the same what it is asked for. */
function loseNextAnswer(): void {
  const { fetch } = globalThis;
  vi.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    await fetch(...request);
    throw new Error('no route');
  });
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

it('sells nothing to a player to whom no link comes back', async () => {
  const told = vi.fn();
  LoginManager.onNew('RE_CONNECT_UI', told);
  LoginManager.getInstance().connectClose();
  // No goods come to a screen that opens now.
  expect([buy(heap), buy(null), exchange(17)]).toEqual([false, false, false]);
  await play(3000);
  expect([lobby.orders.length, told.mock.calls.length]).toEqual([0, 3]);
});

it('leaves the reward to the screen that has shown it, with a fresh purse, and to no other', async () => {
  const purses: unknown[] = [];
  const own = { ...heap, id: 1479, parprice: 6800, awardShowExt: [{ type: 22, value: 1 }] };
  const arrived = vi.fn(() => !!purses.push(UserData.sr));
  buy(heap, { arrived });
  await until(() => lobby.orders.length);
  await play(500);
  buy(own, { arrived: () => !purses.push(UserData.sr) });
  await play(5000);
  expect([arrived.mock.calls.length, purses]).toEqual([
    1,
    [START.gold + 80_000, START.gold + 814_400].map(String),
  ]);
  expect(lobby.awards).toHaveLength(1);
  expect(lobby.awards[0]).toHaveProperty('zuanshi', 1);
});

it.each<[string, () => unknown, string]>([
  ['a cancelled payment', () => Object.assign(lobby.store, { behaviour: 'cancels' }), '您已取消本次购买～'],
  ['a release build', () => Object.assign(ProjectConfig, { mode: ProjectConfig.MODE.RELEASE }), '返回码201'],
])('%s grants nothing and is told', async (_, prepare, text) => {
  prepare();
  const arrived = vi.fn();
  buy(heap, { arrived });
  await play(3000);
  expectPurse(0);
  expect(textIn('messageBox1')).toContain(text);
  expect([arrived.mock.calls.length, lobby.awards, isOpen('waitingLayer')]).toEqual([0, [], false]);
  expect(buy(heap)).toBe(true);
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
  expect(buyForDiamonds({ ...heap, ext }, 'test', bought)).toBe(!!diamonds);
  await play(3000);
  expect([lobby.player.diamonds - START.diamonds, textIn('messageBox1')]).toEqual([diamonds, text]);
  expect(bought).toHaveBeenCalledTimes(diamonds ? 1 : 0);
});

it('waits for no goods that are not there', async () => {
  expect(buy(undefined)).toBe(false);
  await play();
  expect([textIn('messageBox1'), isOpen('waitingLayer')]).toEqual([TOO_FAST, false]);
});

it('sells goods that he may have paid again only when he wants that', async () => {
  lobby.store.orderServer = 'nowhere:';
  buy(heap);
  await play(3000);
  expect([textIn('messageBox1'), buy(heap)]).toEqual([
    '网络不稳定，如已支付，商品会自动发放，请稍候~',
    false,
  ]);
  await play(60_000);
  buy(heap);
  await press('messageBox2', '取消');
  expect(lobby.orders).toHaveLength(1);
  buy(heap);
  await press('messageBox2', '确定');
  expect(lobby.orders).toHaveLength(2);
});

describe('the next purchase can begin', () => {
  it('a minute after a store has fallen silent', async () => {
    lobby.store.behaviour = 'silent';
    buy(heap);
    await play(59_000);
    expect(buy(heap)).toBe(false);
    await play(2500);
    expectPurse(0);
    expect([isOpen('waitingLayer'), textIn('messageSimpleBox')]).toEqual([
      false,
      '没有收到购买结果，请查看余额后再试',
    ]);
    expect(buy({ id: 1479, parprice: 6800 })).toBe(true);
  });

  it('when the player will not buy the missing diamonds', async () => {
    buy({ id: 1479, parprice: 6800 }, { paymode: PayMode.diamonds });
    await play();
    await press('messageBox2', '取消');
    expect([lobby.orders, buy(heap)]).toEqual([[], true]);
  });
});

it('lets the late end of one purchase open no till for another', async () => {
  lobby.store.behaviour = 'silent';
  buy(heap);
  await play(61_000);
  expect(buy({ id: 1479, parprice: 6800 })).toBe(true);
  await play(1000);
  pushDelivery(lobby.player, [gold(80_000)], [], lobby.orders[0].orderno);
  await play(1000);
  expect(exchange(17)).toBe(false);
});

it('opens no store over the table at which he has sat down meanwhile', async () => {
  const pay = vi.spyOn(lobby.store, 'pay');
  buy(heap);
  enterScene('42038');
  await play(1000);
  expect([pay.mock.calls, lobby.orders.length, isOnItsWay(heap)]).toEqual([[], 1, false]);
});

it('opens no store for an order that is answered when he no longer waits', async () => {
  const pay = vi.spyOn(lobby.store, 'pay');
  const lost = vi.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('no route'));
  buy(heap);
  await play(60_500);
  lost.mockRestore();
  await until(() => lobby.orders.length);
  await play(1000);
  expect([pay.mock.calls, isOnItsWay(heap)]).toEqual([[], false]);
});

it('hears of one end of a payment, and not of another while it orders the next', async () => {
  lobby.store.behaviour = 'silent';
  buy(heap);
  await play(1000);
  sanFangFuManager.getInstance().onPayCB(PayCode.cancelled, '');
  await play(500);
  buy({ id: 1479, parprice: 6800 });
  sanFangFuManager.getInstance().onPayCB(PayCode.failed, '');
  await play(50);
  expect([textIn('messageBox1'), isOpen('waitingLayer')]).toEqual(['您已取消本次购买～', true]);
});

describe('a late word on an earlier payment, which a phone’s store does not name,', () => {
  const dear = { id: 1479, parprice: 6800 };
  const tell = async (code: number) => {
    sanFangFuManager.getInstance().onPayCB(code, '');
    await play(500);
  };
  beforeEach(async () => {
    lobby.store.behaviour = 'silent';
    buy(heap);
    await play(61_000);
    buy(dear);
    await play(1000);
  });

  it('lets nobody pay twice who then pays', async () => {
    await tell(PayCode.cancelled);
    await tell(PayCode.paid);
    expect([isOnItsWay(dear), buy(dear)]).toEqual([true, false]);
  });

  it('sells what he has paid again only when he wants that', async () => {
    await tell(PayCode.paid);
    await tell(PayCode.cancelled);
    buy(dear);
    await play(1000);
    expect([textIn('messageBox2'), lobby.orders.length]).toEqual([
      '您有一笔相同的订单还没有支付结果，是否重新购买？',
      2,
    ]);
  });

  it('holds nothing back that he then cancels', async () => {
    pushDelivery(lobby.player, [gold(80_000)], [], lobby.orders[0].orderno);
    await play(1000);
    await tell(PayCode.paid);
    await tell(PayCode.cancelled);
    expect([textIn('messageBox1'), isOnItsWay(dear), buy(dear)]).toEqual([
      '网络不稳定，如已支付，商品会自动发放，请稍候~',
      false,
      true,
    ]);
  });
});

it('takes a payment that names no order for the one whose goods have come', () => {
  const time = Date.now() - 61_000;
  const orders = ['1476', '1477', '1479'].map(id => ({ goods: id, time, number: id, isPaid: id !== '1477' }));
  for (const order of orders) noteOrder(order);
  noteArrival(orders[1]);
  // The store's late word was taken for that of the latest payment.
  expect(orders.map(({ isPaid }) => isPaid)).toEqual([true, true, false]);
});

it('asks no store for the next player’s money when an order is answered after a logout', async () => {
  const pay = vi.spyOn(lobby.store, 'pay');
  buy(heap);
  await lobby.switchTo('next');
  await play(1000);
  expect([lobby.orders.length, pay.mock.calls.length, isOpen('waitingLayer')]).toEqual([1, 0, false]);
});

it('still knows after a logout and a reload what is paid and on its way', async () => {
  lobby.store.behaviour = 'hasty';
  await lobby.switchTo('payer');
  buy(heap);
  await play(2000);
  await lobby.switchTo('other');
  expect(isOnItsWay(heap)).toBe(false);
  await lobby.switchTo('payer');
  expect(isOnItsWay(heap)).toBe(true);
  await until(() => lobby.awards.length);
  await until(() => !isOnItsWay(heap));
});

it('asks whether he wants it again when a visit has ended at the store', async () => {
  lobby.store.behaviour = 'silent';
  await lobby.switchTo('payer');
  buy(heap);
  await play(1000);
  await lobby.switchTo('payer');
  expect(isOnItsWay(heap)).toBe(false);
  buy(heap);
  await play(100);
  expect(textIn('messageBox2')).toBe('您有一笔相同的订单还没有支付结果，是否重新购买？');
  const orders = lobby.orders.length;
  pushDelivery(lobby.player, [gold(80_000)], [], lobby.orders[0].orderno);
  await play(1000);
  await press('messageBox2', '确定');
  await play(1000);
  expect(lobby.orders).toHaveLength(orders);
});

it('sells again to a web game as soon as the store has told, although no delivery comes', async () => {
  ImManager.getInstance('im').closeIm();
  const result = vi.fn();
  const tip = { id: 2623, parprice: 600 };
  for (const _ of [1, 2]) {
    expect(buy(tip, { webGame: { payType: zhiFuType.zfb, result } })).toBe(true);
    await play(1000);
  }
  expect([lobby.orders.length, result.mock.calls.map(([isPaid]) => isPaid)]).toEqual([2, [true, true]]);
});

it('closes no web game in which he may still be paying', async () => {
  lobby.store.behaviour = 'silent';
  const result = vi.fn();
  buy({ id: 2623, parprice: 600 }, { webGame: { payType: zhiFuType.zfb, result } });
  await play(61_000);
  expect(result.mock.calls).toMatchObject([[false, PayCode.cancelled, '没有收到购买结果，请查看余额后再试']]);
});

it('tells a web game of no failure when he may have paid', async () => {
  lobby.store.behaviour = 'silent';
  const result = vi.fn();
  buy({ id: 2623, parprice: 600 }, { webGame: { payType: zhiFuType.zfb, result } });
  await play(1000);
  sanFangFuManager.getInstance().onPayCB(PayCode.unreachable, '');
  const text = '网络不稳定，如已支付，商品会自动发放，请稍候~';
  expect(result.mock.calls).toEqual([[false, PayCode.unreachable, text]]);
});

it('calls no purchase cancelled whose goods have come while he was in another app', async () => {
  lobby.store.behaviour = 'silent';
  buy(heap);
  await play(1000);
  engineEvents.emit('hide');
  onTestFinished(() => engineEvents.emit('show'));
  pushDelivery(lobby.player, [gold(80_000)], [], lobby.orders[0].orderno);
  await play(1500);
  sanFangFuManager.getInstance().onPayCB(PayCode.cancelled, '');
  await play(100);
  expect(isOpen('messageBox1')).toBe(false);
});

it('keeps quiet about a store that never tells when the goods have come', async () => {
  lobby.store.behaviour = 'forgets';
  buy(heap);
  await play(62_000);
  expect([lobby.awards, textIn('messageBox1')]).toEqual([[{ gold: 80_000 }], undefined]);
});

it('tells of no doubt when the goods are there and only the order’s answer is lost', async () => {
  loseNextAnswer();
  buy(heap, { paymode: PayMode.diamonds });
  await play(4000);
  expectPurse(80_000, -80);
  expect([lobby.awards, textIn('messageBox1'), isOpen('waitingLayer')]).toEqual([
    [{ gold: 80_000 }],
    undefined,
    false,
  ]);
});

it('holds nothing back for a question that the player leaves open', async () => {
  const dear = { id: 1479, parprice: 6800 };
  buy(dear, { paymode: PayMode.diamonds });
  await until(() => isOpen('messageBox2'));
  pfbm.closeView('messageBox2');
  pushDelivery(lobby.player, [gold(1)]);
  await play(3000);
  expect([lobby.orders, lobby.awards, buy(dear)]).toEqual([[], [{ gold: 1 }], true]);
});

it('sells nothing twice that is paid and on its way, and other goods meanwhile', async () => {
  lobby.store.behaviour = 'hasty';
  const arrived = vi.fn(() => buy({ id: 1478, parprice: 3000 }));
  buy(heap, { arrived });
  await play(6000);
  expect([arrived.mock.calls.length, buy(heap)]).toEqual([0, false]);
  await play(100);
  expect([textIn('messageSimpleBox'), isOpen('waitingLayer')]).toEqual([ON_ITS_WAY, false]);
  expect(buy({ id: 1479, parprice: 6800 })).toBe(true);
  await play(6000);
  expect([arrived.mock.calls.length, lobby.orders.length]).toEqual([1, 3]);
});

it('speaks of goods on their way to a double tap, but not when the order service is silent', async () => {
  vi.spyOn(globalThis, 'fetch').mockImplementationOnce(() => new Promise(() => {}));
  expect([buy(heap), buy(heap)]).toEqual([true, false]);
  await play(100);
  expect(textIn('messageSimpleBox')).toBe(ON_ITS_WAY);
  await play(6000);
  expect([isOpen('waitingLayer'), buy(heap)]).toEqual([false, false]);
  await play(100);
  expect(textIn('messageSimpleBox')).toBe('网络不稳定，如已支付，商品会自动发放，请稍候~');
});

it('tells why paid goods do not come, and sells them again', async () => {
  lobby.store.behaviour = 'hasty';
  buy(heap);
  await play(2000);
  pushRefund(lobby.player, '本次优惠已领取', lobby.orders[0].orderno);
  await play(1000);
  expect([textIn('messageBox1'), isOnItsWay(heap), isOpen('waitingLayer')]).toEqual([
    '本次优惠已领取，您支付的款项将原路退回',
    false,
    false,
  ]);
});

it('asks a table’s room for the gold each time that has changed', async () => {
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
  expect([...seen].slice(-2)).toEqual([START.gold + 80_000, START.gold + 79_500]);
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
  const arrived = vi.fn(({ message }) => exchange(22, { count: 9999 }) && message);
  exchange(17, { count: 2, arrived });
  await play(3000);
  expectPurse(-1000);
  expect([arrived.mock.results.map(({ value }) => [value]), textIn('messageBox1'), lobby.awards]).toEqual([
    [['购买成功']],
    '金币不足',
    [],
  ]);
});

it('exchanges once, and hears of it, although the first answer was lost', async () => {
  loseNextAnswer();
  const arrived = vi.fn();
  exchange(17, { arrived });
  await play(3000);
  expectPurse(-500);
  expect([arrived.mock.calls.length, textIn('messageBox1'), lobby.awards]).toEqual([1, undefined, []]);
});
