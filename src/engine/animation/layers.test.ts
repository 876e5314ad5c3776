/*
 * Checks what layers show at given moments, and how a skeleton plays them. The table poses freshly
 * built layers directly at one time, without letting any pass, and compares the pictures that can
 * be seen. The last two tests go through a whole skeleton instead, with real updates, to cover the
 * choice of text and look, nodes put in by code, and copies.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { worldBox } from '../geometry';
import { inspector } from '../inspector';
import { instantiate } from '../instantiate';
import { Node } from '../node';
import { canvas, pass, testBundle, useHeadlessEngine } from '../testing';
import { Sprite } from '../widgets/sprite';
import { buildLayers, poseLayers } from './layerNodes';
import { bothSides, type Layer } from './layers';
import { moves } from './moves';
import type { Puppet } from './puppets';
import { Skeleton } from './skeleton';

/** The pictures that are seen at a time: name, middle, width and opacity of each. */
function seenAt(layers: Layer[], time: number, total = time): string[] {
  const body = buildLayers(layers, 'fx:');
  canvas().addChild(body);
  poseLayers(body, layers, time, total);
  const seen: string[] = [];
  body.walk(node => {
    const path = node.getComponent(Sprite)?.frame?.picture.path;
    let opacity = 1;
    // Opacity is multiplied up through the parents, so a fading group also dims the pictures it
    // holds.
    for (let above: Node | null = node; above; above = above.parent) opacity *= above.opacity / 255;
    if (!path || !node.activeInHierarchy || !opacity) return;
    const { x, y, width, height } = worldBox(node);
    const round = (value: number) => Math.round(value * 10) / 10 + 0;
    seen.push([path, ...[x + width / 2, y + height / 2, width, opacity].map(round)].join(' '));
  });
  return seen;
}

function skeleton(puppet: Puppet): Skeleton {
  const node = new Node();
  canvas().addChild(node);
  return node.addComponent(Skeleton, { puppet });
}

describe('the layers of a puppet', () => {
  useHeadlessEngine();
  beforeEach(() => {
    const picture = { width: 100, height: 100, source: { svg: '' } };
    testBundle(
      'fx',
      ['a', 'b'].map(path => ({ path, kind: 'picture', picture })),
    );
  });

  // At 700 it is 200 ms old, so y is half of 60. At 900 only 100 of the 200 ms of fading are left,
  // hence opacity 0.5. `until` itself is already too late.
  const smoke: Layer = { art: 'a', from: 500, until: 1000, move: { y: { 0: 0, 400: 60 } } };
  // 80 ms is in the second page, as 80 / 70 rounds down to 1; 150 gives 2, which wraps round to
  // the first.
  const dice: Layer = { art: ['a', 'b'], frameTime: 70 };
  // 5550 is 2550 ms into the second period of 3000, and so within the 120 ms of the blink.
  const eyes: Layer = { art: 'a', move: moves.blink([2500], 120, 3000) };

  // In the pivot case the picture is 200 high at rest, with its lower edge at -100. Halved about
  // that edge it reaches from -100 to 0, so its middle is at -50.
  it.each<[string, Layer[], number, string[]]>([
    ['wait for their time', [smoke], 499, []],
    ['move from their own appearance on', [smoke], 700, ['a 0 30 100 1']],
    ['fade before they are gone', [smoke], 900, ['a 0 60 100 0.5']],
    ['are gone', [smoke], 1000, []],
    [
      'count from the group that holds them',
      [{ from: 100, at: [5, 0], layers: [smoke] }],
      800,
      ['a 5 30 100 1'],
    ],
    ['turn their pages', [dice], 80, ['b 0 0 100 1']],
    ['begin their pages anew', [dice], 150, ['a 0 0 100 1']],
    [
      'grow from their pivot',
      [{ art: 'a', scale: 2, pivot: [0, -50], move: { scale: { 0: 0.5 } } }],
      0,
      ['a 0 -50 100 1'],
    ],
    [
      'add up their moves',
      [
        {
          art: 'a',
          move: [moves.go('x', 0, 10, 100), moves.after(100, moves.go('x', 0, 20, 100, 'linear'))],
        },
      ],
      150,
      ['a 20 0 100 1'],
    ],
    [
      'move alike on both sides',
      bothSides({ art: 'a', at: [100, 0], move: moves.go('x', 0, 30, 100) }),
      100,
      ['a -130 0 100 1', 'a 130 0 100 1'],
    ],
    ['are not seen before a blink', [eyes], 2499, []],
    ['blink again and again', [eyes], 5550, ['a 0 0 100 1']],
  ])('%s', (_, layers, time, expected) => {
    expect(seenAt(layers, time)).toEqual(expected);
  });

  it('keep a move that repeats going from round to round, while the others start anew', () => {
    // 500 ms into a later round, x still follows the total, 2500 of 3000, and gives 25, while y
    // follows the round and gives 5.
    const layer: Layer = {
      art: 'a',
      move: [{ x: { 0: 0, 3000: 30 }, every: 3000 }, { y: { 0: 0, 1000: 10 } }],
    };
    expect(seenAt([layer], 500, 2500)).toEqual(['a 25 5 100 1']);
  });

  it('belong to the animation, as do the text and the look', async () => {
    const s = skeleton({
      look: 'banner',
      text: '平胡',
      animations: {
        plain: { seconds: 1 },
        pairs: { seconds: 1, text: '七对子' },
        bomb: { seconds: 1, layers: [{ text: '炸' }, { text: '弹', from: 500 }] },
      },
    });
    const seen: string[][] = [];
    for (const animation of ['pairs', 'bomb', 'plain']) {
      s.setAnimation(0, animation);
      // Long enough for the second text of `bomb`, which appears at 500, and beyond the end of the
      // animation, after which its texts must still stand.
      await pass(1200);
      seen.push(inspector.texts());
    }
    expect(seen).toEqual([['七对子'], ['炸', '弹'], ['平胡']]);
  });

  it('carry what code puts into them, and play on in a copy', async () => {
    const s = skeleton({ layers: [{ name: 'tile', move: moves.go('x', 0, 80, 500) }] });
    s.setAnimation(0, 'animation');
    const tile = new Node();
    s.layer('tile')?.addChild(tile);
    const copy = instantiate(s.node);
    canvas().addChild(copy);
    await pass(600);
    // A single child shows that the copy uses the nodes it was given and has not built a second
    // set beside them.
    expect([worldBox(tile).x, copy.children.length, worldBox(copy.find('tile') as Node).x]).toEqual([
      80, 1, 80,
    ]);
  });
});
