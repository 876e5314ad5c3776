import { Component } from '../component';
import { hitTest } from '../input/hitTest';
import { claim, type Touch } from '../input/touch';
import type { Node } from '../node';
import type { Point } from '../placed';
import { Drawable } from './drawable';
import { dropPressed, showPressed } from './pressLook';

/** Milliseconds in which a second tap at the same place belongs to the first. */
const DOUBLE_TAP = 400;
const SAME_PLACE = 40;

/** The last tap that was answered, where it began, and by which node, unless that has been hidden since. */
export const answered = { by: null as Node | null, at: Number.NEGATIVE_INFINITY, x: 0, y: 0 };

const sceneOf = (node: Node): Node => (node.parent ? sceneOf(node.parent) : node);

/**
 * The second half of a double tap whose first half has closed or opened something. The player means what was there, and
 * not what lies under his finger now: it may be a price.
 */
export function isStray({ x, y }: Point, node: Node): boolean {
  const { by, at } = answered;
  const isSoon = performance.now() - at < DOUBLE_TAP;
  if (by === node || !isSoon || Math.hypot(x - answered.x, y - answered.y) >= SAME_PLACE) return false;
  // Where the first one still lies, as on a number pad, he has gone on to its neighbour.
  return !by || hitTest(sceneOf(node), answered) !== by;
}

/** A widget that answers taps. It shows the press, and turns grey while it takes none. */
export abstract class Tappable extends Component {
  /** False for a widget that keeps its colours while it takes no taps, such as the chosen one of a row of tabs. */
  greys = true;
  protected showsPress = true;
  private _interactable = true;
  private _looksOff = false;
  private finger: number | null = null;

  protected abstract onTapped(touch: Touch): void;

  get interactable() {
    return this._interactable;
  }
  set interactable(value: boolean) {
    if (value === this._interactable) return;
    this._interactable = value;
    this.refreshGrey();
  }

  /** Grey although it takes taps, which tell why it does nothing else now. */
  get looksOff() {
    return this._looksOff;
  }
  set looksOff(value: boolean) {
    if (value === this._looksOff) return;
    this._looksOff = value;
    this.refreshGrey();
  }

  override onLoad(): void {
    if (this.isOff) this.refreshGrey();
  }

  override onEnable(): void {
    this.node.on('touch-start', this.fingerDown, this);
    this.node.on('touch-end', this.fingerUp, this);
    this.node.on('touch-cancel', this.fingerGone, this);
  }

  override onDisable(): void {
    this.node.off('touch-start', this.fingerDown, this);
    this.node.off('touch-end', this.fingerUp, this);
    this.node.off('touch-cancel', this.fingerGone, this);
    this.finger = null;
    dropPressed(this.node);
    // A box that asks the next question in its place is another one.
    if (answered.by === this.node) answered.by = null;
  }

  private fingerDown(touch: Touch): void {
    if (!claim(touch, this.node) || !this._interactable || this.finger !== null) return;
    if (isStray(touch, this.node)) return;
    this.finger = touch.id;
    if (this.showsPress) showPressed(this.node, true);
  }

  private fingerUp(touch: Touch): void {
    if (!this.fingerGone(touch) || !this._interactable || touch.held) return;
    Object.assign(answered, { by: this.node, x: touch.startX, y: touch.startY });
    this.onTapped(touch);
    // A slow phone hears the second half only when all this is done.
    answered.at = performance.now();
  }

  private fingerGone(touch: Touch): boolean {
    if (this.finger !== touch.id) return false;
    this.finger = null;
    if (this.showsPress) showPressed(this.node, false);
    return true;
  }

  private get isOff(): boolean {
    return !this._interactable || this._looksOff;
  }

  private refreshGrey(): void {
    if (this.greys) for (const part of partsOf(this.node)) part.grey = this.isOff;
  }
}

/** What is drawn at and below a node, without other widgets inside it. */
function partsOf(node: Node): Drawable[] {
  const own = node.children.filter(child => !child.getComponent(Tappable));
  return [...node.getComponents(Drawable), ...own.flatMap(partsOf)];
}
