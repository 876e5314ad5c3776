import { describe, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { tellArrival } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { isOpen, play, press, textIn, textsIn, useLobby } from '#lobby/lobby.fixture';
import { UserData } from '#session/userData';
import { newPlayerAwardController } from './newPlayerAwardController';
import NewPlayerAward from './screen/NewPlayerAwardScreen';
import { luckyShare } from './screen/rules';
import xinRenBuZhu from './subsidy/XinRenBuZhuScreen';

const lobby = useLobby({ NewPlayerAward, xinRenBuZhu });
const SCREEN = 'NewPlayerAward';

const tap = (what: string) => press(SCREEN, what);
const passDays = (days: number) => vi.setSystemTime(Date.now() + days * 86_400_000);

async function take(what: string, screen = SCREEN): Promise<void> {
  await press(screen, what);
  await press('awardBox', 'btnTake');
}

async function open(hasMet = true): Promise<void> {
  localStore.setItem(`NewPlayerAward_First_Award_${UserData.numid}`, hasMet ? '1' : '');
  openFeature(SCREEN);
  await play(1000);
}

describe('the meeting gift', () => {
  it('leads an odd number to a table, and leaves nothing over the lobby', async () => {
    const emit = vi.spyOn(UIEmit, 'emit');
    await open(false);
    await tap('领取');
    await press('awardBox', 'ZW_Define_Btn');
    expect(emit).toHaveBeenCalledWith('hallBottom', 'quickStartGame', 42038);
    expect([lobby.awards, isOpen(SCREEN)]).toEqual([[{ gold: 8888, forceNotClose: true }], false]);
  });

  it('leads an even number to the tasks', async () => {
    await open(false);
    vi.spyOn(UserData, 'numId', 'get').mockReturnValue(2 as never);
    await take('领取');
    expect(textsIn(SCREEN)).toContain('福利任务');
  });
});

it('pays a task, and the chest that its fortune opens', async () => {
  const { gold, diamonds } = lobby.player;
  await open();
  await take('claim');
  expect(textsIn(SCREEN)).toContain('已累计福气值 10');
  await take('fortune1');
  expect(lobby.awards).toMatchObject([{ gold: 1000, luck: { nameLabel: '福气x10' } }, { diamond: 2 }]);
  expect([Number(UserData.sr), lobby.player.diamonds]).toEqual([gold + 1000, diamonds + 2]);
  await tap('第2天');
  await tap('locked');
  expect(textIn('messageBox1')).toBe('任务还未解锁，请明日再来~');
});

it('lets him choose three things to wear on their day, and no fourth', async () => {
  passDays(1);
  await open();
  await tap('新人签到');
  await tap('day2');
  for (const name of ['闲情雅致', '经典格纹', 'btnOk', '休闲时光', '好运星']) await tap(name);
  expect(textsIn(SCREEN)).toContain('已选（3/3）');
  await take('btnOk');
  expect(lobby.awards).toEqual([{ 120204: 7, 120205: 7, 120206: 7 }]);
  expect(textsIn(SCREEN)).toEqual(expect.arrayContaining(['已错过', '已领取']));
});

it('stays on its page when the lobby asks for its dot', async () => {
  await open();
  await tap('新人签到');
  newPlayerAwardController.getFirstAwardInfo();
  await play();
  expect(textsIn(SCREEN)).not.toContain('新人见面礼');
});

it('knows on the open list what he has just bought in the shop above it', async () => {
  passDays(2);
  await open();
  const waiting = () => textsIn(SCREEN).filter(text => text === '领取').length;
  expect(waiting()).toBe(1);
  const { player, world } = lobby;
  world.notices.orderDelivered.tell({ player, goodsId: 1, yuan: 6, paidWith: 'money' });
  tellArrival();
  await play();
  expect(waiting()).toBe(2);
});

it('activates the week card, which outlasts the programme', async () => {
  passDays(6);
  await open();
  await tap('福利周卡');
  await tap('仅1元 激活');
  await play(3500);
  await take('paidButton');
  await tap('btnClose');
  passDays(1);
  await open();
  expect(textsIn(SCREEN)).toEqual(expect.arrayContaining(['剩6天', '已结束']));
  expect(textsIn(SCREEN)).not.toContain('福利任务');
  await take('paidButton');
  expect(lobby.awards).toEqual([{ gold: 8000 }, { gold: 8000 }]);
});

it('closes with the service’s words when the programme is over', async () => {
  passDays(7);
  await open();
  expect([isOpen(SCREEN), textIn('messageBox1')]).toEqual([false, '活动已结束']);
});

it('pays each purse of the subsidy once for an opening, the larger one after its activation', async () => {
  const closed = vi.fn();
  lobby.player.gold = 0;
  lobbyAwardController.onReqXinRenBuzhuInfo();
  await play();
  openFeature('xinRenBuZhu').callFun('setGameId', 42038).callFun('setCloseCallBack', closed);
  await play();
  await take('btnClaim', 'xinRenBuZhu');
  expect(textsIn('xinRenBuZhu')).not.toContain('领取');
  await press('xinRenBuZhu', '仅需1元');
  await play(3500);
  await take('btnClaim', 'xinRenBuZhu');
  await press('xinRenBuZhu', 'btnClose');
  expect([Number(UserData.sr), closed.mock.calls.length]).toEqual([14_000, 1]);
  expect(lobby.awards).toEqual([{ gold: 4000 }, { gold: 10_000 }]);
});

it('fills the fortune bar', () => {
  const needs = [10, 30, 60, 100, 150].map(need => ({ need }));
  expect([0, 10, 45, 150, 200].map(luck => +luckyShare(luck, needs).toFixed(2))).toEqual([
    0, 0.17, 0.42, 1, 1,
  ]);
});
