/*
 * Drives a `List` of 100 high rows in a 500 high view and checks which rows it shows, where they
 * stand and how often it fills them. `render` notes each filled index and tags the row with it, so
 * `inView` can tell which item a reused node stands for. The cases cover reuse while scrolling,
 * changing counts, rows of uneven size, selection and copies of a list.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { pointer } from '../input/pointer';
import { instantiate } from '../instantiate';
import type { Node } from '../node';
import { canvas, pass, useHeadlessEngine } from '../testing';
import { Label } from './label';
import { List } from './list';

/**
 * Emptied before each test, and within some, so that only the fillings after that point are
 * compared.
 */
let filled: number[] = [];

const render = (row: Node, index: number) => {
  filled.push(index);
  row.tags.index = index;
};

/** A list of rows of 380 by 100 in a view of 400 by 500. */
const list = (settings = {}): List => {
  // The one row is the pattern for all others. `settings` come last and may replace `render`.
  const node = instantiate(
    <List size={[400, 500]} render={render} {...settings}>
      <node name="content" size={[400, 500]} anchor={[0.5, 1]}>
        <node name="row" size={[380, 100]}>
          <Label text="" />
        </node>
      </node>
    </List>,
  );
  canvas().addChild(node);
  return node.getComponent(List) as List;
};

/** The rows in view from the top, as [index, distance of its top edge from the view's]. */
const inView = (view: List): [number, number][] =>
  view.content.children
    .filter(row => row.active)
    .map((row): [number, number] => [row.tags.index, 250 - (view.content.y + row.y + row.height / 2)])
    .filter(([, top]) => top > -150 && top < 500)
    .sort((a, b) => a[1] - b[1]);

describe('a list', () => {
  useHeadlessEngine();
  beforeEach(() => {
    filled = [];
  });

  it('scrolls through 1,000 rows with the nodes of its first filling', async () => {
    const view = list();
    view.numItems = 1000;
    // Five rows fill the view; the other two are spare.
    expect(filled).toEqual([0, 1, 2, 3, 4, 5, 6]);
    const nodes = [...view.content.children];
    // 99,500 is the furthest offset, 1000 * 100 - 500. Steps of 37 stop at changing distances from
    // a row's edge: at 111 the first row is 1, with its top at 100 - 111 = -11.
    for (let offset = 0; offset <= 99_500; offset += 37) {
      view.scrollToOffset({ y: offset });
      const rows = inView(view);
      // `inView` looks up to 150 above the view, so a shown row left wholly above it by less than
      // that would come first here and fail.
      expect(rows[0]).toEqual([Math.floor(offset / 100), Math.floor(offset / 100) * 100 - offset]);
      expect(rows.every(([index, top]) => index * 100 - offset === top)).toBe(true);
      expect(rows.length).toBeGreaterThanOrEqual(5);
    }
    expect(view.content.children).toEqual(nodes);
    expect(view.getItemByListId(0)).toBeNull();
    filled = [];
    view.scrollTo(998, 0.3);
    await pass(400);
    // Row 998 cannot reach the top, since the list ends there: 99,500 / 100 = 995.
    expect(inView(view)[0]).toEqual([995, 0]);
    expect(view.content.children).toEqual(nodes);
  });

  it('fills the rows in view anew when it is told to, and drops those that are gone', () => {
    const view = list();
    view.numItems = 3;
    expect(inView(view).map(r => r[0])).toEqual([0, 1, 2]);
    filled = [];
    view.numItems = 3;
    view.updateItem(1);
    view.updateItem(40);
    // Setting the same count again fills all rows once more, while an index beyond the end fills
    // nothing.
    expect(filled).toEqual([0, 1, 2, 1]);
    view.numItems = 50;
    view.scrollToBottom();
    view.numItems = 7;
    // Seven rows are 700 high, so the offset falls back to 700 - 500 = 200 and row 2 is at the
    // top.
    expect(inView(view)).toEqual([0, 1, 2, 3, 4].map(i => [i + 2, i * 100]));
    view.numItems = 0;
    expect([inView(view), view.content.height]).toEqual([[], 0]);
  });

  it('gives each row the size that it takes when it is filled, or later', async () => {
    const heights = (index: number) => (index % 3 ? 100 : 250);
    const view = list({
      spacingY: 10,
      render: (row: Node, index: number) => {
        render(row, index);
        row.height = heights(index);
      },
    });
    view.numItems = 30;
    expect(inView(view)).toEqual([
      [0, 0],
      [1, 260],
      [2, 370],
      [3, 480],
    ]);
    view.scrollToBottom();
    expect(inView(view).at(-1)).toEqual([29, 400]);
    view.scrollToTop();
    // Passes every row, so that each has been filled and its true height is known before the total
    // is compared.
    for (let y = 0; y < 4790; y += 90) view.scrollToOffset({ y });
    // Every three rows take 250 + 100 + 100 = 450, and thirty rows have 29 gaps.
    expect(view.content.height).toBe(10 * 450 + 29 * 10);
    view.scrollToTop();
    // Changes the row from outside, without `render`; the rows below close up by the next frame,
    // row 2 to 260 + 60 + 10 = 330.
    (view.getItemByListId(1) as Node).height = 60;
    await pass(20);
    expect(inView(view).slice(0, 3)).toEqual([
      [0, 0],
      [1, 260],
      [2, 330],
    ]);
  });

  it('does not jump when a row above turns out higher than expected', () => {
    const view = list({
      render: (row: Node, index: number) => {
        render(row, index);
        row.height = 150;
      },
    });
    view.numItems = 100;
    view.scrollTo(50);
    expect(inView(view)[0]).toEqual([50, 0]);
    const before = view.getScrollOffset().y;
    view.scrollToOffset({ y: before - 30 });
    // Row 50 moves by just the 30 scrolled. Row 49 ends where it begins, so its top is at 30 - 150
    // = -120, and the 50 by which it exceeds the pattern row does not push the view.
    expect(inView(view).slice(0, 2)).toEqual([
      [49, -120],
      [50, 30],
    ]);
  });

  // Ten items in three columns make four rows. The known lengths add up to 10 * 50 + (0 + 1 + ...
  // + 9) = 545.
  it.each([
    ['a grid', { columns: 3, spacingX: 10, spacingY: 20, padding: 5 }, [400, 4 * 100 + 3 * 20 + 10]],
    ['a horizontal list', { horizontal: true, spacingX: 10 }, [10 * 380 + 9 * 10, 500]],
    ['rows of known length', { lengthOf: (i: number) => 50 + i }, [400, 545]],
  ])('makes room for %s', (_name, settings, size) => {
    const view = list(settings);
    view.numItems = 10;
    expect([view.content.width, view.content.height]).toEqual(size);
  });

  // The row 2 chosen by code is reported like a tap. In "single" the move to row 1 is told without
  // a word about row 2, and further taps on row 1 tell nothing. In "multi" each tap turns row 1 on
  // or off and row 2 stays. In "none" even the choice by code is ignored, but `onTap` still hears
  // every tap.
  it.each([
    [
      'single',
      [1],
      [
        [2, true],
        [1, true],
      ],
    ],
    [
      'multi',
      [2, 1],
      [
        [2, true],
        [1, true],
        [1, false],
        [1, true],
      ],
    ],
    ['none', [], []],
  ] as const)('selects by tap and by code in the mode "%s"', (selectMode, selected, told) => {
    const heard: unknown[] = [];
    const taps: number[] = [];
    const view = list({
      selectMode,
      onSelect: (index: number, isSelected: boolean) => heard.push([index, isSelected]),
      onTap: (_row: Node, index: number) => taps.push(index),
    });
    view.numItems = 4;
    view.selectedId = 2;
    for (let i = 0; i < 3; i++) {
      // The view's top is at 250 and y grows upwards, so row 1 reaches from 150 down to 50 and 100
      // is its middle.
      pointer('start', 1, 0, 100);
      pointer('end', 1, 0, 100);
    }
    expect([view.selectedIds, heard, taps]).toEqual([selected, told, [1, 1, 1]]);
  });

  it('works in a copy of its screen as well', () => {
    const view = list();
    view.numItems = 20;
    view.scrollTo(9);
    // Copied while scrolled and filled, so the copy starts out with rows that show other items.
    const copy = instantiate(view.node).getComponent(List) as List;
    view.node.active = false;
    canvas().addChild(copy.node);
    copy.numItems = 5;
    expect(inView(copy).map(r => r[0])).toEqual([0, 1, 2, 3, 4]);
    // The original keeps its rows and its offset, which shows that the two share neither.
    expect(inView(view)[0]).toEqual([9, 0]);
  });
});
