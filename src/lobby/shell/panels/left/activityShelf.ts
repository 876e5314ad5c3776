import { component, Layout } from '#engine';

const COLUMN = 4;

/** Puts a few activities below each other, and more of them into two columns. */
@component('ActivityShelf')
export class ActivityShelf extends Layout {
  override settle(): void {
    const shown = this.node.children.filter(entry => entry.active);
    this.columns = shown.length > COLUMN ? 2 : 1;
    const width = Math.max(0, ...shown.map(entry => entry.width));
    this.node.width = shown.length && this.columns * (width + this.spacingX) - this.spacingX;
    super.settle();
  }
}
