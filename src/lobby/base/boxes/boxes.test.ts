import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Button, getBundle, Label, type Node, Toggle, worldBox } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { Util } from '#framework/util';
import { textStyles } from '#kit';
import { UserData } from '#session/userData';
import { PublicConfig } from '../data/publicConfig';
import { openFeature } from '../screens/openFeature';
import messageBoxSpecial from './MessageBoxSpecialSkinScreen';
import type { ButtonInfo, MessageBoxLayer } from './messageBoxLayer';
import type { MessageBoxSpecial, SpecialOptions } from './messageBoxSpecial';
import { askPlayer, showMessage, showToast } from './openBoxes';
import { openLobby, tap, textIn, ui } from './screens.fixture';
import { showWaiting } from './waits';

const { BLUE, GREEN, YELLOW } = PublicConfig.COLOR_TYPE;

useHeadlessEngine();
beforeEach(() => {
  muteConsole('log', 'warn');
  openLobby({ messageBoxSpecial });
});
afterEach(() => {
  pfbm.releaseAll();
  vi.restoreAllMocks();
});

const captionOf = (node: Node): string => node.getComponentInChildren(Label)?.text ?? '';

it.each<[string, () => unknown]>([
  ['by a chain', () => pfbm.async().ui('StoreLayer').show()],
  ['as a feature', () => openFeature('StoreLayer')],
])('tells of a screen that is opened %s and does not come, and tries again', async (_, open) => {
  const fetch = vi.fn().mockRejectedValueOnce(new Error('offline')).mockResolvedValue(messageBoxSpecial);
  const entries = [...getBundle('hall')!.entries];
  testBundle('hall', [...entries, { path: 'res/ui/StoreLayer', kind: 'prefab', fetch }]);
  showWaiting('加载中~');
  await pass(20);
  open();
  await pass(100);
  expect([textIn('messageSimpleBox'), pfbm.isShow('waitingLayer')]).toEqual([
    '加载失败，请检查网络后重试',
    false,
  ]);
  open();
  await pass(100);
  expect(pfbm.isShow('StoreLayer')).toBe(true);
});

describe('the message box', () => {
  const box = () => pfbm.getSp<MessageBoxLayer>('MessageBoxLayer', ui('messageBox2')) as MessageBoxLayer;
  const ask = async (text?: string, buttons?: ButtonInfo) => {
    askPlayer(text as string, null, null, buttons);
    await pass(20);
  };
  /** What can be read and tapped. */
  const shown = () => [
    box().content.text + box().richText.text,
    ...[box().btnClose, box().btnOK].filter(b => b.active).map(captionOf),
  ];

  it('starts every time from its usual captions, and hides a button for 0 alone', async () => {
    await ask('退出？', { btnOkText: '回到对局', showCloseBtn: 0 });
    expect(shown()).toEqual(['退出？', '回到对局']);
    await ask('退出？', { showCloseBtn: true, showOkBtn: false });
    expect(shown()).toEqual(['退出？', '取消', '确定']);
    await ask('');
    expect(shown()).toEqual(['系统开小差了，请稍后再试~', '取消', '确定']);
    box().setRichText('<color=#FF0000>红</color>');
    expect(shown()[0]).toBe('<color=#FF0000>红</color>');
    box().setRichText('');
    expect(shown()[0]).toBe('系统开小差了，请稍后再试~');
  });

  it('is red for an answer that costs something, and for no other after it', async () => {
    const ink = () => box().btnOK.getComponentInChildren(Label)!.outline;
    await ask('退出？', { isCostly: true });
    const costly = ink();
    await ask('退出？');
    expect([costly, ink()]).toEqual([textStyles.red.outline, '']);
  });

  it('is gone before its answer runs, which may open it again', async () => {
    const told: unknown[] = [];
    askPlayer(
      '一',
      () => {
        told.push(ui('messageBox2').active);
        askPlayer('二', null, () => told.push('no'));
      },
      () => told.push('wrong'),
    );
    await pass(20);
    await tap(box().btnOK);
    expect(shown()[0]).toBe('二');
    await tap(box().btnClose);
    expect([told, ui('messageBox2').active]).toEqual([[false, 'no'], false]);
  });

  it('takes a tap beside its buttons for an answer only when one was given since it was opened', async () => {
    await ask('一');
    const beside = vi.fn();
    box().setContent('一', null, null, null, beside);
    await ask('一');
    await tap(box().content.node);
    expect([beside.mock.calls.length, ui('messageBox2').active]).toEqual([0, true]);
    box().setContent('一', null, null, null, beside);
    await tap(box().content.node);
    expect([beside.mock.calls.length, ui('messageBox2').active]).toEqual([1, false]);
  });

  it('keeps touches from what is behind it, and hears what is sent to all boxes', async () => {
    const behind = vi.fn();
    canvas().addComponent(Button, { on: behind });
    await ask('一');
    showMessage('二');
    await pass(20);
    await tap(ui('messageBox1'));
    expect(behind).not.toHaveBeenCalled();
    UIEmit.emit('messageBoxLayer', 'updateInfo', '三');
    expect([textIn('messageBox1'), textIn('messageBox2')]).toEqual(['三', '三']);
  });
});

describe('the box with coloured buttons', () => {
  const box = () => pfbm.asyncSp<MessageBoxSpecial>('messageBoxSpecial') as MessageBoxSpecial;
  const open = async (text: string, options?: SpecialOptions) => {
    pfbm.async().ui('messageBoxSpecial').show().callFun('setContent', text, options).autoTop();
    await pass(20);
  };
  const buttons = () => box().nodeBtn.children.filter(n => n.isValid);

  it.each<[string, SpecialOptions, string[]]>([
    ['both', { leftType: GREEN, leftTxt: '取消', rightType: YELLOW, rightTxt: '报名' }, ['取消', '报名']],
    ['one', { leftType: BLUE, leftTxt: '确认' }, ['确认']],
    ['none without a left colour', { rightType: YELLOW, rightTxt: '报名' }, []],
  ])('has the buttons that were asked for: %s', async (_, options, captions) => {
    await open('报名？', options);
    expect(buttons().map(captionOf)).toEqual(captions);
  });

  it('answers by the colour, then ends', async () => {
    const told: unknown[] = [];
    const options = {
      leftType: GREEN,
      rightType: YELLOW,
      leftCall: () => told.push('left'),
      rightCall: () => told.push('right', ui('messageBoxSpecial').isValid),
      closeCall: () => told.push('close'),
    };
    for (const target of [() => buttons()[1], () => buttons()[0], () => box().btnClose]) {
      await open('报名？', options);
      await tap(target());
      expect(ui('messageBoxSpecial')).toBeUndefined();
    }
    expect(told).toEqual(['right', true, 'left', 'close']);
  });

  it('stays when its answer has put another question into it', async () => {
    const next = vi.fn();
    await open('提示', { closeCall: () => void open('报名？', { leftType: YELLOW, leftCall: next }) });
    await tap(box().btnClose);
    expect(box().txtContent.text).toBe('报名？');
    await tap(buttons()[0]);
    expect([next.mock.calls.length, ui('messageBoxSpecial')]).toEqual([1, undefined]);
  });

  it('shows a long text in a box of any size, with no way out but the cross', async () => {
    const picture = vi.spyOn(Util, 'loadRemoteImage').mockReturnValue(true);
    await open('规则', {
      scrollText: true,
      leftType: GREEN,
      scrollSize: { width: 817, height: 521, offWidth: 120 },
    });
    const { btnClose, nodeBg, nodeBtn, nodeScrollText } = box();
    expect([nodeScrollText.text, nodeScrollText.node.width, nodeBtn.active]).toEqual(['规则', 697, false]);
    // It opens with an animation.
    await pass(200);
    const panel = worldBox(nodeBg);
    const cross = worldBox(btnClose);
    expect([panel.width, panel.height]).toEqual([817, 521]);
    expect(Math.abs(panel.x + panel.width - cross.x - cross.width / 2)).toBeLessThan(20);
    expect(picture).not.toHaveBeenCalled();
  });

  it('keeps for the player whether the tick box is ticked', async () => {
    UserData.numid = 100268;
    await open('重置？', { checkBox: 'NO_MORE_TIPS', checkBoxTxt: '不再提示' });
    const kept = () => Util.readLocalDataByNumid(100268, 'NO_MORE_TIPS');
    const toggle = box().checkBox.getComponentInChildren(Toggle) as Toggle;
    expect(kept()).toBeUndefined();
    await tap(toggle.node);
    expect(kept()).toBe(true);
    await tap(toggle.node);
    expect(kept()).toBe(false);
  });
});

describe('a toast', () => {
  const isThere = () => ui('messageSimpleBox').active;
  const staysFor = async (ms: number) => {
    await pass(ms);
    return isThere();
  };

  it.each([
    [undefined, 3000],
    [0, 3000],
    [2.5, 2500],
  ])('with %s seconds stays %d ms', async (seconds, ms) => {
    showToast('兑换成功', seconds);
    expect([await staysFor(ms - 50), await staysFor(100)]).toEqual([true, false]);
  });

  it('gives a new text its full time, and lets touches through', async () => {
    const behind = vi.fn();
    canvas().addComponent(Button, { on: behind });
    showToast('一');
    await pass(2000);
    showToast('二');
    expect(await staysFor(2900)).toBe(true);
    await tap(ui('messageSimpleBox').find('spr_bg') as Node);
    expect([behind.mock.calls.length, await staysFor(200)]).toEqual([1, false]);
  });
});
