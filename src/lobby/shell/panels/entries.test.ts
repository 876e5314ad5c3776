import { describe, expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { Net, TIMED_OUT } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { tellArrival } from '#lobby/base/purchase/index';
import { WaitingLayer } from '../../../startup/layers/waitingLayer';
import type { LobbyPanel } from './lobbyPanel';
import { answers, asked, isSeen, show, usePanels } from './panels.fixture';

useHeadlessEngine();
usePanels();

/** These open no screen of a feature. */
const leadSomewhere = ['quickStartBtn', 'quickStartBtnAni', 'fishGame'];

describe.each([
  'top',
  'bottom',
  'left',
  'topOfCollection',
  'bottomOfCollection',
  'leftOfCollection',
] as const)('the entries of "%s"', panel => {
  it.each([
    ['lead to a screen', { 'api/696': {}, 'api/721': {} }, /^(waiting|message)/],
    ['say a word where the service fails', {}, /^waiting/],
  ])('each %s', async (_, web, silent) => {
    answers.web = web;
    await show(panel);
    const opened = vi.spyOn(pfbm, 'ui');
    const buttons = canvas().getComponentsInChildren(Button);
    const dead: string[] = [];
    for (const button of buttons.filter(({ node }) => !leadSomewhere.includes(node.name))) {
      opened.mockClear();
      button.click();
      await pass(100);
      if (opened.mock.calls.every(([name]) => silent.test(name))) dead.push(button.node.name);
    }
    expect([buttons.length > 5, dead]).toEqual([true, []]);
  });
});

it.each([
  ['bottom', 'taskRedPointNode', { 'skdailytask/gettasklist': { red: 1 } }],
  ['left', 'huiKuiActRedNode', { 'y22/q2/fb/red': [{ amid: 693, red: 1 }] }],
  ['left', 'redPlayerAwardNode', { 'api/700': { countdown: 5000, isGet: 1, redDot: 1 } }],
] as const)('shows on "%s" the dot "%s" of a task that a purchase has finished', async (panel, dot, web) => {
  await show(panel);
  expect(isSeen(dot)).toBe(false);
  answers.web = web;
  tellArrival();
  expect([isSeen(dot), asked.popups]).toEqual([true, []]);
});

it('asks again, while there is a lobby, for an entry whose question was lost', async () => {
  const ask = vi.mocked(Net.ajax.getByAllUrl);
  const serve = ask.getMockImplementation()!;
  const lose: typeof serve = (_url, _params, answer) => answer?.('error', { ...TIMED_OUT }, {});
  answers.web = { '202303/skluckybox/show': {} };
  ask.mockImplementation(lose);
  await show('left');
  ask.mockImplementation(serve);
  await pass(5000);
  expect(isSeen('luckyBoxBtn')).toBe(true);

  ask.mockImplementation(lose);
  (await show('left')).node.destroy();
  ask.mockClear();
  await pass(60_000);
  expect(ask).not.toHaveBeenCalled();
});

it.each([
  ['top', 'feedbackBtn', false, []],
  ['bottomOfCollection', 'feedbackBtn', true, ['6：点击客服ICON']],
  ['left', 'newPlayerAwardNode', false, []],
  ['leftOfCollection', 'newPlayerAwardNode', true, []],
] as const)('on "%s" a tap on "%s" leaves the lobby bright: %s', async (name, entry, isBright, counted) => {
  const dim = vi.spyOn(WaitingLayer.prototype, 'onOpacityBG');
  const count = vi.spyOn(analyticsController, 'trackThinkDataInfo');
  const panel = await show<LobbyPanel>(name);
  panel.onEntryBtn(null, entry);
  await pass(50);
  const clicks = count.mock.calls.map(([, properties]) => Object.values(properties ?? {})[0]);
  expect([dim.mock.calls.flat().includes(0), clicks]).toEqual([isBright, counted]);
});
