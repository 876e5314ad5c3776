import { Component, clamp, component, Layout, type Node, ScrollView } from '#engine';
import type { Shape } from './tiles';

/** Width of a tile: narrower ones would be hard to read, wider ones look empty. */
const WIDTH = { least: 300, most: 417 };
const HIGHEST = 228;

/**
 * Gives the tiles a size with which all columns are seen, or else a part of the next one, and itself the width for
 * them in the scroll view around it.
 */
@component('RoomGrid')
export class RoomGrid extends Component {
  private shape: Shape = { columns: 0, isFixed: false };

  override onLoad(): void {
    this.node.parent!.on('size-changed', this.arrange, this);
  }

  fit(shape: Shape): void {
    this.shape = shape;
    this.arrange();
  }

  private arrange(): void {
    const { columns, isFixed } = this.shape;
    const { width, height } = this.node.parent!;
    const layout = this.getComponent(Layout)!;
    layout.columns = isFixed ? columns : 0;
    layout.rows = isFixed ? 0 : 2;
    const around = layout.paddingLeft + layout.paddingRight + layout.spacingX * (columns - 1);
    const tileWidth = clamp((width - around) / columns, WIDTH.least, WIDTH.most);
    const tileHeight = Math.min(HIGHEST, (height - layout.spacingY) / 2);
    for (const tile of this.node.children) tile.setSize(tileWidth, tileHeight);
    this.node.setSize(Math.max(width, around + tileWidth * columns), height);
  }

  /** Scrolls back to the start, or so far that the whole of a tile is seen. */
  scrollTo(tile?: Node): void {
    const { node } = this;
    const layout = this.getComponent(Layout)!;
    layout.updateLayout();
    const end = tile ? (node.width + tile.width) / 2 + tile.x + layout.paddingRight : 0;
    node.parent!.getComponent(ScrollView)!.scrollToOffset({ x: Math.max(0, end - node.parent!.width) });
  }
}
