import { type Change, Changed } from './changes';
import { clamp } from './clamp';

export interface Point {
  x: number;
  y: number;
}

export interface Rect extends Point {
  width: number;
  height: number;
}

/**
 * Where a node is, how large, and how much of it can be seen. A position is relative to the parent's anchor, y points
 * up, angles turn counter-clockwise in degrees, and opacity runs from 0 to 255.
 */
export abstract class Placed {
  private _x = 0;
  private _y = 0;
  private _scaleX = 1;
  private _scaleY = 1;
  private _angle = 0;
  private _opacity = 255;
  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;

  /** Says that something about the node must be drawn afresh. */
  abstract touch(change: Change): void;
  /** Tells those who arrange themselves by it. */
  protected abstract resized(): void;

  get x() {
    return this._x;
  }
  set x(v: number) {
    if (v !== this._x) {
      this._x = v;
      this.touch(Changed.place);
    }
  }
  get y() {
    return this._y;
  }
  set y(v: number) {
    if (v !== this._y) {
      this._y = v;
      this.touch(Changed.place);
    }
  }
  get scaleX() {
    return this._scaleX;
  }
  set scaleX(v: number) {
    if (v !== this._scaleX) {
      this._scaleX = v;
      this.touch(Changed.place);
    }
  }
  get scaleY() {
    return this._scaleY;
  }
  set scaleY(v: number) {
    if (v !== this._scaleY) {
      this._scaleY = v;
      this.touch(Changed.place);
    }
  }
  /** Both axes at once; reads as the horizontal one. */
  get scale() {
    return this._scaleX;
  }
  set scale(v: number) {
    this.scaleX = v;
    this.scaleY = v;
  }
  get angle() {
    return this._angle;
  }
  set angle(v: number) {
    if (v !== this._angle) {
      this._angle = v;
      this.touch(Changed.place);
    }
  }
  get opacity() {
    return this._opacity;
  }
  set opacity(v: number) {
    const value = clamp(v, 0, 255);
    if (value !== this._opacity) {
      this._opacity = value;
      this.touch(Changed.opacity);
    }
  }

  setPosition(x: number, y: number): void {
    this.x = x;
    this.y = y;
  }

  get position(): Point {
    return { x: this._x, y: this._y };
  }

  get width() {
    return this._width;
  }
  set width(v: number) {
    this.setSize(v, this._height);
  }
  get height() {
    return this._height;
  }
  set height(v: number) {
    this.setSize(this._width, v);
  }
  get anchorX() {
    return this._anchorX;
  }
  get anchorY() {
    return this._anchorY;
  }

  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.touch(Changed.look);
    this.resized();
  }

  setAnchor(x: number, y: number): void {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    this.touch(Changed.look);
    this.resized();
  }
}
