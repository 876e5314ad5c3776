/*
 * Drives a page view of 400 by 300 on a headless engine, by simulated swipes and by calls from
 * code, and compares page, offset and dots after time has passed. The turn handler adds the
 * current index to the shared `turns` list, which is emptied before each test. Offsets read
 * negative here, so page 1 lies at -400.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import { pointer } from '../input/pointer';
import { instantiate } from '../instantiate';
import { Node } from '../node';
import { canvas, pass, useHeadlessEngine } from '../testing';
import { PageView } from './pageView';

let turns: number[] = [];

const book = (pages: number): PageView => {
  const node = instantiate(
    <PageView
      size={[400, 300]}
      dots="dots"
      onTurn={(view: PageView) => turns.push(view.getCurrentPageIndex())}
    >
      <node name="content">
        {Array.from({ length: pages }, () => (
          <node />
        ))}
      </node>
      <node name="dots">
        <node />
      </node>
    </PageView>,
  );
  canvas().addChild(node);
  return node.getComponent(PageView) as PageView;
};

async function swipe(way: number, ms: number): Promise<void> {
  pointer('start', 1, 0, 0);
  for (let i = 1; i <= 10; i++) {
    await pass(ms / 10);
    pointer('move', 1, (way * i) / 10, 0);
  }
  pointer('end', 1, way, 0);
}

describe('a page view', () => {
  useHeadlessEngine();
  beforeEach(() => {
    turns = [];
  });

  it('settles on a whole page after a swipe: the next one after a quick one, the nearest after a slow one', async () => {
    const view = book(3);
    // 90 units in 60 ms is about 1500 a second, far above the flick limit of 200, so the next page
    // comes although the finger covered less than a quarter of one.
    await swipe(-90, 60);
    await pass(1000);
    expect([view.getCurrentPageIndex(), view.getScrollOffset().x]).toEqual([1, -400]);
    // At about 45 units a second the nearest page wins: 490 / 400 is roughly 1.2, which rounds
    // back to page 1.
    await swipe(-90, 2000);
    await pass(1000);
    expect([view.getCurrentPageIndex(), view.getScrollOffset().x]).toEqual([1, -400]);
    await swipe(250, 2000);
    await pass(1000);
    // A flick back from page 0 is clamped to page 0, which was already announced, so `turns` gets
    // no third entry.
    await swipe(200, 60);
    await pass(1000);
    expect([view.getCurrentPageIndex(), view.getScrollOffset().x]).toEqual([0, 0]);
    expect(turns).toEqual([1, 0]);
  });

  it.each([
    [-90, 3],
    [90, 1],
  ])('turns one page when it is flicked by %i', async (way, page) => {
    const view = book(5);
    view.scrollToPage(2, 0);
    await swipe(way, 60);
    await pass(1000);
    expect([view.getCurrentPageIndex(), turns]).toEqual([page, [2, page]]);
  });

  it('tells of every page that code turns to, once it is there', async () => {
    const view = book(3);
    view.scrollToPage(2, 0.5);
    expect([view.getCurrentPageIndex(), turns]).toEqual([2, []]);
    await pass(600);
    view.scrollToPage(0, 0);
    // Repeating a page announces nothing new, and index 7 has no page, so neither call adds to
    // `turns`.
    view.scrollToPage(0, 0);
    view.scrollToPage(7);
    view.scrollToRight();
    expect(turns).toEqual([2, 0, 2]);
  });

  it('opens on the page that was asked for before it was shown', () => {
    const node = new Node('book');
    node.setSize(400, 300);
    const view = node.addComponent(PageView);
    for (let i = 0; i < 4; i++) view.addPage(new Node());
    // Before loading, this only records the index; the refit on loading then moves to 3 * 400.
    view.scrollToPage(3);
    canvas().addChild(node);
    expect(view.getScrollOffset().x).toBe(-1200);
  });

  it('keeps its page when the view or the number of pages changes, and shows as many dots as pages', async () => {
    const view = book(3);
    const dots = () =>
      view.node
        .find('dots')
        ?.children.filter(d => d.active)
        .map(d => d.opacity);
    view.scrollToPage(1, 0);
    view.node.setSize(500, 300);
    expect([view.getScrollOffset().x, view.getPages()[2].width]).toEqual([-500, 500]);
    expect(dots()).toEqual([100, 255, 100]);
    view.getPages()[2].active = false;
    await pass(20);
    expect([view.getMaxScrollOffset().x, dots()]).toEqual([500, [100, 255]]);
    // The hidden page slides to index 1, so the current index falls back to the one page still
    // shown, and a single page gets no dots.
    view.getPages()[1].destroy();
    await pass(20);
    expect([view.getScrollOffset().x, dots()]).toEqual([0, []]);
    view.removeAllPages();
    await pass(20);
    expect([view.getPages(), view.getCurrentPageIndex()]).toEqual([[], 0]);
  });
});
