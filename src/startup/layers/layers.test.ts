/*
 * Runs the wait layer, the forbid layer and the message box in a headless engine, loaded from a
 * test bundle. The tests open a layer by name, let time go by with `pass` and then look at what is
 * shown or which taps get through. A layer is used again within a scene, so several tests open the
 * same one twice to see what is reset and what carries over.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Button, Label, type Node, pointer } from '#engine';
import { canvas, enterScene, pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import forbidLayer from './ForbidLayerScreen';
import type { ForbidLayer } from './forbidLayer';
import messageBoxTip from './MessageBoxTipScreen';
import type { MessageBoxTip, MessageOptions } from './messageBoxTip';
import waitingLayer from './WaitingLayerScreen';
import type { WaitingLayer } from './waitingLayer';

useHeadlessEngine();
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  enterScene('loading');
  const screens = { forbidLayer, messageBoxTip, waitingLayer };
  testBundle('loadingUI', screenFiles(screens));
});
afterEach(() => {
  pfbm.releaseAll();
  vi.restoreAllMocks();
});

/**
 * The show is asynchronous, so 20 ms go by before the component is fetched. They count towards the
 * layer's own countdown, which has begun by then.
 */
async function open<V>(ui: string): Promise<V> {
  pfbm.async().ui(outsideName(ui)).show().autoTop();
  await pass(20);
  return pfbm.asyncSp<V>(ui) as V;
}

const isShown = (ui: string): boolean => pfbm.isShow(outsideName(ui));

/** Whether a layer is still there shortly before and shortly after a time. */
async function hidesAfter(ui: string, seconds: number): Promise<boolean> {
  // For 5 seconds it looks after 4900 ms and again after 5100 ms, so hiding too early fails just
  // like hiding too late. The margin of 100 ms also covers the 20 ms spent in `open`.
  await pass(seconds * 1000 - 100);
  const isThere = isShown(ui);
  await pass(200);
  return isThere && !isShown(ui);
}

describe('the wait layer', () => {
  // The numbers are the seconds given with the text, then the life of the first and of the second
  // show. Without seconds autoTime becomes 30, but the countdown of 15 is already running and is
  // not restarted, so only the second show lasts 30.
  it.each([
    ['15 s at first, and 30 s once it was given a text alone', undefined, 15, 30],
    ['the time that came with the text, later too', 5, 5, 5],
  ])('hides itself after %s', async (_, seconds, first, later) => {
    const layer = await open<WaitingLayer>('waitingLayer');
    layer.onResetText('加载中~', seconds);
    expect(await hidesAfter('waitingLayer', first)).toBe(true);
    await open('waitingLayer');
    expect(await hidesAfter('waitingLayer', later)).toBe(true);
  });

  it('looks as ever when it is opened again', async () => {
    const layer = await open<WaitingLayer>('waitingLayer');
    // Goes over the bus: `hears` maps reConnect to onResetText.
    UIEmit.emit('waitingLayer', 'reConnect', '正在重新连接', 20);
    expect(layer.LabelWait.text).toBe('正在重新连接');
    layer.onResetText('断线了', 20, '#FF0000');
    layer.onOpacityBG(0);
    // The layer is still up here. Its defaults come back in onDisable, so opening it again has to
    // switch it off and on.
    await open('waitingLayer');
    expect([layer.LabelWait.text, layer.LabelWait.color, layer.bgWait.opacity]).toEqual([
      '加载中~',
      '#FFFFFF',
      255,
    ]);
  });
});

describe('the forbid layer', () => {
  let taps: number;
  beforeEach(() => {
    taps = 0;
    // The canvas itself is the button, so the count rises only when no layer above it takes the
    // touch.
    canvas().addComponent(Button, { on: () => taps++ });
  });
  // Returns the running total, not whether this one tap got through.
  const tap = () => {
    pointer('start', 1);
    pointer('end', 1);
    return taps;
  };

  it('blocks without being seen', async () => {
    expect(tap()).toBe(1);
    const layer = await open<ForbidLayer>('forbidLayer');
    // The unseen time of 1.1 s is longer than the countdown of 1 s set next, so the layer goes
    // away without ever coming into sight.
    layer.onShortForbid(1.1);
    layer.onResetText('加载中~', 1);
    await pass(900);
    const look = [layer.textWait, layer.aniWait, layer.bgWait].map(n => n.active);
    // Still 1 from the tap before the layer opened: this one was blocked although nothing is seen.
    expect([look, isShown('forbidLayer'), tap()]).toEqual([[false, false, false], true, 1]);
    await pass(150);
    expect([isShown('forbidLayer'), tap()]).toEqual([false, 2]);
  });

  it('is seen after a short forbid', async () => {
    const layer = await open<ForbidLayer>('forbidLayer');
    // `update` counts the 0.5 s down: the look is still off after 400 ms and back after 600 ms.
    // The layer itself stays, as its own countdown is 15 s.
    layer.onShortForbid(0.5);
    await pass(400);
    expect(layer.bgWait.active).toBe(false);
    await pass(200);
    expect(layer.bgWait.active).toBe(true);
  });
});

describe('the message box', () => {
  const textOf = (node: Node) => node.getComponentInChildren(Label)?.text;
  const shown = (box: MessageBoxTip) =>
    [box.okBtn, box.cancelBtn, box.closeBtn].map(b => (b.active ? 1 : 0)).join('');

  // Styles 1 to 4 are fixed sets that win over the flags, so style 1 with showCancelBtn still
  // gives 100. Without a style, a cancel caption brings the button unless showCancelBtn is false.
  it.each<[MessageOptions, string]>([
    [{ style: 1, showCancelBtn: true }, '100'],
    [{ style: 2 }, '110'],
    [{ style: 3 }, '111'],
    [{ style: 4 }, '101'],
    [{}, '100'],
    [{ btnOkText: '确定', btnCloseText: '取消' }, '110'],
    [{ btnCloseText: '取消', showCancelBtn: false }, '100'],
    [{ showCloseBtn: true }, '101'],
  ])('has for %o the buttons OK, cancel, close: %s', async (options, buttons) => {
    const box = await open<MessageBoxTip>('messageBoxTip');
    box.setContent('text', null, null, options);
    expect(shown(box)).toBe(buttons);
  });

  it('keeps captions and a bright background, but no title', async () => {
    const box = await open<MessageBoxTip>('messageBoxTip');
    box.setContent('一', null, null, { btnOkText: '前往领奖', titleText: '提示', noBlackBack: 1 });
    expect([box.title1.active, box.title2.active, textOf(box.title2)]).toEqual([false, true, '提示']);
    // No options this time: the title goes because titleText is missing, while the OK caption
    // stays because only given captions are written. setContent never switches imgBack on again,
    // so the background stays bright.
    box.setContent('二');
    expect([box.title1.active, box.title2.active, textOf(box.okBtn)]).toEqual([true, false, '前往领奖']);
    expect(box.imgBack.active).toBe(false);
  });

  it('closes before it calls back, and forgets the callbacks of an earlier use', async () => {
    const heard: unknown[] = [];
    // Records whether the box is still shown while the callback runs; `false` means that it was
    // hidden first.
    const note = (button: string) => () => heard.push([button, isShown('messageBoxTip')]);
    const box = await open<MessageBoxTip>('messageBoxTip');
    box.setContent('text', note('ok'), note('cancel'), { style: 3 });
    box.cancelBtn.getComponent(Button)?.click();
    await open('messageBoxTip');
    // The box was opened again without setContent, so the callbacks of the first use still hold.
    box.okBtn.getComponent(Button)?.click();
    await open('messageBoxTip');
    box.closeBtn.getComponent(Button)?.click();
    await open('messageBoxTip');
    // A text alone sets both callbacks to null by default, so the OK that follows adds nothing to
    // `heard`.
    UIEmit.emit('messageBoxTip', 'updateInfo', 'text');
    box.onOkBtnCB();
    expect(heard).toEqual([
      ['cancel', false],
      ['ok', false],
    ]);
  });
});
