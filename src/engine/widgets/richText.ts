import { clamp } from '../clamp';
import { component } from '../component';
import { ownBox, toLocal } from '../geometry';
import { claim, type Touch } from '../input/touch';
import type { Run } from '../text/layout';
import { callHandler, type Handler } from './handler';
import { TextView } from './label';
import { parseMarkup } from './markup';

/** Text with markup for colours, sizes and links; see `markup.ts`. */
@component('RichText')
export class RichText extends TextView {
  /**
   * What a tap on `<link=name>` calls, by the link's name. The text itself can't name a handler, because it may come
   * from outside.
   */
  links: Record<string, Handler> = {};

  protected runs(): Run[] {
    return parseMarkup(this.text, this.style);
  }

  /** A text without links leaves touches to what is behind it. */
  override onEnable(): void {
    if (!Object.keys(this.links).length) return;
    this.node.on('touch-start', this.press, this);
    this.node.on('touch-end', this.follow, this);
  }

  override onDisable(): void {
    this.node.off('touch-start', this.press, this);
    this.node.off('touch-end', this.follow, this);
  }

  private press(touch: Touch): void {
    if (this.linkAt(touch)) claim(touch, this.node);
  }

  private follow(touch: Touch): void {
    const link = this.linkAt(touch);
    if (!link || touch.holder !== this.node || !Object.hasOwn(this.links, link)) return;
    callHandler(this.node, this.links[link], touch, link);
  }

  /** The link under a finger, which may also be a little above or below the text. */
  private linkAt(touch: Touch): string | undefined {
    const { node, block, align } = this;
    const { x, y } = toLocal(node, touch);
    const box = ownBox(node);
    const top = box.y + (box.height + block.height) / 2;
    const row = Math.floor((top - y) / block.lineHeight);
    const line = block.lines[clamp(row, 0, block.lines.length - 1)];
    if (!line) return undefined;
    const free = box.width - line.width;
    const left = x - box.x - (align === 'left' ? 0 : align === 'right' ? free : free / 2);
    return line.runs.find(r => left >= r.x && left < r.x + r.width)?.link;
  }
}
