import { afterEach, describe, expect, it, vi } from 'vitest';
import { Button, localStore, Sprite } from '#engine';
import { Net } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { HallData } from '#lobby/base/data/hallData';
import { ON_ITS_WAY } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { UserData } from '#session/userData';
import { hasDress, VOICE_PACK } from '../../../../../practice/gateway/props';
import { isOpen, play, press, tap, textIn, textsIn, ui, until, useLobby } from '../../../lobby.fixture';
import chatXNLayer from './chatPack/ChatXNLayerScreen';
import daySaleCharge from './daily/DaySaleChargeScreen';
import firstChargeLayer from './firstCharge/FirstChargeLayerScreen';
import mysteriousGiftLayer from './mystery/MysteriousGiftLayerScreen';
import { mysteriousGiftController } from './mystery/mysteriousGiftController';
import liabilityFreeGift from './noLoss/LiabilityFreeGiftScreen';
import enterRoomGiftPack from './roomGift/EnterRoomGiftPackScreen';

const screens = {
  chatXNLayer,
  daySaleCharge,
  enterRoomGiftPack,
  firstChargeLayer,
  liabilityFreeGift,
  mysteriousGiftLayer,
};
const lobby = useLobby(screens);
const GOLD = 286_500;
const HOUR = 3_600_000;

afterEach(() => localStore.clear());

async function open(screen: keyof typeof screens): Promise<void> {
  openFeature(screen);
  await play();
}

async function takeReward(): Promise<void> {
  await press('awardBox', 'btnTake');
  await play(1500);
}

it('sells the first pack once, and tells its opener how it went', async () => {
  const [closed, bought] = [vi.fn(), vi.fn()];
  for (const choice of ['btnClose', '立即领取']) {
    await open('firstChargeLayer');
    UIEmit.emit('firstChargeLayer', 'callbackClose', closed, true, bought);
    await press('firstChargeLayer', choice);
  }
  await takeReward();
  expect([closed.mock.calls, bought.mock.calls, isOpen('firstChargeLayer')]).toEqual([[[true]], [[]], false]);
  expect([lobby.awards, HallData.getUserIsFisrtCharge()]).toEqual([[{ gold: 180_000, 120267: 5 }], false]);

  await open('firstChargeLayer');
  await press('firstChargeLayer', '立即领取');
  expect([textIn('messageBox1'), lobby.orders.length]).toEqual(['首次充值只可完成一次哦~', 1]);
});

it('goes on when the goods are there, however late, and takes the money once', async () => {
  lobby.store.behaviour = 'hasty';
  const bought = vi.fn(() => Number(UserData.sr));
  await open('firstChargeLayer');
  UIEmit.emit('firstChargeLayer', 'callbackClose', undefined, false, bought);
  await press('firstChargeLayer', '立即领取');
  await play(6000);
  expect(ui('firstChargeLayer').find('btnBuy')!.getComponent(Sprite)?.grey).toBe(true);
  await press('firstChargeLayer', '立即领取');
  expect([textIn('messageSimpleBox'), lobby.orders.length, bought.mock.calls]).toEqual([ON_ITS_WAY, 1, []]);
  await until(() => !isOpen('firstChargeLayer'));
  expect(bought.mock.results).toMatchObject([{ value: GOLD + 180_000 }]);
});

it('counts as bought when he closes it before the goods are there', async () => {
  lobby.store.behaviour = 'hasty';
  const [closed, bought] = [vi.fn(), vi.fn()];
  await open('firstChargeLayer');
  UIEmit.emit('firstChargeLayer', 'callbackClose', closed, true, bought);
  await press('firstChargeLayer', '立即领取');
  await play(5500);
  await press('firstChargeLayer', 'btnClose');
  expect([closed.mock.calls, bought.mock.calls]).toEqual([[], [[]]]);
});

it('takes the back key as a refusal', async () => {
  const closed = vi.fn();
  await open('firstChargeLayer');
  UIEmit.emit('firstChargeLayer', 'callbackClose', closed, true);
  pfbm.async().hideTopPfb();
  await play();
  expect([closed.mock.calls, isOpen('firstChargeLayer')]).toEqual([[[true]], false]);
});

it.each([
  [120, 0],
  [119, 119],
])('a player with %i diamonds has %i after buying the chat pack', async (before, after) => {
  lobby.player.diamonds = before;
  await lobby.sync();
  await open('chatXNLayer');
  await press('chatXNLayer', '120');
  await until(() => !isOpen('chatXNLayer'));
  expect([lobby.player.diamonds, hasDress(lobby.player, VOICE_PACK)]).toEqual([after, true]);
});

describe('the mystery gift', () => {
  it('is bought, waited for, and offered again', async () => {
    await open('mysteriousGiftLayer');
    expect(textsIn('mysteriousGiftLayer')).toEqual(
      expect.arrayContaining(['x120000', '100%', '6元', '12元']),
    );
    await press('mysteriousGiftLayer', '领5折优惠');
    await takeReward();
    expect(ui('mysteriousGiftLayer').find('btnBuyFinish')!.getComponent(Sprite)?.grey).toBe(true);
    await press('mysteriousGiftLayer', '已购买');
    expect(textIn('messageSimpleBox')).toMatch(/^距离领取下次优惠还有：03:59:5\d$/);
    expect(Number(UserData.sr)).toBe(GOLD + 120_000);

    vi.setSystemTime(Date.now() + 4 * HOUR);
    await until(() => textsIn('mysteriousGiftLayer').includes('领5折优惠'));
  });

  it.each([
    [1, /^距离领取下次优惠还有/, false],
    [3, /^本期优惠活动已结束，请下次再来$/, true],
  ])('goes when the next one, in %i hours, would come after its end', async (hours, toast, isGone) => {
    const now = Math.floor(Date.now() / 1000);
    const times = { stime: now - 60, etime: now + 7200, seconds: 7200 };
    const data = { ...times, state: 1, lastbuytime: now, cooldowntime: hours * 3600, price: 6, unit: 10_000 };
    vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation(
      (_address, _fields, answer) => void answer?.(null, { code: 0, data }, {}),
    );
    const emit = vi.spyOn(UIEmit, 'emit');
    await open('mysteriousGiftLayer');
    await press('mysteriousGiftLayer', '已购买');
    expect(textIn('messageSimpleBox')).toMatch(toast);
    expect(emit.mock.calls.some(([, method]) => String(method) === 'hideMysteriousGiftBtn')).toBe(isGone);
  });

  it('is asked for once a day, and keeps counting', async () => {
    const ends: number[] = [];
    const asked = vi.spyOn(Net.ajax, 'getByAllUrl');
    const noon = new Date().setHours(12);
    for (const hours of [0, 1, 24]) {
      vi.setSystemTime(noon + hours * HOUR);
      mysteriousGiftController.getActInfo(({ seconds }) => ends.push(seconds));
      await play(200);
    }
    expect(asked).toHaveBeenCalledTimes(2);
    expect(Object.keys(asked.mock.lastCall![1]!)).toEqual(['areaid', 'numid', 'ssid', 'v']);
    expect(ends[1]).toBe(ends[0]);
  });

  it('asks a service whose wait never ends every five seconds at most', async () => {
    const data = {
      state: 1,
      lastbuytime: 1,
      cooldowntime: 1,
      seconds: 9000,
      rate: 1.1,
      price: 6,
      unit: 10_000,
    };
    const asked = vi.spyOn(Net.ajax, 'getByAllUrl');
    asked.mockImplementation(
      (_address, _fields, answer) => void answer?.(null, { code: 0, data: { ...data } }, {}),
    );
    await open('mysteriousGiftLayer');
    await play(7000);
    expect(asked).toHaveBeenCalledTimes(3);
    expect(textsIn('mysteriousGiftLayer')).toEqual(expect.arrayContaining(['10%', 'x66000']));
  });
});

it('the daily special gives all six prizes in a week, one draw of them free', async () => {
  const start = Date.now();
  for (let day = 0; day < 7; day++) {
    vi.setSystemTime(start + day * 24 * HOUR);
    await open('daySaleCharge');
    const isFree = !textsIn('daySaleCharge').includes('抽一次');
    await press('daySaleCharge', isFree ? 'freeGetBtn' : 'payGetBtn');
    await play(3500);
    for (const [box, button] of [
      ['awardBox', 'btnTake'],
      ['messageBox1', '确定'],
    ])
      await tap(box, button);
    if (day === 6) expect(textsIn('daySaleCharge').filter(text => text === '已领取')).toHaveLength(6);
    await press('daySaleCharge', 'btnClose');
  }
  const draws = lobby.awards.length;
  expect(lobby.orders).toHaveLength(draws - 1);
  expect(lobby.awards).toContainEqual({ gold: 60_000, 10000001: 1 });
  expect(Number(UserData.sr)).toBe(GOLD + draws * 60_000 + 126_000);
});

it('the daily special is no longer for sale when the one that he paid in his last visit arrives', async () => {
  lobby.store.behaviour = 'hasty';
  const isForSale = () => ui('daySaleCharge').find('payGetBtn')!.getComponent(Button)!.interactable;
  await lobby.switchTo('buyer');
  await open('daySaleCharge');
  await press('daySaleCharge', 'payGetBtn');
  await lobby.switchTo('buyer');
  await open('daySaleCharge');
  expect([lobby.awards.length, isForSale()]).toEqual([0, true]);
  await play(10_000);
  expect([lobby.awards.length, isForSale()]).toEqual([1, false]);
});

describe('the gift of a room too dear', () => {
  async function openGift(closed = () => {}): Promise<void> {
    openFeature('enterRoomGiftPack').callFun('setData', { roomLv: 2 }).callFun('setCloseCallBack', closed);
    await play();
  }

  it('is exchanged once a day; then the shop’s own gold is offered', async () => {
    const closed = vi.fn();
    await openGift(closed);
    expect(textsIn('enterRoomGiftPack')).toEqual(expect.arrayContaining(['80000金币', '加赠20%', '80']));
    await press('enterRoomGiftPack', '购买');
    expect([textIn('messageBox1'), Number(UserData.sr), UserData.yb]).toEqual([
      '购买成功',
      GOLD + 96_000,
      308,
    ]);
    await press('messageBox1', '确定');

    await openGift(closed);
    expect(textsIn('enterRoomGiftPack').join()).not.toMatch(/加赠|限购/);
    await press('enterRoomGiftPack', 'btnClose');
    expect(closed).toHaveBeenCalledOnce();
  });

  it('is paid with money by a player without the diamonds', async () => {
    lobby.player.diamonds = 79;
    await lobby.sync();
    await openGift();
    await press('enterRoomGiftPack', '购买');
    expect(textsIn('messageBoxTip')).toContain('当前钻石不足，是否花8元购买80钻石，购买成功后自动兑换礼包');
    await press('messageBoxTip', '确定');
    await takeReward();
    expect([lobby.awards, lobby.player.diamonds, isOpen('enterRoomGiftPack')]).toEqual([
      [{ gold: 96_000 }],
      79,
      false,
    ]);
  });
});

it('the no-loss gift is sold only while it is offered', async () => {
  const bought = vi.fn();
  const tapIt = async () => {
    openFeature('liabilityFreeGift').callFun('setType', 2).callFun('setCallBack', bought);
    await play();
    await press('liabilityFreeGift', 'btnBuy');
  };
  await tapIt();
  expect(textIn('messageBox1')).toBe('您已超时，下次早点来哦~');
  await press('messageBox1', '确定');
  await press('liabilityFreeGift', 'btnClose');

  lobby.world.options.noLossGift = true;
  lobby.store.behaviour = 'cancels';
  await tapIt();
  expect(textsIn('liabilityFreeGift')).toEqual(expect.arrayContaining(['400%', '共60000', '45000金币']));
  await until(() => textIn('messageBox1') === '支付失败，请重新支付，如有问题可联系客服');
  await press('messageBox1', '确定');
  // Its time ends before the goods are there.
  lobby.store.behaviour = 'hasty';
  vi.setSystemTime(Date.now() + 594_000);
  await press('liabilityFreeGift', '6元 领取');
  await until(() => !isOpen('liabilityFreeGift'));
  expect([lobby.player.gold, bought.mock.calls.length]).toEqual([GOLD + 60_000, 1]);
});

it('the no-loss gift names the diamonds that it takes', async () => {
  Object.assign(lobby.world.options, { noLossGift: true, offersForDiamonds: true });
  await lobby.sync();
  openFeature('liabilityFreeGift').callFun('setType', 2);
  await press('liabilityFreeGift', '60 领取');
  await until(() => lobby.awards.length);
  expect(UserData.yb).toBe(388 - 60);
});
