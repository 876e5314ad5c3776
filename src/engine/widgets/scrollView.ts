import { component } from '../component';
import { toLocal } from '../geometry';
import { DRAG, takeOver } from '../input/pointer';
import type { Touch } from '../input/touch';
import type { Wheel } from '../input/wheel';
import type { Point } from '../placed';
import { ScrollArea } from './scrollArea';
import { type Axis, hold, inBounds, letGo, pull } from './scrollMotion';

export { type ScrollEvent, scrollEvents } from './scrollArea';

/** A finger on content that is faster than this stops it and presses nothing below. */
const FAST = 150;

/** A content that fingers and the mouse wheel move. Of several inside each other, the innermost takes its own direction. */
@component('ScrollView')
export class ScrollView extends ScrollArea {
  /** Whether the content runs on when the finger lets go of it. */
  inertia = true;
  private finger: number | null = null;
  private isDragging = false;
  private fingerAt: Point = { x: 0, y: 0 };

  override onEnable(): void {
    this.finger = null;
    this.node.on('touch-start', this.fingerDown, this);
    this.node.on('touch-move', this.fingerMoves, this);
    this.node.on('touch-end', this.fingerUp, this);
    this.node.on('touch-cancel', this.fingerGone, this);
    this.node.on('wheel', this.wheelTurns, this);
    super.onEnable();
  }

  override onDisable(): void {
    this.node.off('touch-start', this.fingerDown, this);
    this.node.off('touch-move', this.fingerMoves, this);
    this.node.off('touch-end', this.fingerUp, this);
    this.node.off('touch-cancel', this.fingerGone, this);
    this.node.off('wheel', this.wheelTurns, this);
    this.finger = null;
    this.release();
  }

  /** Where the content is drawn to when a finger lets go of it; null lets it run out. */
  protected homeFor(_axis: Axis): number | null {
    return null;
  }

  /** Where a turn of the wheel by `way` draws the content. */
  protected wheelHome(axis: Axis, way: number): number {
    return inBounds(axis, (axis.home ?? axis.offset) + way);
  }

  private fingerDown(touch: Touch): void {
    if (this.finger !== null) return;
    this.finger = touch.id;
    if (!this.isUnderWay) return;
    const { x, y } = this.measured();
    const isFast = Math.max(Math.abs(x.velocity), Math.abs(y.velocity)) > FAST;
    this.hold();
    if (isFast) this.drag(touch);
  }

  private fingerMoves(touch: Touch): void {
    if (touch.id !== this.finger) return;
    const { x, y } = this.measured();
    if (!this.isDragging) {
      if (this.isMeant(touch)) this.drag(touch);
      return;
    }
    const before = this.fingerAt;
    this.fingerAt = toLocal(this.view, touch);
    const now = performance.now();
    if (this.canMove('x')) pull(x, before.x - this.fingerAt.x, now, this.elastic);
    if (this.canMove('y')) pull(y, this.fingerAt.y - before.y, now, this.elastic);
    this.place();
  }

  private fingerUp(touch: Touch): void {
    if (touch.id !== this.finger) return;
    this.finger = null;
    this.release();
    this.tell('touch-up');
  }

  private fingerGone(touch: Touch): void {
    if (touch.id !== this.finger) return;
    // A drag may well end beside the view.
    if (this.isDragging) return this.fingerUp(touch);
    this.finger = null;
    this.release();
  }

  /** Whether the finger goes along a direction in which there is something to scroll. */
  private isMeant({ x, y, startX, startY }: Touch): boolean {
    const across = Math.abs(x - startX);
    const along = Math.abs(y - startY);
    if (this.canMove('x') && across > DRAG && across > along / 2) return true;
    return this.canMove('y') && along > DRAG && along > across / 2;
  }

  private canMove(direction: 'x' | 'y'): boolean {
    return (direction === 'x' ? this.horizontal : this.vertical) && this.axes[direction].max > 0;
  }

  /** Takes the finger away from what lies below it. */
  private drag(touch: Touch): void {
    if (!takeOver(touch, this.node)) return;
    this.isDragging = true;
    this.isUnderWay = true;
    this.fingerAt = toLocal(this.view, touch);
    this.hold();
    this.tell('scroll-began');
  }

  private hold(): void {
    const now = performance.now();
    if (this.canMove('x')) hold(this.axes.x, now);
    if (this.canMove('y')) hold(this.axes.y, now);
    this.pause();
  }

  private release(): void {
    this.isDragging = false;
    const { x, y } = this.measured();
    if (x.state !== 'held' && y.state !== 'held') return;
    const now = performance.now();
    for (const axis of [x, y]) {
      if (axis.state !== 'held') continue;
      letGo(axis, now, this.inertia);
      axis.home = this.homeFor(axis);
    }
    this.setOut();
  }

  private wheelTurns(wheel: Wheel): void {
    const { x, y } = this.measured();
    const canX = this.canMove('x');
    const canY = this.canMove('y');
    // A plain wheel also moves what can only go sideways.
    const ways = { x: canX ? wheel.dx || (canY ? 0 : wheel.dy) : 0, y: canY ? wheel.dy : 0 };
    const hasTurned = [this.roll(x, ways.x), this.roll(y, ways.y)].includes(true);
    if (!hasTurned) return;
    wheel.isTaken = true;
    this.setOut();
  }

  private roll(axis: Axis, way: number): boolean {
    if (!way || axis.state === 'held') return false;
    const home = this.wheelHome(axis, way);
    if (home === axis.offset) return false;
    letGo(axis, 0, true);
    axis.home = home;
    return true;
  }
}
