/*
 * Builds small trees under the headless canvas and compares where `Layout` and `Edges` put the
 * nodes with fixed numbers. The layout cases mostly go through `arranged`, which arranges at once,
 * and `corners`, which turns positions around the node's middle into distances from its upper left
 * corner. One case lets frames pass instead, to see that changes are gathered and idle frames cost
 * nothing. The edge cases change the parent, the margins, the node or the window and expect the
 * child to follow without a frame in between.
 */
import { describe, expect, it, vi } from 'vitest';
import { instantiate } from '../instantiate';
import { Node } from '../node';
import { part, type Settings } from '../prefab';
import { resizeWindow, safeArea, visible } from '../screen';
import { canvas, pass, useHeadlessEngine } from '../testing';
import { Edges, realignAll } from './edges';
import { Layout } from './layout';

/** A node of 300 by 200 with children of the given sizes, arranged. */
const arranged = (settings: Settings<Layout>, sizes: [number, number][]): Node => {
  const node = instantiate(
    <Layout size={[300, 200]} {...settings}>
      {sizes.map(size => (
        <node size={size} />
      ))}
    </Layout>,
  );
  canvas().addChild(node);
  // Does not wait for the frame that `onEnable` has asked for, so callers can compare straight
  // away.
  node.getComponent(Layout)?.updateLayout();
  return node;
};

/** The children's places, from the node's upper left corner to theirs. */
const corners = (node: Node) =>
  node.children
    .filter(c => c.active)
    .map(c => [c.x - c.width / 2 + node.width / 2, node.height / 2 - c.y - c.height / 2]);

/**
 * Together 150 wide and 90 high, the sums behind the numbers expected of rows and columns.
 */
const three: [number, number][] = [
  [40, 20],
  [60, 40],
  [50, 30],
];
const tiles = (count: number): [number, number][] => Array.from({ length: count }, () => [80, 50]);

describe('a layout', () => {
  useHeadlessEngine();

  // The node is 300 by 200. In the first row the second child stands at 5 + 40 + 10 = 55, and the
  // first at (200 - 20) / 2 = 90 from the top. The centred row is 150 + 2 * 10 = 170 long and so
  // starts at (300 - 170) / 2 = 65. Shared out, each child gets (300 - 2 * 30) / 3 = 80. The free
  // grid fits floor((300 + 10) / (80 + 10)) = 3 columns, and five tiles in two rows need ceil(5 /
  // 2) = 3.
  it.each([
    [
      'a row',
      { spacingX: 10, paddingLeft: 5 },
      three,
      [
        [5, 90],
        [55, 80],
        [125, 85],
      ],
    ],
    [
      'a centred row',
      { alignX: 'center', alignY: 'top', spacingX: 10 },
      three,
      [
        [65, 0],
        [115, 0],
        [185, 0],
      ],
    ],
    [
      'a column',
      { type: 'column', spacingY: 5, padding: 10 },
      three,
      [
        [130, 10],
        [120, 35],
        [125, 80],
      ],
    ],
    [
      'a column from the right and below',
      { type: 'column', alignX: 'right', alignY: 'bottom' },
      three,
      [
        [260, 110],
        [240, 130],
        [250, 170],
      ],
    ],
    [
      'a row that shares the width',
      { resize: 'children', spacingX: 30 },
      three,
      [
        [0, 90],
        [110, 80],
        [220, 85],
      ],
    ],
    [
      'a grid as wide as fits',
      { type: 'grid', spacing: 10 },
      tiles(4),
      [
        [0, 0],
        [90, 0],
        [180, 0],
        [0, 60],
      ],
    ],
    [
      'a centred grid of two columns',
      { type: 'grid', columns: 2, alignX: 'center' },
      tiles(3),
      [
        [70, 0],
        [150, 0],
        [70, 50],
      ],
    ],
    [
      'a grid of two rows',
      { type: 'grid', rows: 2 },
      tiles(5),
      [
        [0, 0],
        [80, 0],
        [160, 0],
        [0, 50],
        [80, 50],
      ],
    ],
  ] as [string, Settings<Layout>, [number, number][], number[][]][])(
    'arranges %s',
    (_name, settings, sizes, places) => {
      expect(corners(arranged(settings, sizes))).toEqual(places);
    },
  );

  // Only the direction in which the children run gives way; the other side stays at 300 or 200.
  // With a padding of 10 the row takes 10 + 150 + 10 = 170, and four tiles in three columns take
  // two rows, 2 * 50 + 20 = 120. An empty grid is arranged as an empty column, which leaves just
  // the padding.
  it.each([
    ['a row', {}, three, [170, 200]],
    ['a column', { type: 'column' }, three, [300, 110]],
    ['a grid', { type: 'grid', columns: 3 }, tiles(4), [300, 120]],
    ['a grid of fixed rows', { type: 'grid', rows: 2 }, tiles(5), [260, 200]],
    ['nothing', { type: 'grid' }, [], [300, 20]],
  ] as [string, Settings<Layout>, [number, number][], number[]][])(
    'makes its node as large as %s needs',
    (_name, settings, sizes, size) => {
      const node = arranged({ resize: 'container', padding: 10, ...settings }, sizes);
      expect([node.width, node.height]).toEqual(size);
    },
  );

  it('arranges anew before the next frame when something has changed, and only then', async () => {
    const node = arranged({}, three);
    const layout = node.getComponent(Layout) as Layout;
    // Lets the arranging that is still due from the start happen before the spy begins to count.
    await pass(50);
    const settle = vi.spyOn(layout, 'settle');
    await pass(500);
    expect(settle).not.toHaveBeenCalled();
    node.children[0].active = false;
    node.children[1].width = 100;
    node.addChild(new Node());
    layout.spacingX = 7;
    // Still in the same turn, so the child that is now first has not moved to its new place.
    expect(corners(node)[0]).not.toEqual([0, 80]);
    await pass(20);
    // The hidden child takes no room: the widened one starts at 0, the next at 100 + 7 = 107, the
    // new node at 107 + 50 + 7 = 164.
    expect(corners(node).map(c => c[0])).toEqual([0, 107, 164]);
    expect(settle.mock.calls.length).toBeLessThanOrEqual(2);
    node.children[1].destroy();
    await pass(20);
    expect(corners(node)[0][0]).toBe(0);
  });

  it('knows the sizes of the layouts among its children', () => {
    const inner = arranged({ resize: 'container' }, three);
    const outer = arranged({ type: 'column', resize: 'container' }, []);
    outer.addChild(inner);
    inner.addChild(new Node());
    inner.children[3].setSize(100, 10);
    // As a column the inner node needs 20 + 40 + 30 + 10 = 100, but is still 200 high until it is
    // arranged. The outer one gets 100 only because `updateLayout` settles the layouts within
    // first.
    inner.getComponent(Layout)!.type = 'column';
    outer.getComponent(Layout)?.updateLayout();
    expect(outer.height).toBe(100);
  });
});

describe('edges', () => {
  useHeadlessEngine();

  // The box hangs from its upper left corner, so places in it run from 0 to 400 and from 0 down to
  // -300. The child is held at the middle of its lower edge: `left` 10 gives x = 10 + 50, `top` 20
  // gives y = -(20 + 50).
  const inBox = (settings: Settings<Edges>): Node => {
    const box = instantiate(
      <node size={[400, 300]} anchor={[0, 1]}>
        <node name="child" size={[100, 50]} anchor={[0.5, 0]} with={[part(Edges, settings)]} />
      </node>,
    );
    canvas().addChild(box);
    return box.children[0];
  };

  // Each place is x, y, width, height. Opposite margins stretch the child, to 400 - 10 - 30 = 360,
  // and a centre offset counts from the parent's middle, 200 - 20 = 180. Without margins the child
  // is left alone.
  it.each([
    [{ left: 10, top: 20 }, [60, -70, 100, 50], [60, -70, 100, 50]],
    [{ right: 10, bottom: 20 }, [340, -280, 100, 50], [540, -480, 100, 50]],
    [{ left: 10, right: 30, top: 0, bottom: 40 }, [190, -260, 360, 260], [290, -460, 560, 460]],
    [{ horizontalCenter: -20, verticalCenter: 0 }, [180, -175, 100, 50], [280, -275, 100, 50]],
    [{}, [0, 0, 100, 50], [0, 0, 100, 50]],
  ])('keep %j when the parent grows', (settings, before, after) => {
    const child = inBox(settings);
    const box = () => [child.x, child.y, child.width, child.height];
    expect(box()).toEqual(before);
    child.parent?.setSize(600, 500);
    expect(box()).toEqual(after);
  });

  it('follow a changed margin, the size of their own node and a move by hand', () => {
    const child = inBox({ right: 0 });
    const edges = child.getComponent(Edges) as Edges;
    edges.right = 50;
    expect(child.x).toBe(300);
    child.width = 200;
    expect(child.x).toBe(250);
    // Moving the node does not bring it back by itself here; `realignAll` does.
    child.x = 0;
    realignAll();
    expect(child.x).toBe(250);
    const copy = instantiate(child);
    child.parent?.addChild(copy);
    // The copy has kept the margin of 50 and the width of 200, and follows its parent: 500 - 50 -
    // 100 = 350.
    copy.parent!.width = 500;
    expect(copy.x).toBe(350);
  });

  it('keep clear of what covers the screen', () => {
    const node = instantiate(<node size={[100, 100]} with={[part(Edges, { left: 10, keepSafe: true })]} />);
    canvas().addChild(node);
    // `safeArea` is shared by the whole module, so the real getter is kept and put back below.
    const { get } = safeArea;
    safeArea.get = () => ({ x: 40, y: 0, width: visible.width - 40, height: visible.height });
    resizeWindow(1600, 750);
    // The canvas has its origin in the middle, so the left edge of a 1600 wide window is at -800.
    // Then come the covered 40, the margin and half the node.
    expect(node.x).toBe(-800 + 40 + 10 + 50);
    safeArea.get = get;
    resizeWindow(1334, 750);
    expect(node.x).toBe(-667 + 10 + 50);
  });
});
