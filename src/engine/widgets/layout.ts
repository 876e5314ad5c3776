import { component } from '../component';
import type { Node } from '../node';
import { settleLater, settleWithin } from '../settle';
import { placeCorner } from './placing';
import { withSettings } from './setting';

const shares = { left: 0, top: 0, center: 0.5, right: 1, bottom: 1 };

const defaults = {
  type: 'row' as 'row' | 'column' | 'grid',
  /**
   * Whether sizes follow: "container" makes the node as long as its children need (a row longer, a column or a grid
   * higher, a grid of fixed `rows` wider), "children" shares the node out among them.
   */
  resize: 'none' as 'none' | 'container' | 'children',
  /** A grid of so many columns, or else of so many rows; with neither, a line takes what fits into the node's width. */
  columns: 0,
  rows: 0,
  paddingLeft: 0,
  paddingRight: 0,
  paddingTop: 0,
  paddingBottom: 0,
  spacingX: 0,
  spacingY: 0,
  /** Where the children stand when there is room left. Null: from the upper left, centred across a row or a column. */
  alignX: null as 'left' | 'center' | 'right' | null,
  alignY: null as 'top' | 'center' | 'bottom' | null,
};

/**
 * Arranges the children that are shown, in their order: once before the next frame is drawn when anything about them
 * has changed, or at once with `updateLayout`.
 */
@component('Layout')
export class Layout extends withSettings(defaults) {
  private isArranging = false;

  /** All four sides at once. */
  set padding(value: number) {
    this.paddingLeft = this.paddingRight = this.paddingTop = this.paddingBottom = value;
  }

  /** Both directions at once. */
  set spacing(value: number) {
    this.spacingX = this.spacingY = value;
  }

  override onLoad(): void {
    for (const event of ['child-added', 'child-removed', 'child-changed', 'size-changed']) {
      this.node.on(event, this.onSettingChanged, this);
    }
  }

  override onEnable(): void {
    settleLater(this);
  }

  onSettingChanged(): void {
    if (!this.isArranging) settleLater(this);
  }

  /** Arranges the children now, after the layouts among them. */
  updateLayout(): void {
    settleWithin(this.node);
    this.settle();
  }

  settle(): void {
    const shown = this.node.children.filter(c => c.active && c.isValid);
    if (!this.enabled || !this.isValid) return;
    this.isArranging = true;
    try {
      if (this.type === 'grid' && shown.length) this.arrangeGrid(shown);
      else this.arrangeLine(shown, this.type === 'row' || (this.type === 'grid' && this.growsWider));
    } finally {
      this.isArranging = false;
    }
  }

  private get innerWidth(): number {
    return this.node.width - this.paddingLeft - this.paddingRight;
  }
  private get innerHeight(): number {
    return this.node.height - this.paddingTop - this.paddingBottom;
  }

  private get growsWider(): boolean {
    return this.rows > 0 && !this.columns;
  }

  private arrangeLine(shown: Node[], isRow: boolean): void {
    const { node, resize, paddingLeft, paddingTop } = this;
    const gap = isRow ? this.spacingX : this.spacingY;
    const gaps = gap * Math.max(0, shown.length - 1);
    if (resize === 'children') {
      const each = ((isRow ? this.innerWidth : this.innerHeight) - gaps) / shown.length;
      for (const child of shown) {
        if (isRow) child.width = each;
        else child.height = each;
      }
    }
    const length = shown.reduce((sum, c) => sum + (isRow ? c.width : c.height), gaps);
    if (resize === 'container') {
      if (isRow) node.width = paddingLeft + length + this.paddingRight;
      else node.height = paddingTop + length + this.paddingBottom;
    }
    const alignX = shares[this.alignX ?? (isRow ? 'left' : 'center')];
    const alignY = shares[this.alignY ?? (isRow ? 'center' : 'top')];
    let at = isRow ? (this.innerWidth - length) * alignX : (this.innerHeight - length) * alignY;
    for (const child of shown) {
      const left = isRow ? at : (this.innerWidth - child.width) * alignX;
      const top = isRow ? (this.innerHeight - child.height) * alignY : at;
      placeCorner(child, paddingLeft + left, paddingTop + top);
      at += gap + (isRow ? child.width : child.height);
    }
  }

  /** All cells are as large as the largest child, and each child stands in the middle of its own. */
  private arrangeGrid(shown: Node[]): void {
    const { node, resize, spacingX, spacingY, paddingLeft, paddingTop } = this;
    let width = Math.max(...shown.map(c => c.width));
    let height = Math.max(...shown.map(c => c.height));
    const fitting = Math.floor((this.innerWidth + spacingX) / (width + spacingX));
    const columns = this.columns || (this.rows ? Math.ceil(shown.length / this.rows) : Math.max(1, fitting));
    const rows = Math.ceil(shown.length / columns);
    if (resize === 'children') {
      width = (this.innerWidth - (columns - 1) * spacingX) / columns;
      height = (this.innerHeight - (rows - 1) * spacingY) / rows;
      for (const child of shown) child.setSize(width, height);
    }
    const blockWidth = Math.min(columns, shown.length) * (width + spacingX) - spacingX;
    const blockHeight = rows * (height + spacingY) - spacingY;
    if (resize === 'container') {
      if (this.growsWider) node.width = paddingLeft + blockWidth + this.paddingRight;
      else node.height = paddingTop + blockHeight + this.paddingBottom;
    }
    const left = paddingLeft + (this.innerWidth - blockWidth) * shares[this.alignX ?? 'left'];
    const top = paddingTop + (this.innerHeight - blockHeight) * shares[this.alignY ?? 'top'];
    shown.forEach((child, i) => {
      const x = (i % columns) * (width + spacingX) + (width - child.width) / 2;
      const y = Math.floor(i / columns) * (height + spacingY) + (height - child.height) / 2;
      placeCorner(child, left + x, top + y);
    });
  }
}
