import { component } from '../component';
import { balanceText, layoutText, type Run, type TextBlock } from '../text/layout';
import { plainStyle, type TextStyle } from '../text/style';
import { Drawable } from './drawable';

/**
 * How text and node get along: the node takes the text's size ("none"), the text breaks at the node's width and the
 * node grows downwards ("wrap"), the text shrinks into the node ("shrink") or ends in "…" ("clamp").
 */
export type Overflow = 'none' | 'wrap' | 'shrink' | 'clamp';

/** What every text on the screen has in common; `Label` and `RichText` say which runs it is made of. */
export abstract class TextView extends Drawable {
  readonly look = 'text';
  /** Letters that belong to a drawing, as on a medal's ribbon. Only they may be too small to be read on a phone. */
  ornament = false;
  /** Takes the place of its colour and its outline while it is grey; without one they stay. */
  greyColor = '';
  private _text = '';
  protected style: TextStyle = { ...plainStyle };
  private _align: 'left' | 'center' | 'right' = 'center';
  private _overflow: Overflow = 'none';
  private _lineHeight = 0;
  private _grey = false;
  /** The placed lines; the node has their size from the moment that the text is set. */
  block: TextBlock = { lines: [], lineHeight: 0, width: 0, height: 0 };
  private settled = false;

  protected abstract runs(): Run[];

  get text(): string {
    return this._text;
  }
  set text(value: string | number) {
    const text = String(value ?? '');
    if (text === this._text) return;
    this._text = text;
    this.layout();
  }
  get fontSize() {
    return this.style.size;
  }
  set fontSize(v: number) {
    this.restyle({ size: v });
  }
  get bold() {
    return this.style.bold;
  }
  set bold(v: boolean) {
    this.restyle({ bold: v });
  }
  get color() {
    return this.style.color;
  }
  set color(v: string | [string, string]) {
    if (v !== this.style.color) this.restyle({ color: v });
  }
  get outline() {
    return this.style.outline;
  }
  set outline(v: string) {
    this.restyle({ outline: v });
  }
  get outlineWidth() {
    return this.style.outlineWidth;
  }
  set outlineWidth(v: number) {
    this.restyle({ outlineWidth: v });
  }
  get align() {
    return this._align;
  }
  set align(v: 'left' | 'center' | 'right') {
    this._align = v;
    this.layout();
  }
  get overflow() {
    return this._overflow;
  }
  set overflow(v: Overflow) {
    this._overflow = v;
    this.layout();
  }
  /** 0 means 1.3 times the font size. */
  get lineHeight() {
    return this._lineHeight;
  }
  set lineHeight(v: number) {
    this._lineHeight = v;
    this.layout();
  }

  get grey() {
    return this._grey;
  }
  set grey(v: boolean) {
    if (v === this._grey) return;
    this._grey = v;
    this.layout();
  }

  override onSettings(): void {
    this.settled = true;
    this.layout();
  }

  override onLoad(): void {
    this.node.on('size-changed', this.fit, this);
  }

  private restyle(change: Partial<TextStyle>): void {
    this.style = { ...this.style, ...change };
    this.layout();
  }

  /** A box that changed its size breaks or shrinks its text anew. */
  private fit(): void {
    if (this._overflow !== 'none' && this.laidWidth !== this.node.width) this.layout();
  }
  private laidWidth = 0;

  protected layout(): void {
    if (!this.settled) return;
    const { node, _overflow: overflow } = this;
    const lineHeight = this._lineHeight || undefined;
    this.laidWidth = node.width;
    if (overflow === 'none') {
      this.block = layoutText(this.shownRuns(), { lineHeight });
      node.setSize(this.block.width, this.block.height);
    } else if (overflow === 'wrap') {
      const wrapAt = node.width;
      this.block =
        this._align === 'center'
          ? balanceText(this.shownRuns(), wrapAt, lineHeight)
          : layoutText(this.shownRuns(), { lineHeight, wrapAt });
      node.setSize(wrapAt, this.block.height);
    } else if (overflow === 'clamp') {
      const full = layoutText(this.shownRuns(), { lineHeight, wrapAt: node.width });
      const maxLines = Math.max(1, Math.floor(node.height / full.lineHeight));
      this.block = layoutText(this.shownRuns(), { lineHeight, wrapAt: node.width, maxLines });
    } else {
      this.block = this.shrunk(lineHeight);
    }
    this.redraw();
  }

  private shownRuns(): Run[] {
    const { greyColor: color } = this;
    const runs = this.runs();
    if (!this._grey || !color) return runs;
    return runs.map(run => ({ ...run, style: { ...run.style, color, outline: '' } }));
  }

  private shrunk(lineHeight?: number): TextBlock {
    const { width, height } = this.node;
    const block = layoutText(this.shownRuns(), { lineHeight });
    const scale = Math.min(1, width / (block.width || 1), height / (block.height || 1));
    if (scale >= 1) return block;
    const smaller = (r: Run) => ({ ...r, style: { ...r.style, size: r.style.size * scale } });
    return layoutText(this.shownRuns().map(smaller), { lineHeight: block.lineHeight * scale });
  }
}

/** One text in one style. */
@component('Label')
export class Label extends TextView {
  protected runs(): Run[] {
    return [{ text: this.text, style: this.style }];
  }
}
