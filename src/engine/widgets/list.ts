import { component } from '../component';
import { instantiate } from '../instantiate';
import type { Node } from '../node';
import { settleLater, settleWithin } from '../settle';
import { callHandler, type Handler } from './handler';
import { ListItem } from './listItem';
import { type Lines, lineAt, placeLines, stretchLine } from './listLines';
import { placeCorner } from './placing';
import { inBounds, shift } from './scrollMotion';
import { ScrollView } from './scrollView';

/** More rounds than this only happen when rows change their size each time that they are filled. */
const MAX_ROUNDS = 10;

/**
 * A list of any length that has nodes only for the rows in view. The content's first child is the template of the
 * rows, and `render` fills a copy of it for every row that comes into view.
 */
@component('List')
export class List extends ScrollView {
  /** Receives a row's node and its index. */
  render: Handler = '';
  /** How long each row is, where that is known before it has been filled; else its node's size counts after that. */
  lengthOf: ((index: number) => number) | null = null;
  /** Rows side by side, or below each other in a horizontal list; they are all as long as the template then. */
  columns = 1;
  spacingX = 0;
  spacingY = 0;
  /** Room before the first row and after the last one. */
  padding = 0;
  selectMode: 'none' | 'single' | 'multi' = 'none';
  /** Receives an index, whether that row is selected now, and `data`, after a change by tap or by code. */
  onSelect: Handler = '';
  /** Receives the node of a tapped row, its index and `data`. */
  onTap: Handler = '';

  private count = 0;
  private template: Node | null = null;
  private lines: Lines = [0];
  private rows = new Map<number, Node>();
  private spare: Node[] = [];
  private first = 0;
  private last = -1;
  private selected: number[] = [];
  private isFilling = false;

  /** How many rows the list has. Setting it fills the rows in view anew, also when the number is the same. */
  get numItems(): number {
    return this.count;
  }
  set numItems(count: number) {
    this.count = count;
    this.selected = this.selected.filter(index => index < count);
    if (this.life.loaded) this.refill();
  }

  /** The node that shows a row, null while the row is out of view. */
  getItemByListId(index: number): Node | null {
    return this.rows.get(index) ?? null;
  }

  updateItem(index: number): void {
    const row = this.rows.get(index);
    if (!row) return;
    this.fill(row, index);
    this.rowsChanged();
  }

  updateAll(): void {
    if (this.life.loaded) this.refresh(true);
  }

  /** Brings a row to the start of the view. */
  scrollTo(index: number, seconds = 0): void {
    const line = Math.floor(index / this.columns);
    const offset = line > 0 ? this.lines[Math.min(line, this.lines.length - 1)] : 0;
    this.scrollToOffset(this.horizontal ? { x: offset } : { y: offset }, seconds);
  }

  /** The selected row, -1 without one. */
  get selectedId(): number {
    return this.selected[0] ?? -1;
  }
  set selectedId(index: number) {
    if (index >= 0) this.select(index);
    else for (const one of this.selected) this.select(one, false);
  }

  get selectedIds(): readonly number[] {
    return this.selected;
  }

  select(index: number, isSelected = true): void {
    if (this.selectMode === 'none' || this.selected.includes(index) === isSelected) return;
    const others = this.selectMode === 'multi' ? this.selected.filter(one => one !== index) : [];
    this.selected = isSelected ? [...others, index] : others;
    for (const [one, row] of this.rows) this.mark(row, one);
    callHandler(this.node, this.onSelect, index, isSelected, this.data);
  }

  tapped(item: ListItem): void {
    const { listId } = item;
    this.select(listId, this.selectMode === 'single' || !this.selected.includes(listId));
    callHandler(this.node, this.onTap, item.node, listId, this.data);
  }

  override onSettings(): void {
    this.vertical = !this.horizontal;
  }

  override onLoad(): void {
    const { content } = this;
    this.rows = new Map();
    this.spare = [];
    if (!this.template) {
      this.template = content.children[0] ?? null;
      this.template?.removeFromParent();
    }
    content.destroyAllChildren();
    content.on('child-changed', this.rowsChanged, this);
    super.onLoad();
    this.refill();
  }

  protected override refit(): void {
    super.refit();
    this.refresh();
  }

  protected override onMoved(): void {
    this.refresh();
  }

  private rowsChanged(): void {
    if (!this.isFilling) settleLater(this);
  }

  /** Rows may grow or shrink long after they have been filled, when their pictures have come. */
  settle(): void {
    if (this.measureRows()) this.refresh();
  }

  private get gap(): number {
    return this.horizontal ? this.spacingX : this.spacingY;
  }

  private lengthOfRow(row: Node): number {
    return this.horizontal ? row.width : row.height;
  }

  private refill(): void {
    const { template, lines, lengthOf, gap } = this;
    if (!template) return;
    const usual = this.lengthOfRow(template);
    const known = this.columns === 1 ? lines.length - 1 : 0;
    const length = (i: number) => lengthOf?.(i) ?? (i < known ? lines[i + 1] - lines[i] - gap : usual);
    this.lines = placeLines(Math.ceil(this.count / this.columns), length, gap, this.padding);
    // The rows that its new length brings into view are filled below.
    this.isFilling = true;
    this.takeLength();
    this.isFilling = false;
    this.refresh(true);
  }

  private takeLength(): void {
    const { content, lines } = this;
    const last = lines.length - 1;
    const length = lines[last] - (last ? this.gap : 0) + this.padding;
    if (this.horizontal) content.width = length;
    else content.height = length;
  }

  /** Takes over what rows have become longer or shorter than their lines, and answers whether there were any. */
  private measureRows(): boolean {
    if (this.columns > 1 || this.lengthOf) return false;
    const { lines, gap, axes } = this;
    const axis = this.horizontal ? axes.x : axes.y;
    const isAtEnd = axis.state === 'rest' && axis.max > 0 && axis.offset >= axis.max;
    let hasChanged = false;
    for (const [index, row] of this.rows) {
      const more = this.lengthOfRow(row) - (lines[index + 1] - lines[index] - gap);
      if (!more) continue;
      hasChanged = true;
      // What begins before the view grows away from it, so that nothing in view jumps.
      if (lines[index] < axis.offset) shift(axis, more);
      stretchLine(lines, index, more);
    }
    if (!hasChanged) return false;
    this.takeLength();
    for (const [index, row] of this.rows) this.put(row, index);
    if (isAtEnd) this.scrollToOffset(this.horizontal ? { x: axis.max } : { y: axis.max });
    return true;
  }

  /** Gives every row in view a node, first of all those that have left it. */
  private refresh(refillAll = false): void {
    if (this.isFilling || !this.template) return;
    this.isFilling = true;
    try {
      let all = refillAll;
      for (let round = 0; round < MAX_ROUNDS; round++) {
        const first = this.firstLine();
        const last = this.lastLine(first);
        if (!all && first === this.first && last === this.last) break;
        this.first = first;
        this.last = last;
        this.recycle(all);
        all = false;
        settleWithin(this.content);
        this.measureRows();
      }
    } finally {
      this.isFilling = false;
    }
  }

  private firstLine(): number {
    const axis = this.horizontal ? this.axes.x : this.axes.y;
    return lineAt(this.lines, inBounds(axis, axis.offset));
  }

  /** Always as many lines as a view of usual rows can show at most, so that scrolling makes no nodes. */
  private lastLine(first: number): number {
    const { lines, template, gap } = this;
    const axis = this.horizontal ? this.axes.x : this.axes.y;
    const usual = Math.max(1, this.lengthOfRow(template as Node) + gap);
    const seen = lineAt(lines, inBounds(axis, axis.offset) + axis.view);
    return Math.min(lines.length - 2, Math.max(seen, first + Math.floor(axis.view / usual) + 1));
  }

  private recycle(all: boolean): void {
    const { rows, spare, columns } = this;
    const start = this.first * columns;
    const end = Math.min(this.count, (this.last + 1) * columns);
    for (const [index, row] of rows) {
      if (index >= start && index < end) continue;
      rows.delete(index);
      spare.push(row);
    }
    for (let index = start; index < end; index++) {
      const shown = rows.get(index);
      if (shown && !all) continue;
      const row = shown ?? spare.pop() ?? this.makeRow();
      rows.set(index, row);
      row.active = true;
      this.fill(row, index);
    }
    for (const row of spare) row.active = false;
  }

  private makeRow(): Node {
    const row = instantiate(this.template as Node);
    const isTappable = this.selectMode !== 'none' || this.onTap !== '';
    if (isTappable && !row.getComponent(ListItem)) row.addComponent(ListItem);
    this.content.addChild(row);
    return row;
  }

  private fill(row: Node, index: number): void {
    this.put(row, index);
    this.mark(row, index);
    const { width, height } = row;
    callHandler(this.node, this.render, row, index);
    if (row.width !== width || row.height !== height) this.put(row, index);
  }

  private put(row: Node, index: number): void {
    const { content, columns, spacingX, spacingY } = this;
    const along = this.lines[Math.floor(index / columns)];
    const place = (index % columns) - (columns - 1) / 2;
    if (this.horizontal) {
      placeCorner(row, along, (content.height - row.height) / 2 + place * (row.height + spacingY));
    } else {
      placeCorner(row, (content.width - row.width) / 2 + place * (row.width + spacingX), along);
    }
  }

  private mark(row: Node, index: number): void {
    row.getComponent(ListItem)?.show(this, index, this.selected.includes(index));
  }
}
