import { frameAt } from '../assets/frameAt';
import type { Frame } from '../assets/picture';
import { clamp } from '../clamp';
import { component } from '../component';
import { Drawable } from './drawable';

export type Fill = 'none' | 'horizontal' | 'radial';

/** Shows a frame in the node's size. One that was given a colour instead of a frame is a plain area of it. */
@component('Sprite')
export class Sprite extends Drawable {
  readonly look = 'sprite';
  /** Decided by the settings; a colour that comes later only tints. */
  isPlain: boolean | undefined;
  private _frame: Frame | null = null;
  private _color = '#FFFFFF';
  private _grey = false;
  private _fill: Fill = 'none';
  private _amount = 1;
  /** The node follows the frame's size until somebody gives it one. */
  private followsFrame = false;

  get frame() {
    return this._frame;
  }
  set frame(frame: Frame | null) {
    if (frame === this._frame) return;
    this._frame = frame;
    this.isPlain = false;
    if (frame && this.node) this.takeSize(frame);
    this.redraw();
  }

  /** The address of the frame: "bundle:path", or a path in the screen's own bundle. */
  set src(address: string) {
    this.frame = frameAt(address);
  }

  /** Multiplied with the picture. */
  get color() {
    return this._color;
  }
  set color(value: string) {
    this.isPlain ??= true;
    if (value === this._color) return;
    this._color = value;
    this.redraw();
  }

  get grey() {
    return this._grey;
  }
  set grey(value: boolean) {
    if (value === this._grey) return;
    this._grey = value;
    this.redraw();
  }

  /** Shows only a part of the picture: from the left, or clockwise from the top. */
  get fill() {
    return this._fill;
  }
  set fill(value: Fill) {
    this._fill = value;
    this.redraw();
  }

  get amount() {
    return this._amount;
  }
  set amount(value: number) {
    const amount = clamp(value, 0, 1);
    if (amount === this._amount) return;
    this._amount = amount;
    this.redraw();
  }

  override onSettings(): void {
    this.isPlain ??= false;
    if (this._frame) this.takeSize(this._frame);
  }

  private takeSize(frame: Frame): void {
    const { node } = this;
    if (node.width === 0 && node.height === 0) this.followsFrame = true;
    if (this.followsFrame) node.setSize(frame.width, frame.height);
  }
}
