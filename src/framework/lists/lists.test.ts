import { describe, expect, it, vi } from 'vitest';
import { Node } from '#engine';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import { Layout } from '#engine/widgets/layout';
import { PageView } from '#engine/widgets/pageView';
import { ScrollView } from '#engine/widgets/scrollView';
import { PageViewUtil } from './pageViewUtil';
import { RepeatScrollView } from './repeatScrollView';
import { ScrollViewUtil } from './scrollViewUtil';

const box = (name: string, width: number, height: number, parent?: Node) => {
  const node = new Node(name);
  node.setSize(width, height);
  parent?.addChild(node);
  return node;
};

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

describe('the recycling list', () => {
  useHeadlessEngine();

  /** A window of 500 over items of 100. */
  const makeList = (direction: 'vertical' | 'horizontal' = 'vertical') => {
    const isVertical = direction === 'vertical';
    const window = isVertical ? box('list', 80, 500, canvas()) : box('list', 500, 80, canvas());
    const content = box('content', 80, 80, window);
    content.setAnchor(isVertical ? 0.5 : 0, isVertical ? 1 : 0.5);
    const item = isVertical ? box('item', 80, 100, content) : box('item', 100, 80, content);
    const scrollView = window.addComponent(ScrollView, { vertical: isVertical, horizontal: !isVertical });
    const list = window.addComponent(RepeatScrollView);
    const texts = new Map<Node, unknown>();
    const fill = vi.fn(
      (data: unknown, node: Node, _slot: number, _index: number) => void texts.set(node, data),
    );
    /** What stands within the window, from its start. */
    const seen = () => {
      const { x, y } = scrollView.getScrollOffset();
      const at = (n: Node) => (isVertical ? -n.y - 50 - y : n.x - 50 + x);
      return content.children
        .filter(n => n.isValid && n.active && at(n) > -100 && at(n) < 500)
        .sort((a, b) => at(a) - at(b))
        .map(n => texts.get(n));
    };
    return { content, item, scrollView, list, fill, seen };
  };

  it.each(['vertical', 'horizontal'] as const)(
    '%s: shows the right items wherever a fling ends',
    async direction => {
      const { list, content, fill, scrollView, seen } = makeList(direction);
      list.show(numbers(40), fill);
      await pass(20);
      expect([list.maxNum, content.children.length]).toEqual([7, 7]);
      expect(seen()).toEqual([1, 2, 3, 4, 5]);
      for (const offset of [250, 3500, 130, 3499, 2000, 0]) {
        scrollView.scrollToOffset(direction === 'vertical' ? { y: offset } : { x: offset });
        await pass(20);
        const first = Math.floor(offset / 100) + 1;
        const whole = offset % 100 === 0 ? 5 : 6;
        expect(seen()).toEqual(numbers(40).slice(first - 1, first - 1 + whole));
      }
      expect(content.children).toHaveLength(7);
      const [data, , slot, index] = fill.mock.lastCall!;
      expect([index, slot]).toEqual([(data as number) - 1, index]);
    },
  );

  it('jumps to an item, and to the last ones one unit before the end', async () => {
    const { list, scrollView, fill, seen } = makeList();
    list.show(numbers(20), fill);
    list.jumpToIndex(7);
    expect(seen()).toEqual([8, 9, 10, 11, 12]);
    list.jumpToIndex(99);
    expect(scrollView.getScrollOffset().y).toBe(1499);
    expect(seen()).toEqual([15, 16, 17, 18, 19, 20]);
    list.show(numbers(3), fill);
    list.jumpToIndex(2);
    expect(seen()).toEqual([1, 2, 3]);
  });

  it('is built anew by every show, where the player has scrolled to', async () => {
    const { list, content, fill, seen, scrollView } = makeList();
    list.show(numbers(20), fill);
    list.jumpToIndex(10);
    list.show(
      numbers(20).map(n => n * 10),
      fill,
    );
    await pass(20);
    expect(seen()).toEqual([110, 120, 130, 140, 150]);
    expect(content.children).toHaveLength(7);
    fill.mockClear();
    scrollView.scrollToOffset({ y: 1100 });
    expect(fill).toHaveBeenCalledTimes(1);
  });

  it('builds up to the first empty entry', async () => {
    const { list, content, fill } = makeList();
    list.show([1, 2, 0, 4], fill);
    await pass(20);
    expect(content.children).toHaveLength(2);
  });
});

describe('filling in batches', () => {
  useHeadlessEngine();

  const column = () => {
    const content = box('content', 100, 0, canvas());
    content.addComponent(Layout, { type: 'column', paddingTop: 10, paddingBottom: 20, spacingY: 5 });
    return content;
  };
  const shown = (nodes: Node[]) => nodes.filter(n => n.isValid && n.active).map(n => n.name);

  it('makes a few rows at a time, and renews them at once', async () => {
    const content = column();
    const row = box('row', 100, 30);
    const [fill, done] = [vi.fn(), vi.fn()];
    ScrollViewUtil.setItemsFrameLoad(row, content, 12, 5, fill, done, 100, numbers(12));
    const counts = [content.children.length];
    for (let i = 0; i < 2; i++) {
      await pass(100);
      counts.push(content.children.length);
    }
    expect(counts).toEqual([5, 10, 12]);
    expect(content.height).toBe(10 + 12 * 30 + 11 * 5 + 20);
    expect(done).not.toHaveBeenCalled();
    await pass(100);
    expect(done).toHaveBeenCalledTimes(1);
    expect(fill.mock.lastCall).toEqual([content.children[11], 11, 12]);

    ScrollViewUtil.setItemsFrameLoad(row, content, 3, 1, fill, done);
    expect(done).toHaveBeenCalledTimes(2);
    expect(shown(content.children)).toEqual(['item_1', 'item_2', 'item_3']);
    expect(content.height).toBe(130);
    ScrollViewUtil.setItemsFrameLoad(row, content, 0, 5, fill, done);
    expect([shown(content.children), done.mock.calls.length]).toEqual([[], 3]);
  });

  it('leaves a filling that was overtaken or whose content is gone', async () => {
    const content = column();
    const row = box('row', 100, 30);
    const [early, late] = [vi.fn(), vi.fn()];
    ScrollViewUtil.setItemsFrameLoad(row, content, 50, 5, null, early);
    ScrollViewUtil.setItemsFrameLoad(row, content, 7, 5, null, late);
    await pass(50);
    expect(shown(content.children)).toHaveLength(7);
    ScrollViewUtil.setItemsFrameLoad(row, content, 50, 5, null, late);
    content.destroy();
    await pass(50);
    expect([early.mock.calls.length, late.mock.calls.length]).toEqual([0, 1]);
  });

  it('uses no row that is being destroyed', () => {
    const content = column();
    box('old', 100, 30, content).destroy();
    ScrollViewUtil.setItemsFrameLoad(box('row', 100, 30), content, 2);
    expect(shown(content.children)).toEqual(['item_1', 'item_2']);
  });

  it('fills pages, and leaves them when there are none to fill', async () => {
    const view = box('pages', 200, 100, canvas());
    box('content', 200, 100, view);
    const pages = view.addComponent(PageView);
    const done = vi.fn();
    PageViewUtil.setItemsFrameLoad(box('page', 200, 100), pages, 3, undefined, null, done);
    expect(pages.getPages()).toHaveLength(1);
    await pass(50);
    PageViewUtil.setItemsFrameLoad(box('page', 200, 100), pages, 2, undefined, null, done);
    PageViewUtil.setItemsFrameLoad(box('page', 200, 100), pages, 0, undefined, null, done);
    expect([shown(pages.getPages()), done.mock.calls.length]).toEqual([['item_1', 'item_2'], 3]);
  });

  it.each([
    [4, 'scrolling'],
    [12, 'scroll-began'],
    [13, undefined],
  ])('names the event %i', (type, name) => expect(ScrollViewUtil.getEventByType(type)).toBe(name));
});
