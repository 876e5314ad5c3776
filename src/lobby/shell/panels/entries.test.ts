import { describe, expect, it } from 'vitest';
import { Button } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { textIn } from '#lobby/base/boxes/screens.fixture';
import { show, usePanels } from './panels.fixture';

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
  it('tell the player what is still to come, and leave the lobby free', async () => {
    await show(panel);
    const buttons = canvas().getComponentsInChildren(Button);
    const silent: string[] = [];
    for (const button of buttons.filter(({ node }) => !leadSomewhere.includes(node.name))) {
      const { node } = button;
      button.click();
      await pass(100);
      if (textIn('messageSimpleBox') !== '功能即将开放，敬请期待') silent.push(node.name);
      pfbm.closeView('messageSimpleBox');
    }
    expect([buttons.length > 5, silent, pfbm.isShow('waitingLayer')]).toEqual([true, [], false]);
  });
});
