/*
 * Feeds made-up touches and mouse moves to the pointer entry point and compares who hears what,
 * and in which order. The boxes write their name and event into one shared list, which is emptied
 * whenever it is read, so an expectation covers just what came since the last reading. Touches are
 * given in the scene's coordinates, with the origin in the middle, but a box's position is
 * relative to its parent.
 */
import { describe, expect, it } from 'vitest';
import { Node } from '../node';
import { canvas, pass, useHeadlessEngine } from '../testing';
import { BlockInput } from '../widgets/blockInput';
import { Mask } from '../widgets/mask';
import { pointer, takeOver } from './pointer';
import type { Touch } from './touch';

const heard: string[] = [];
const taken = () => heard.splice(0).join(' ');

function box(
  name: string,
  parent: Node,
  [x, y]: number[],
  [width, height]: number[],
  events = 'start move end cancel',
) {
  const node = new Node(name);
  node.setPosition(x, y);
  node.setSize(width, height);
  for (const e of events.split(' ').filter(Boolean)) {
    // Short names stand for touches: "start" listens to "touch-start", while "hover-in" and "hold"
    // are taken as they are. The list shows the short form.
    const event = e.includes('-') || e === 'hold' ? e : `touch-${e}`;
    node.on(event, () => heard.push(`${name}:${e}`));
  }
  parent.addChild(node);
  return node;
}

function tap(x: number, y: number, id = 1) {
  pointer('start', id, x, y);
  pointer('end', id, x, y);
}

describe('touches', () => {
  useHeadlessEngine();

  it('go to what is drawn on top, and from there upwards until somebody stops them', () => {
    const back = box('back', canvas(), [0, 0], [400, 400], 'start');
    const row = box('row', back, [0, 0], [300, 100], 'start');
    const icon = box('icon', row, [100, 0], [80, 80], 'start');
    box('picture', row, [100, 0], [80, 80], '');
    tap(100, 0);
    expect(taken()).toBe('icon:start row:start back:start');
    // The listener that writes the list was added before this one and still runs; the stop keeps
    // the touch from the row and the back.
    icon.on('touch-start', (t: Touch) => t.stop());
    tap(100, 0);
    expect(taken()).toBe('icon:start');
    icon.active = false;
    tap(100, 0);
    expect(taken()).toBe('row:start back:start');
    row.addComponent(BlockInput);
    box('cover', canvas(), [0, 0], [100, 100], 'start');
    tap(0, 0);
    // The cover ends at x = 50, so 140 lies on the row, whose blocker now keeps the touch from the
    // back.
    tap(140, 0);
    expect(taken()).toBe('cover:start row:start');
  });

  it('end inside a mask only where it shows something', () => {
    const window = box('window', canvas(), [0, 0], [200, 100], '');
    const mask = window.addComponent(Mask);
    box('long', window, [0, 0], [200, 900], 'start');
    // The window reaches up to y = 50, so 60 is cut off although the long box goes on to 450.
    tap(0, 60);
    tap(95, 45);
    expect(taken()).toBe('long:start');
    mask.shape = 'ellipse';
    // The corner is outside the ellipse: 95 / 200 and 45 / 100 give a distance of about 0.65 from
    // the middle, and 0.5 is the limit. The next tap has 0.45 and counts.
    tap(95, 45);
    tap(0, 45);
    expect(taken()).toBe('long:start');
  });

  it('hit small art around itself, but not in front of its neighbour', () => {
    const panel = box('panel', canvas(), [0, 0], [600, 400], 'start');
    box('left', panel, [0, 0], [30, 30], 'start');
    box('right', panel, [40, 0], [30, 30], 'start');
    // Art of 30 gets (64 - 30) / 2 = 17 more on each side, so the left box answers from -32 to 32.
    // Thus -30 still hits it and -34 falls to the panel. At 14 the right box's margin, which
    // begins at 8, is touched too, but a direct hit on a neighbour goes first.
    tap(-30, 0);
    tap(14, 0);
    tap(-34, 0);
    expect(taken()).toBe('left:start panel:start left:start panel:start panel:start');
  });

  it('stay with their target, finger by finger, and tell by the end where they were lifted', () => {
    const a = box('a', canvas(), [-200, 0], [100, 100]);
    box('b', canvas(), [200, 0], [100, 100]);
    pointer('start', 1, -200, 0);
    pointer('start', 2, 200, 0);
    pointer('move', 1, 190, 0);
    pointer('end', 2, 200, 0);
    // Finger 1 is lifted over the other box, far from its target, which ends at x = -150. The
    // target therefore hears a cancel, and the box under the finger hears nothing.
    pointer('end', 1, 200, 0);
    expect(taken()).toBe('a:start b:start a:move b:end a:cancel');
    pointer('start', 1, -200, 0);
    a.active = false;
    pointer('end', 1, -200, 0);
    expect(taken()).toBe('a:start a:cancel');
  });

  it('can be taken over, which cancels them for everybody else', () => {
    const list = box('list', canvas(), [0, 0], [400, 400]);
    const row = box('row', list, [0, 0], [400, 100]);
    const answers: boolean[] = [];
    // The list asks on every move. Its first claim cancels the row, repeating it still answers
    // true, and the row's claim is refused from then on.
    list.on('touch-move', (t: Touch) => answers.push(takeOver(t, list), takeOver(t, row)));
    pointer('start', 1, 0, 0);
    pointer('move', 1, 0, 20);
    pointer('move', 1, 0, 40);
    pointer('end', 1, 0, 40);
    expect(taken()).toBe('row:start list:start row:move list:move row:cancel list:move list:end');
    expect(answers).toEqual([true, false, true, false]);
  });

  it('can be watched without being taken from anybody', () => {
    box('button', canvas(), [0, 0], [100, 100], 'start end');
    // It covers the whole canvas and lies above the button, but listening to capture events alone
    // doesn't make it a target, so the button is still hit. The later cover can't hide a touch
    // from it either.
    box('watcher', canvas(), [0, 0], [1334, 750], 'capture-start capture-end');
    box('cover', canvas(), [200, 0], [100, 100], 'start');
    tap(0, 0);
    tap(200, 0);
    expect(taken()).toBe(
      'watcher:capture-start button:start watcher:capture-end button:end watcher:capture-start cover:start watcher:capture-end',
    );
  });

  it('that rest for half a second are a hold', async () => {
    box('emoji', canvas(), [0, 0], [100, 100], 'hold');
    pointer('start', 1, 0, 0);
    await pass(499);
    expect(taken()).toBe('');
    // A shift of 3 doesn't disturb the rest, and 499 + 2 ms pass the half second. The shift of 30
    // further down does end it.
    pointer('move', 1, 3, 0);
    await pass(2);
    expect(taken()).toBe('emoji:hold');
    pointer('start', 1, 0, 0);
    pointer('move', 1, 30, 0);
    await pass(600);
    pointer('end', 1, 30, 0);
    expect(taken()).toBe('');
  });
});

describe('a mouse that passes over', () => {
  useHeadlessEngine();

  it('tells who it enters, crosses and leaves', () => {
    const row = box('row', canvas(), [0, 0], [300, 100], 'hover-in hover-move hover-out');
    box('icon', row, [100, 0], [80, 80], 'hover-in hover-out');
    pointer('move', 1, -100, 0);
    // The icon is a child of the row, so entering it doesn't leave the row, which hears a move
    // instead of a hover-out.
    pointer('move', 1, 100, 0);
    expect(taken()).toBe('row:hover-in icon:hover-in row:hover-move');
    pointer('move', 1, 0, 0);
    pointer('cancel', 1);
    expect(taken()).toBe('icon:hover-out row:hover-move row:hover-out');
  });
});
