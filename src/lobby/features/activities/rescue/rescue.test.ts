import { afterEach, describe, expect, it, vi } from 'vitest';
import { BaoTiLeiXingID, GameConfig } from '#framework/config/index';
import { DAY } from '#framework/format/times';
import { Net } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import firstChargeLayer from '../../shop/offers/firstCharge/FirstChargeLayerScreen';
import StoreLayer from '../../shop/store/shell/StoreLayerScreen';
import StoreSimpleLayer from '../../shop/store/small/StoreSimpleLayerScreen';
import bankruptBtn from './BankruptBtnScreen';
import { bankruptController as chain } from './bankruptController';
import { readGift } from './bankruptControllerEx';
import dibaoLayer from './DibaoLayerScreen';
import { forRoom, fromShop } from './GiftScreens';
import { rescueOffer } from './rescueOffer';

const lobby = useLobby({
  bankruptLayerEx: forRoom,
  bankruptcyLayout: fromShop,
  StoreLayer,
  StoreSimpleLayer,
  bankruptBtn,
  dibaoLayer,
  firstChargeLayer,
});
afterEach(() => chain.clearDataAll());

function be(age: number, reliefs: number, n7TotalCnt = 0): void {
  vi.spyOn(HallData, 'getUserRegisterTime').mockImplementation(() => Math.ceil(Date.now() / 1000) - age);
  vi.spyOn(HallData, 'get7DayCharge').mockReturnValue({ ...HallData.get7DayCharge(), n7TotalCnt });
  HallData.setBrokenApplyCount(reliefs);
}

const tableWith = (sr: number) => ({ getSelf: () => ({ sr }), getGameId: () => 42038 });

function runChain(vrRoomLv: number) {
  const told = { end: vi.fn(), relief: vi.fn(), refresh: vi.fn() };
  chain.setFuncDiBao(told.relief);
  chain.setFuncUpdateSR(told.refresh);
  chain.popRechargeLayers(() => {}, told.end, tableWith(5), { minscore: 600, vrRoomLv }, UIEmit);
  return told;
}

describe('the chain', () => {
  it('begins with what suits age, room and purchases', () => {
    const cases = [
      [0, 3 * DAY, 1, 0, 'relief'],
      [0, 3 * DAY, 0, 0, 'firstCharge'],
      [0, 3 * DAY + 1, 1, 0, 'firstCharge'],
      [0, 7 * DAY, 1, 0, 'firstCharge'],
      [0, 7 * DAY + 1, 1, 0, 'gift'],
      [0, 60 * DAY, 1, 1, 'firstCharge'],
      [3, 60 * DAY, 1, 0, 'firstCharge'],
      [4, 0, 1, 0, 'gift'],
    ] as const;
    for (const [level, age, reliefs, charges, first] of cases) {
      be(age, reliefs, charges);
      expect([level, age, rescueOffer(level, true)]).toEqual([level, age, first]);
    }
  });

  it('sees a need below the minimum only, and counts the lobby’s gold for an empty seat', () => {
    const room = { minscore: 600, vrRoomLv: 2 };
    expect([600, 599, 0].map(sr => chain.isBankrupt(tableWith(sr), room))).toEqual([false, true, false]);
    expect(chain.isBankrupt(tableWith(1), { vrRoomLv: 2 })).toBe(false);
  });

  it('goes from a declined gift to the relief, and keeps the offer for a quarter of an hour', async () => {
    const asked = vi.spyOn(lobbyAwardController, 'onReqBankruptGiftEx');
    be(60 * DAY, 1);
    const { relief, end } = runChain(0);
    await press('bankruptLayerEx', 'btnClose');
    expect([relief.mock.calls.length, end.mock.calls.length]).toEqual([1, 0]);

    const high = runChain(4);
    await press('bankruptLayerEx', 'btnClose');
    expect([high.relief, high.end, asked].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 1]);

    vi.setSystemTime(Date.now() + 900_000);
    runChain(4);
    expect(asked).toHaveBeenCalledTimes(2);
  });

  it('goes on behind the shop that stands in for a refused gift, if he is still short then', async () => {
    be(60 * DAY, 1);
    vi.spyOn(lobbyAwardController, 'onReqBankruptGiftEx').mockImplementation((...request) =>
      request[3]?.({ flag: 1 }),
    );
    const { relief, refresh } = runChain(0);
    await press('StoreSimpleLayer', 'btnClose');
    expect(refresh).toHaveBeenCalledOnce();
    const [goOn] = refresh.mock.lastCall!;
    goOn();
    expect(relief).toHaveBeenCalledOnce();
  });

  it('ends with a young player’s declined first charge', async () => {
    be(DAY, 0);
    vi.spyOn(HallData, 'getUserIsFisrtCharge').mockReturnValue(true);
    const { relief, end } = runChain(0);
    await press('firstChargeLayer', 'btnClose');
    expect([relief.mock.calls, end.mock.calls]).toEqual([[], []]);
  });
});

describe('the gift', () => {
  it.each([
    ['bankruptcyLayout', BaoTiLeiXingID.DVSK, 6],
    ['bankruptLayerEx', BaoTiLeiXingID.TROV, 68],
  ])('is bought once on "%s", which ends the chain', async (screen, baotileixing, yuan) => {
    vi.spyOn(GameConfig, 'baotileixing', 'get').mockReturnValue(baotileixing);
    const before = lobby.player.gold;
    const { refresh, end } = runChain(4);
    await press(screen, `${yuan}元抢购`);
    expect(textsIn(screen)).toEqual(expect.arrayContaining(['200%', `+${yuan * 30_000}`]));
    await press(screen, `${yuan}元抢购`);
    expect(textIn('messageBox1')).toBeUndefined();
    await play(2500);
    expect([isOpen(screen), refresh.mock.calls.length, end.mock.calls.length]).toEqual([false, 1, 0]);
    expect(textIn('messageSimpleBox')).toBe('祝您东山再起，一把翻盘。');
    expect([lobby.player.gold, Number(UserData.sr)]).toEqual(Array(2).fill(before + yuan * 30_000));
  });

  it('is there before the chain goes on, however late', async () => {
    vi.spyOn(GameConfig, 'baotileixing', 'get').mockReturnValue(BaoTiLeiXingID.TROV);
    lobby.store.behaviour = 'hasty';
    const { refresh } = runChain(4);
    await press('bankruptLayerEx', '68元抢购');
    await play(6000);
    expect([lobby.orders.length, refresh.mock.calls.length]).toEqual([1, 0]);
    await until(() => !isOpen('bankruptLayerEx'));
    expect(refresh).toHaveBeenCalledOnce();
  });

  it('goes to the store under its own id there', () => {
    const goods = { id: 1560, parprice: 6800, extID: 'gift.68', specified_channel: 7 };
    expect(readGift({ goods }).goods).toMatchObject(goods);
  });

  it('closes without a word when the room has none', async () => {
    const closed = vi.fn();
    const asked = vi.spyOn(Net.ajax, 'getByAllUrl');
    openFeature('bankruptLayerEx')
      .callFun('callbackClose', closed, true)
      .callFun('onUpdateData', { gameid: 42038, roomlv: 9, mincarry: 0 });
    await play();
    const fields = ['areaid', 'ssid', 'numid', 'gameid', 'roomlv', 'mincarry'];
    expect(Object.keys(asked.mock.lastCall![1]!)).toEqual(fields);
    expect([isOpen('bankruptLayerEx'), closed.mock.calls]).toEqual([false, []]);
  });

  it('comes back by the table’s button', async () => {
    const pressed = vi.fn();
    pfbm.async().ui('bankruptBtn').show();
    await play(100);
    expect(textsIn('bankruptBtn')).toEqual([]);
    UIEmit.emit('bankruptBtn', 'showBankruptBtn', true);
    UIEmit.emit('bankruptBtn', 'setBtnCallBack', pressed);
    await press('bankruptBtn', 'button');
    expect(pressed).toHaveBeenCalledOnce();
  });
});

it('tells of the relief, with the buttons that the caller wants', async () => {
  const closed = vi.fn();
  lobby.player.gold = 0;
  lobbyAwardController.onReqBankruptcy(undefined, ({ info }) =>
    openFeature('dibaoLayer').callFun('updateDiBaoInfo', info, null, closed, { showVip: true }),
  );
  await until(() => isOpen('dibaoLayer'));
  await play();
  expect(textsIn('dibaoLayer')).toEqual(expect.arrayContaining(['7000金币', '升级会员']));
  expect(textsIn('dibaoLayer')).not.toContain('开始游戏');
  await press('dibaoLayer', 'btnClose');
  expect([isOpen('dibaoLayer'), closed.mock.calls.length]).toEqual([false, 1]);
});
