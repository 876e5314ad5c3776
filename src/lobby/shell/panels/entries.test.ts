import { describe, expect, it, vi } from 'vitest';
import { Button } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { answers, show, usePanels } from './panels.fixture';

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
  it('each lead to a screen', async () => {
    answers.web = { 'api/696': {}, 'api/721': {} };
    await show(panel);
    const opened = vi.spyOn(pfbm, 'ui');
    const buttons = canvas().getComponentsInChildren(Button);
    const dead: string[] = [];
    for (const button of buttons.filter(({ node }) => !leadSomewhere.includes(node.name))) {
      opened.mockClear();
      button.click();
      await pass(100);
      if (opened.mock.calls.every(([name]) => /^(waiting|message)/.test(name))) dead.push(button.node.name);
    }
    expect([buttons.length > 5, dead]).toEqual([true, []]);
  });
});
