import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { design, engineEvents, resizeWindow, setDesignSize } from '#engine';
import { ChatUtil } from './chatUtil';
import { MouseUtil } from './mouseUtil';
import { ScreenUtil } from './screenUtil';

describe('ScreenUtil', () => {
  afterEach(() => {
    engineEvents.off('window-resize');
    resizeWindow(1334, 750);
    setDesignSize(1334, 750, 'fixed-height');
    Object.assign(ScreenUtil, { bPadSize: false, nScale: 1 });
  });

  it.each([
    [1024, 768, { width: 1334, height: 1000, policy: 'fixed-width' }, 1.334],
    [1920, 1080, { width: 1334, height: 1333.3333333333333, policy: 'fixed-width' }, 1.0005],
    [2340, 1080, { width: 1334, height: 750, policy: 'fixed-height' }, 1],
  ])('fits a window of %i by %i', (width, height, fitted, scale) => {
    resizeWindow(width, height);
    ScreenUtil.initScreenSizePad();
    expect(design).toEqual(fitted);
    expect(ScreenUtil.nScale).toBeCloseTo(scale, 4);
    expect(ScreenUtil.bPadSize).toBe(scale > 1);
  });

  it('reports the width class now and after each resize, to the latest listener', () => {
    const [early, late] = [vi.fn(), vi.fn()];
    resizeWindow(1280, 700);
    ScreenUtil.listenScreenSize(early);
    ScreenUtil.listenScreenSize(late);
    resizeWindow(1279, 700);
    expect(early.mock.calls).toEqual([[true, false, 0]]);
    expect(late.mock.calls).toEqual([
      [true, false, 0],
      [false, true, 1279],
    ]);
    expect(design).toEqual({ width: 1279, height: 700, policy: 'show-all' });
  });
});

it('gives an element its cursor, and the usual one for a number without', () => {
  const element = { style: { cursor: '' } } as HTMLElement;
  const taken = [2, undefined, 14, 15].map(index => {
    MouseUtil.setMouseStyle(element, index);
    return element.style.cursor;
  });
  expect(taken).toEqual(['pointer', 'default', 'help', 'default']);
});

describe('ChatUtil', () => {
  let log: ChatUtil;
  const lines: [string, string][] = [];
  const view = { setChatTextModify: (text: string, tag: string) => void lines.push([tag, text]) };
  beforeEach(() => {
    vi.useFakeTimers();
    vi.stubGlobal('navigator', { userAgent: 'Mozilla/5.0 (X11)' });
    log = new ChatUtil();
    lines.length = 0;
  });
  afterEach(() => {
    vi.useRealTimers();
    vi.unstubAllGlobals();
  });

  it('turns one spinner for a tag until the step has ended', () => {
    log.chat = view;
    log.pushMessage('a', 'x', 'loading');
    log.pushMessage('b', 'x', 'loading');
    vi.advanceTimersByTime(310);
    log.pushMessage('', 'x', 'finish');
    vi.advanceTimersByTime(1000);
    expect(lines.map(([, text]) => text.slice(15, -8))).toEqual([' \\ a', ' \\ b', ' | b', ' / b']);
  });

  it.each([
    ['fail', '<color=#C2483C>❌text</color>'],
    ['success', '<color=#6DA45A>✔\uFE0Ftext</color>'],
    ['div', '<color=#FF0000>text</color>'],
    ['none', ''],
  ])('writes the line of the type "%s"', (type, line) => {
    log.chat = view;
    log.pushMessage('text', 'x', type);
    expect(lines).toEqual([['x', line]]);
  });

  it('waits for a view, then shows the oldest message; it keeps a hundred of them', () => {
    for (let i = 0; i < 150; i++) log.pushMessage(`${i}`, 'x', 'div');
    expect([log.messageArr.length, vi.getTimerCount()]).toEqual([100, 0]);
    log.chat = view;
    expect(lines).toEqual([['x', '<color=#FF0000>50</color>']]);
  });
});
