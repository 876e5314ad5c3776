import { beforeEach, expect, it, vi } from 'vitest';
import { Button, callHandler, localStore } from '#engine';
import { purseText } from '#framework/format/amounts';
import { Net } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { tellArrival } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import { buyBoxes } from '../../../../../practice/features/season/treasure/draws';
import { huntOf, huntTodayOf } from '../../../../../practice/features/season/treasure/hunt';
import { dayStart } from '../../../../../practice/gateway/calendar';
import { answerClaim } from '../../../../../practice/gateway/claims';
import { hasDress } from '../../../../../practice/gateway/props';
import TreasureAwardBox from './dialogs/TreasureAwardBoxScreen';
import TreasureBuyDialogView from './dialogs/TreasureBuyDialogScreen';
import TreasureDialogView from './dialogs/TreasureDialogScreen';
import { prize as TreasureTipsDialogView } from './items/TipScreens';
import TreasureView from './screen/TreasureViewScreen';
import TreasureGuideView from './side/TreasureGuideScreen';
import { treasureController } from './treasureController';
import { treasureData } from './treasureData';

const [HUNT, BUY, AWARDS] = ['TreasureView', 'TreasureBuyDialogView', 'TreasureAwardBox'] as const;

const lobby = useLobby({
  TreasureView,
  TreasureAwardBox,
  TreasureBuyDialogView,
  TreasureDialogView,
  TreasureGuideView,
  TreasureTipsDialogView,
});

beforeEach(() => {
  localStore.setItem(`TreasureGuideView_Show_${UserData.numid}`, 'true');
});

async function enter({ free = 3, diamonds = 0 } = {}): Promise<void> {
  huntTodayOf(lobby.player).free = free;
  lobby.player.diamonds = diamonds;
  openFeature(HUNT);
  await play(900);
}

const take = () => press(AWARDS, 'closeArea');

it('draws for free, counts down to midnight, and then draws for free again', async () => {
  await enter({ free: 1 });
  await press(HUNT, '本次免费');
  await take();
  expect(textsIn(HUNT)).toEqual(
    expect.arrayContaining(['抽1次', expect.stringMatching(/^\d\d:\d\d:\d\d后免费$/)]),
  );
  expect(textsIn(HUNT)).toContain(purseText(lobby.player.gold));
  vi.setSystemTime(dayStart(Date.now() / 1000, 1) * 1000 + 1000);
  await until(() => textsIn(HUNT).includes('本次免费'));
});

it('offers at once the award of a task that he has finished from its page by buying something', async () => {
  const awards = () => textsIn(HUNT).filter(text => text === '领取').length;
  await enter();
  await press(HUNT, 'tab1');
  const before = awards();
  lobby.world.notices.orderDelivered.tell({ player: lobby.player, goodsId: 0, yuan: 6, paidWith: 'money' });
  tellArrival();
  await play();
  expect(awards()).toBe(before + 1);
});

it('tells after a reload also of the beads that he has bought', async () => {
  lobby.player.diamonds = 200;
  answerClaim(lobby.player, 'boxes', () => buyBoxes(lobby.player, 10));
  await until(() => lobby.awards.length);
  await play(1000);
  expect(textsIn('awardBox').join()).toMatch(/x2万.*抽奖宝珠x10/);
});

it('stays usable when it is asked for while it is open', async () => {
  await enter();
  await enter();
  expect(textsIn(HUNT)).toContain('本次免费');
});

it('tops up, buys ten boxes and draws them once, also at a second visit', async () => {
  await enter();
  await press(HUNT, 'btnBack');
  await enter({ diamonds: 50 });
  await press(HUNT, '抽10次');
  await press(BUY, '200购买');
  expect(textIn('messageBox2')).toMatch(/^您的钻石不足.*【新春礼盒X10】$/);
  await press('messageBox2', '确定');
  await until(() => isOpen(AWARDS) && textsIn(AWARDS).includes('2万'));
  await take();
  await take();
  await play(3000);
  expect(huntOf(lobby.player)).toMatchObject({ draws: 10, beads: 0 });
  expect(textsIn(HUNT)).toEqual(
    expect.arrayContaining([lobby.player.gold, lobby.player.diamonds].map(purseText)),
  );
  expect([isOpen(BUY), isOpen('waitingLayer'), isOpen('messageBox1')]).toEqual([false, false, false]);
});

it('buys the boxes when the diamonds for them have come', async () => {
  lobby.store.behaviour = 'hasty';
  await enter({ free: 0, diamonds: 0 });
  await press(HUNT, '抽1次');
  await press(BUY, '20购买');
  await press('messageBox2', '确定');
  await play(4000);
  expect([isOpen(BUY), isOpen('messageBox1')]).toEqual([true, false]);
  await until(() => isOpen(AWARDS));
  expect(huntOf(lobby.player)).toMatchObject({ beads: 1 });
});

it('offers two boxes at least', async () => {
  await enter();
  openFeature(BUY);
  for (let tap = 0; tap < 6; tap++) await press(BUY, '-2');
  expect(textsIn(BUY)).toEqual(expect.arrayContaining(['2份', '40购买']));
});

it('draws nothing when the boxes’ popup goes without the player', async () => {
  await enter({ free: 0, diamonds: 20 });
  await press(HUNT, '抽1次');
  await press(BUY, '20购买');
  pfbm.async().ui(AWARDS).close();
  await play();
  expect(huntOf(lobby.player)).toMatchObject({ draws: 0, beads: 1 });
});

it('draws once at a double tap, and shows the prize when it is closed during the animation', async () => {
  await enter();
  const button = ui(HUNT).find('btnDrawOne')!;
  for (const _ of [1, 2]) callHandler(button, button.getComponent(Button)!.on);
  await play(600);
  expect(isOpen(AWARDS)).toBe(false);
  await press(HUNT, 'btnBack');
  expect(huntOf(lobby.player).draws).toBe(1);
  expect(textsIn(AWARDS)).toContain(huntOf(lobby.player).log[0].awards[0].name.split('x')[0]);
});

it('earns tokens by a chest and a task, and trades them for a dress', async () => {
  Object.assign(huntOf(lobby.player), { draws: 10, tokens: 20 });
  await enter();
  await press(HUNT, 'tab2');
  await press(HUNT, 'btnExchange');
  await press('TreasureDialogView', '查看活动任务');
  for (const claim of ['chest10', '领取']) {
    await press(HUNT, claim);
    await take();
  }
  await press(HUNT, 'tab2');
  await press(HUNT, 'btnExchange');
  await press('TreasureDialogView', '确认对换');
  await take();
  expect(hasDress(lobby.player, 120394)).toBe(true);
  expect(textsIn(HUNT)).toEqual(expect.arrayContaining(['已售罄', 'x1000']));
  expect(treasureData.tokenNum).toBe(0);
});

it('shows a tip for as long as a prize is held', async () => {
  await enter();
  const prize = ui(HUNT).find('award')!;
  prize.emit('touch-start');
  await play(200);
  expect(textsIn('TreasureTipsDialogView')).toContain('888万');
  prize.emit('touch-cancel');
  await play(100);
  expect(isOpen('TreasureTipsDialogView')).toBe(false);
});

it.each([
  null,
  { etime: 2e9 },
  {
    etime: 2e9,
    page1: { prize_list: [{ prefix: 2, type: 'new' }] },
    page2: { task_list: [{}] },
    page3: { exchange_list: [{ times: 1 }] },
  },
])('shows no nonsense for the record %j', async data => {
  const answer = (_url: unknown, _fields: unknown, done?: (error: null, reply: unknown) => void) =>
    void setTimeout(() => done?.(null, { code: 0, data }));
  vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation(answer as never);
  vi.mocked(console.error).mockClear();
  await enter();
  for (const tab of ['tab1', 'tab2', 'tab0']) {
    await press(HUNT, tab);
    expect(textsIn(HUNT).join()).not.toMatch(/undefined|NaN/);
  }
  expect(console.error).not.toHaveBeenCalled();
});

it('ends in front of a player, and takes no money any more', async () => {
  await enter({ free: 0 });
  await press(HUNT, '抽1次');
  expect(isOpen(BUY)).toBe(true);
  vi.setSystemTime(treasureData.baseInfo!.etime * 1000 + 1000);
  await until(() => !isOpen(HUNT));
  expect([textIn('messageBox1'), isOpen(BUY)]).toEqual(['活动已结束', false]);
});

it('calls back after a success alone', async () => {
  await enter();
  const [drawn, exchanged] = [vi.fn(), vi.fn()];
  treasureController.reqExchange(7, exchanged);
  await until(() => isOpen('messageBox1'));
  treasureController.reqLottery(1, () => treasureController.reqLog(drawn));
  await until(() => drawn.mock.calls.length);
  expect([drawn.mock.lastCall, exchanged.mock.calls]).toEqual([[treasureData.log], []]);
  expect(treasureData.log).toHaveLength(1);
});

it('keeps nothing of a player who has left, not even a late answer', async () => {
  await enter();
  treasureController.reqBaseInfo();
  enterLoadingScene();
  await play();
  expect(treasureData).toMatchObject({ baseInfo: null, freeNum: 0, openAct: false });
});

it('tells of a refusal without words, but not of a lost question for the log', async () => {
  const { getByAllUrl } = Net.ajax;
  const lost = { code: 1003, describe: '请求超时' };
  vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((url, fields, done) => {
    if (url.endsWith('lotterylog')) done?.('error', lost);
    else getByAllUrl(url, fields, done);
  });
  await enter();
  expect(isOpen('messageBox1')).toBe(false);
  vi.spyOn(Net.ajax, 'post').mockImplementationOnce((_url, _fields, done) => done?.(null, { code: 7 }));
  await press(HUNT, '本次免费');
  await until(() => isOpen('messageBox1'));
});
