import { clamp } from '../clamp';
import { Component, component } from '../component';
import { Sprite } from './sprite';

/** Brings a share into 0..1; what is no number counts as nothing. */
export const toShare = (value: number): number => clamp(value || 0, 0, 1);

/** A bar that shows how much of something is done. */
@component('Progress')
export class Progress extends Component {
  /** Name of the node below that is the bar; empty when the node itself is. */
  bar = '';
  /** Width of the full bar, which stands at its left edge. With 0 the bar's sprite shows a part of its picture. */
  total = 0;
  private _progress = 0;

  /** 0..1 */
  get progress() {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = toShare(value);
    this.refresh();
  }

  override onLoad(): void {
    this.refresh();
  }

  private refresh(): void {
    const bar = this.bar ? this.node.find(this.bar) : this.node;
    if (!bar) return;
    if (this.total) {
      bar.width = this.total * this._progress;
      // A nine-slice picture can't be narrower than its two ends.
      bar.opacity = this._progress > 0 ? 255 : 0;
    } else {
      const sprite = bar.getComponent(Sprite);
      if (sprite) sprite.amount = this._progress;
    }
  }
}
