import { Component, clamp, component, fields, instantiate, Node } from '#engine';
import { ScrollView } from '#engine/widgets/scrollView';

/** Receives the data of an item, its node, the item's place among those that are kept, and its index in the list. */
type Fill<T> = (data: T, item: Node, slot: number, index: number) => void;

/**
 * A list that keeps only as many item nodes as fit into the window and two more, and moves them along as the player
 * scrolls. What the screen does not bind is taken from the scroll view: its content, its window, and the content's
 * first child as the template.
 */
@component('RepeatScrollViewComponent')
export class RepeatScrollViewComponent extends fields(Component, {
  scrollView: ScrollView,
  viewContent: Node,
  maskNode: Node,
  itemPrefab: Node,
}) {
  spacing = 0;

  dataList: unknown[] = [];
  _setItemFunction: Fill<unknown> | null = null;
  cachePool: Node[] = [];
  /** The nodes in use by the index of their items. */
  showItemList = new Map<number, Node>();
  itemSpacing = 0;
  /** Where the first item stands, along the direction of the list. */
  initPos = 0;
  needSize = 0;
  visibleSize = 0;
  curOffset = 0;
  /** The first item of the window. */
  miniIdx = 0;
  maxNum = 0;

  setData(list: unknown[]): void {
    this.dataList = list;
  }

  setItemFunction<T>(fill: Fill<T>): void {
    this._setItemFunction = fill as Fill<unknown>;
  }

  show<T>(list: T[], fill: Fill<T>): void {
    this.setData(list);
    this.setItemFunction(fill);
    this.findParts();
    const { node } = this.scrollView;
    node.off('scrolling', this.onScrolling, this);
    this.measure();
    this.cachePool = [];
    this.showItemList = new Map();
    this.miniIdx = 0;
    this.viewContent.destroyAllChildren();
    for (let i = 0; i < this.maxNum && list[i]; i++) {
      const item = instantiate(this.itemPrefab);
      this.viewContent.addChild(item);
      this.place(item, i, i);
    }
    node.on('scrolling', this.onScrolling, this);
    this.onScrolling();
  }

  /** Scrolls at once so that an item stands first in the window. The end of the list is one unit short of it. */
  jumpToIndex(index: number): void {
    const target = Math.min(index, this.dataList.length - 1) * this.itemSpacing;
    const end = this.needSize - this.visibleSize;
    const offset = Math.max(0, target >= end ? end - 1 : target);
    this.scrollView.scrollToOffset(this.isVertical ? { y: offset } : { x: offset });
    this.onScrolling();
  }

  /** Moves the nodes that have left the window to the items that have come into it. */
  refresh(): void {
    const offset = clamp(this.curOffset, 0, this.needSize - this.visibleSize);
    const first = Math.floor(offset / this.itemSpacing);
    if (first === this.miniIdx) return;
    this.miniIdx = first;
    for (const [index, item] of this.showItemList) {
      if (index >= first && index < first + this.maxNum) continue;
      this.showItemList.delete(index);
      this.cachePool.push(item);
    }
    const end = Math.min(first + this.maxNum, this.dataList.length);
    for (let index = first; index < end; index++) {
      if (this.showItemList.has(index)) continue;
      const item = this.cachePool.pop();
      if (item) this.place(item, index - first, index);
      else console.error('obj is null！');
    }
  }

  private get isVertical(): boolean {
    return this.scrollView.vertical;
  }

  private onScrolling(): void {
    const { x, y } = this.scrollView.getScrollOffset();
    this.curOffset = this.isVertical ? y : -x;
    this.refresh();
  }

  private findParts(): void {
    this.scrollView ??= this.node.getComponentInChildren(ScrollView) as ScrollView;
    this.viewContent ??= this.scrollView.content;
    this.maskNode ??= this.scrollView.view;
    this.itemPrefab ??= this.viewContent.children[0];
    // The template must outlive the content's children.
    if (this.itemPrefab.parent === this.viewContent) this.itemPrefab.removeFromParent();
  }

  private measure(): void {
    const { itemPrefab: item, viewContent: content, maskNode, spacing } = this;
    if (this.isVertical) {
      this.itemSpacing = item.height + spacing;
      this.visibleSize = maskNode.height;
    } else {
      this.itemSpacing = item.width + spacing;
      this.visibleSize = maskNode.width;
    }
    this.maxNum = Math.floor(this.visibleSize / this.itemSpacing) + 2;
    this.needSize = this.dataList.length * this.itemSpacing;
    if (this.isVertical) {
      content.height = this.needSize;
      this.initPos = (1 - content.anchorY) * content.height - (1 - item.anchorY) * item.height;
    } else {
      content.width = this.needSize;
      this.initPos = item.anchorX * item.width - content.anchorX * content.width;
    }
  }

  private place(item: Node, slot: number, index: number): void {
    const way = index * this.itemSpacing;
    if (this.isVertical) item.setPosition(0, this.initPos - way);
    else item.setPosition(this.initPos + way, 0);
    item.active = true;
    this.showItemList.set(index, item);
    const data = this.dataList[index];
    if (data !== undefined && data !== null) this._setItemFunction?.(data, item, slot, index);
  }
}

/** The name under which the screens look the list up. */
@component('RepeatScrollView')
export class RepeatScrollView extends RepeatScrollViewComponent {}
