import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { pass, useHeadlessEngine } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '../data/hallData';
import { exitController } from './exitController';
import { openLobby, tap, textIn, ui } from './screens.fixture';

const SUBSIDY = '亲爱的牌友，您今日还有补助金未使用哦，是否确认退出？';
const WELFARE = '亲爱的牌友，您还有新人福利的奖励待领取哦，是否确认退出？';
const PLAIN = '客官真的要走吗？';

useHeadlessEngine();
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  openLobby();
  localStore.clear();
});
afterEach(() => {
  for (const name of ['respXinRenBuZhuInfo', 'XinRenFuli']) HallData.setData(name, undefined);
  pfbm.releaseAll();
  vi.restoreAllMocks();
});

const ask = async (leave = () => {}) => {
  exitController.popTips(leave);
  await pass(20);
  return textIn('messageBox2');
};

const help = { nCountDown: 9, nMaxGotFree: 3, nCntGotFree: 3, nIsPayed: 0, nMaxGotPayed: 5, nCntGotPayed: 0 };
const gift = { countdown: 9, isGet: 0, redDot: 0 };

it.each<[string, object | undefined, object | undefined, string]>([
  ['nothing is known', undefined, undefined, PLAIN],
  ['free help is left', { ...help, nCntGotFree: 1 }, { data: gift }, SUBSIDY],
  ['help for those who have paid is left', { ...help, nIsPayed: 1 }, undefined, SUBSIDY],
  ['only others could still get help', help, { data: gift }, WELFARE],
  ['the time of the help is over', { ...help, nCntGotFree: 1, nCountDown: 0 }, undefined, PLAIN],
  ['a reward waits', undefined, { countdown: 9, data: { isGet: 1, redDot: 1 } }, WELFARE],
  ['the rewards are taken', undefined, { data: { ...gift, isGet: 1 } }, PLAIN],
  ['the time of the rewards is over', undefined, { data: { ...gift, countdown: 0 } }, PLAIN],
])('asks a player who wants to leave while %s', async (_, subsidy, welfare, question) => {
  HallData.setData('respXinRenBuZhuInfo', subsidy);
  HallData.setData('XinRenFuli', welfare);
  expect(await ask()).toBe(question);
});

it('reminds him once a day, and lets him go', async () => {
  vi.setSystemTime(new Date(2024, 4, 1, 12));
  const events = vi.spyOn(analyticsController, 'evt').mockImplementation(() => {});
  HallData.setData('XinRenFuli', { data: gift });
  const leave = vi.fn();
  expect(await ask(leave)).toBe(WELFARE);
  await tap(ui('messageBox2').find('btnClose')!);
  expect(leave).not.toHaveBeenCalled();
  expect(await ask(leave)).toBe(PLAIN);
  await tap(ui('messageBox2').find('btnOK')!);
  expect(leave).toHaveBeenCalledOnce();
  expect(events.mock.calls.map(([, id, about]) => [id, (about as { label: string }).label])).toEqual([
    [27083, '退出挽留弹窗-新人福利界面曝光'],
    [27084, '退出挽留弹窗-新人福利界面-我再想想'],
    [27085, '退出挽留弹窗-常规退弹界面曝光'],
    [27086, '退出挽留弹窗-常规退弹界面-确认退出'],
  ]);
  vi.setSystemTime(new Date(2024, 4, 2, 0, 1));
  expect(await ask()).toBe(WELFARE);
});
