import { describe, expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { Net, TIMED_OUT } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { onDelivery } from '../scene/deliveries';
import { answers, isSeen, show, usePanels } from './panels.fixture';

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

it('shows the dot of a task that a purchase has finished', async () => {
  await show('bottom');
  expect(isSeen('taskRedPointNode')).toBe(false);
  answers.web = { 'skdailytask/gettasklist': { red: 1 } };
  onDelivery({ private_order_no: 'finishes a task' });
  await pass(2100);
  expect(isSeen('taskRedPointNode')).toBe(true);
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
