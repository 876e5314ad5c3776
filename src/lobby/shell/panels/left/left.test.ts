import { describe, expect, it, vi } from 'vitest';
import { Label, localStore } from '#engine';
import { pass, useHeadlessEngine } from '#engine/testing';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { HallData } from '#lobby/base/data/hallData';
import { tellArrival } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { COMEBACK_SCRIPT, Stage, VALID } from '#lobby/features/activities/comeback/wire';
import { luckyBoxController } from '#lobby/features/activities/index';
import { answers, asked, isSeen, node, show, usePanels } from '../panels.fixture';
import type { LeftPanelView } from './leftPanelView';

useHeadlessEngine();
usePanels();

const now = () => Math.floor(Date.now() / 1000);
const textOf = (name: string) => node(name).getComponentInChildren(Label)?.text;
const openLeft = () => show<LeftPanelView>('left');
const hourAward = (...slots: object[]) => `respSkHourLoginInfo|${JSON.stringify(slots)}`;
const cards = (month: object, week: object) => ({ monthCard: month, weekCard: week });
const welfare = { code: 0, data: { countdown: 5000, isGet: 0, redDot: 0 } };

it('shows only what the servers offer', async () => {
  answers.web = { 'y22/q2/fb/red': [{ red: 0 }, { red: 1 }], '202303/skluckybox/show': null };
  answers.scripts = {
    7821: 'respIsBuy_7821|{"flag":0}',
    7835: 'respSkIsHaveTask|{"flag":0,"info":0}',
  };
  await openLeft();
  lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, 7821);
  const names = ['huiKuiActRedNode', 'luckyBoxRed', 'mysteriousGiftNode', 'attractTaskBtn', 'treasureBtn'];
  expect(names.map(isSeen)).toEqual([true, true, false, false, false]);
});

it('keeps a time nearer to its own sign than to the one below it', async () => {
  const panel = await openLeft();
  const shown = ['newPlayerAwardNode', 'hourLoginAwardNode', 'monthCard', 'luckyBoxBtn', 'treasureBtn'];
  const { children } = node('leftIconLayout');
  for (const entry of children) entry.active = shown.includes(entry.name);
  const steps = async () => {
    await pass(50);
    const [first, , second, , third] = children.filter(entry => entry.active).map(({ y }) => y);
    return [first - second, second - third];
  };
  expect(await steps()).toEqual([126, 126]);
  panel.onListens('getFirstAwardInfo', welfare);
  expect(await steps()).toEqual([140, 126]);
});

it('has the dot of the lucky box once a day, also when it is asked for again', async () => {
  answers.web = { '202303/skluckybox/show': null };
  await openLeft();
  luckyBoxController.getActivePageShow();
  expect(isSeen('luckyBoxRed')).toBe(true);
  node('hallLeftPanel').destroy();
  await pass(50);
  await openLeft();
  expect([isSeen('luckyBoxBtn'), isSeen('luckyBoxRed')]).toEqual([true, false]);
});

it('opens no box by itself that he has bought', async () => {
  answers.web = { '202303/skluckybox/show': null };
  const panel = await openLeft();
  const offered = ['luckyBoxLayer', false];
  expect(asked.popups).toContainEqual(offered);
  panel.onListens('hideLuckyBoxBtn');
  expect(asked.popups).not.toContainEqual(offered);
});

it("has the dot of a homecomer's task that he has paid for while its notice was lost", async () => {
  await openLeft();
  lobbyAwardController.HandleMsg('respSkNatureBack_getInfo', { flag: Stage.tasks });
  expect(isSeen('natureBackRed')).toBe(false);
  const tasks = { flag: VALID, leftTime: 9000, info: { redcnt: 1 } };
  answers.scripts[COMEBACK_SCRIPT] = `respSkNatureBack_getTaskInfo|${JSON.stringify(tasks)}`;
  tellArrival();
  expect(isSeen('natureBackRed')).toBe(true);
});

describe('gold at certain hours', () => {
  const ask = () => lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, 7815);

  it('is counted down to its end', async () => {
    await openLeft();
    answers.scripts[7815] = hourAward({ state: 0, endtime: now() + 3700 });
    ask();
    expect(textOf('timeBg')).toBe('01:01');
    answers.scripts[7815] = hourAward({ state: 0, endtime: now() + 59 });
    ask();
    expect(textOf('timeBg')).toBe('00:59');
    await pass(60_000);
    expect(isSeen('hourLoginAwardNode')).toBe(false);
    ask();
    expect(isSeen('hourLoginAwardNode')).toBe(false);
  });

  it('is asked for again when the next time begins; later ones do not count', async () => {
    await openLeft();
    answers.scripts[7815] = hourAward({ state: 1 }, { state: -1, starttime: now() + 60 }, { state: 0 });
    ask();
    expect(isSeen('hourLoginAwardNode')).toBe(false);
    asked.scripts = [];
    await pass(60_500);
    expect(asked.scripts).toEqual([]);
    await pass(1500);
    expect(asked.scripts).toEqual([7815]);
  });

  it('comes also when the clock of the servers is behind', async () => {
    await openLeft();
    answers.scripts[7815] = hourAward({ state: -1, starttime: now() + 60 });
    ask();
    await pass(63_000);
    expect(isSeen('hourLoginAwardNode')).toBe(false);
    answers.scripts[7815] = hourAward({ state: 0, endtime: now() + 3600 });
    await pass(6000);
    expect(isSeen('hourLoginAwardNode')).toBe(true);
  });

  it('is asked for ever more seldom while that clock is far behind', async () => {
    await openLeft();
    answers.scripts[7815] = hourAward({ state: -1, starttime: now() });
    ask();
    asked.scripts = [];
    await pass(600_000);
    expect(asked.scripts.length).toBeLessThan(10);
  });

  it('is asked for as well when the next time began while the phone slept', async () => {
    await openLeft();
    answers.scripts[7815] = hourAward({ state: -1, starttime: now() + 3600 });
    ask();
    asked.scripts = [];
    vi.setSystemTime(Date.now() + 3_601_000);
    await pass(1500);
    expect(asked.scripts).toEqual([7815]);
  });
});

describe('the play pass', () => {
  const offer = (countdown: number) =>
    `respPlayAwardPower|"flag":0,"info":{"countdown":${countdown},"cnt":3}`;

  it('goes when its time is over', async () => {
    answers.scripts[7812] = offer(3);
    await openLeft();
    expect([isSeen('playAwardLayout'), HallData.getPlayAwardData().cnt]).toEqual([true, 3]);
    await pass(4000);
    expect(isSeen('playAwardLayout')).toBe(false);
  });

  it('stays when an answer without a time comes into a countdown', async () => {
    answers.scripts[7812] = offer(3);
    const panel = await openLeft();
    answers.scripts[7812] = offer(0);
    panel.onListens('onReqPlayAwardGiftPower');
    await pass(5000);
    expect([isSeen('playAwardLayout'), isSeen('playAwardBG')]).toEqual([true, false]);
  });
});

it.each([
  ['offers both cards', cards({ isBuy: 0, redDot: 0 }, { isBuy: 0, redDot: 0 }), true],
  ['tells of a reward', cards({ isBuy: 0, redDot: 0 }, { isBuy: 1, redDot: 1 }), true],
  ['is silent', cards({ isBuy: 1, redDot: 0 }, { isBuy: 1, redDot: 0 }), false],
  ['takes a missing dot for one', cards({ isBuy: 1 }, { isBuy: 1, redDot: 0 }), true],
])('the card entry %s', async (_, page, hasDot) => {
  answers.web['api/721'] = page;
  await openLeft();
  expect(isSeen('redMonthCardNode')).toBe(hasDot);
});

describe('the popup for new players', () => {
  const popups = () => asked.popups.filter(([name]) => name === 'NewPlayerAward').map(([, force]) => force);

  it.each([
    ['leftOfCollection', [true, true]],
    ['left', [true, true, false]],
  ] as const)('of "%s" must open the first time, and once a day after a game', async (name, forces) => {
    localStore.clear();
    const panel = await show<LeftPanelView>(name);
    panel.onListens('getFirstAwardInfo', welfare);
    sceneMemory.preSceneName = '42038';
    panel.onListens('getFirstAwardInfo', welfare);
    panel.onListens('getFirstAwardInfo', welfare);
    expect(popups()).toEqual(forces);
    expect([isSeen('redPlayerAwardNode'), textOf('newPlayerAwardBG')]).toEqual([true, '1时']);
  });
});

it('opens nothing of the feedback that has ended meanwhile', async () => {
  const path = 'y22/q2/fb/red';
  answers.web[path] = [{ red: 1 }];
  await openLeft();
  expect([isSeen('huiKuiActNode'), asked.popups]).toEqual([true, [['huiKuiAct', false]]]);
  answers.web[path] = [];
  tellArrival();
  expect([isSeen('huiKuiActNode'), asked.popups]).toEqual([false, []]);
});

it('counts infinite gold down, anew with every answer, and stays when it is over', async () => {
  vi.spyOn(HallData, 'getHasLoaclGame').mockReturnValue(true);
  const panel = await openLeft();
  answers.scripts[7812] = 'respFreePlay|"flag":0,"info":{"countdown":7262}';
  panel.onListens('respUIInfo');
  await pass(1500);
  panel.onListens('respUIInfo');
  await pass(2500);
  expect([isSeen('infiniteCoinsRow'), textOf('infiniteCoinsRow')]).toEqual([true, '2时1分']);
  answers.scripts[7812] = 'respFreePlay|"flag":0,"info":{"countdown":1}';
  panel.onListens('respUIInfo');
  await pass(1500);
  expect([isSeen('infiniteCoinsRow'), isSeen('infiniteCoinsBtn')]).toEqual([false, true]);
});
