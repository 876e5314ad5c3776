import { Component } from '../component';
import { Node } from '../node';
import type { Point } from '../placed';
import { settleWithin } from '../settle';
import { callHandler, type Handler } from './handler';
import { type Axis, advance, isMoving, jump, moveTo, restingAxis, wayLeft } from './scrollMotion';

/** What a scroll view tells; a handler receives the event's number, which is its place in this list. */
export const scrollEvents = [
  'scroll-to-top',
  'scroll-to-bottom',
  'scroll-to-left',
  'scroll-to-right',
  'scrolling',
  'bounce-top',
  'bounce-bottom',
  'bounce-left',
  'bounce-right',
  'scroll-ended',
  'touch-up',
  'scroll-ended-with-threshold',
  'scroll-began',
] as const;
export type ScrollEvent = (typeof scrollEvents)[number];

/** With less way than this left, a movement is as good as over ("scroll-ended-with-threshold"). */
const NEARLY = 10;

/** A content that moves in a smaller view, which is its parent; here without fingers. */
export abstract class ScrollArea extends Component {
  horizontal = false;
  vertical = true;
  /** 0 lets the content run on for ever once it moves, 1 stops it at once. */
  brake = 0.5;
  /** Whether the content can be pulled past its ends, to spring back. */
  elastic = true;
  /** Receives this component, the number of the event in `scrollEvents`, and `data`. The node emits the event by name. */
  on: Handler = '';
  data: unknown;
  /** Name of the node below that moves. */
  contentName = 'content';

  protected axes = { x: restingAxis(), y: restingAxis() };
  /** Something has moved the content, and "scroll-ended" is due. */
  protected isUnderWay = false;
  private isNearlyThere = false;
  private found: Node | null = null;

  get content(): Node {
    if (!this.found?.isValid) {
      this.found = this.node.find(this.contentName) ?? new Node(this.contentName);
      if (!this.found.parent) this.node.addChild(this.found);
    }
    return this.found;
  }

  get view(): Node {
    return this.content.parent ?? this.node;
  }

  /** From the content's upper left corner to the view's: y grows on the way down, x falls on the way to the right. */
  getScrollOffset(): Point {
    const { x, y } = this.measured();
    return { x: 0 - x.offset, y: y.offset };
  }

  getMaxScrollOffset(): Point {
    const { x, y } = this.measured();
    return { x: x.max, y: y.max };
  }

  isScrolling(): boolean {
    return this.isUnderWay;
  }

  /** Whether the content moves without a finger. */
  isAutoScrolling(): boolean {
    return isMoving(this.axes.x) || isMoving(this.axes.y);
  }

  /** Counted like `getScrollOffset`, except that x may have either sign; a direction left out stays. */
  scrollToOffset({ x, y }: Partial<Point>, seconds = 0, isEased = true): void {
    const { axes } = this;
    this.measured();
    if (x !== undefined) send(axes.x, Math.abs(x), seconds, isEased);
    if (y !== undefined) send(axes.y, y, seconds, isEased);
    if (this.isAutoScrolling()) this.setOut();
    else this.placeAndRest();
  }

  scrollToTop(seconds = 0, isEased = true): void {
    this.scrollToOffset({ y: 0 }, seconds, isEased);
  }
  scrollToBottom(seconds = 0, isEased = true): void {
    this.scrollToOffset({ y: this.measured().y.max }, seconds, isEased);
  }
  scrollToLeft(seconds = 0, isEased = true): void {
    this.scrollToOffset({ x: 0 }, seconds, isEased);
  }
  scrollToRight(seconds = 0, isEased = true): void {
    this.scrollToOffset({ x: this.measured().x.max }, seconds, isEased);
  }

  /** 0 is the left end, 1 the right one. */
  scrollToPercentHorizontal(percent: number, seconds = 0, isEased = true): void {
    this.scrollToOffset({ x: Math.max(0, percent) * this.measured().x.max }, seconds, isEased);
  }

  /** 0 is the bottom, 1 the top. */
  scrollToPercentVertical(percent: number, seconds = 0, isEased = true): void {
    this.scrollToOffset({ y: (1 - percent) * this.measured().y.max }, seconds, isEased);
  }

  /** Ends every movement that no finger makes; content beyond its bounds is back in them at once. */
  stopAutoScroll(): void {
    const { x, y } = this.measured();
    jump(x, x.offset);
    jump(y, y.offset);
    this.placeAndRest();
  }

  override onLoad(): void {
    this.content.on('size-changed', this.refit, this);
    this.view.on('size-changed', this.refit, this);
    this.refit();
  }

  override onEnable(): void {
    if (this.isUnderWay) this.setOut();
  }

  /** Keeps the content in its bounds when its size or the view's has changed. */
  protected refit(): void {
    const { x, y } = this.axes;
    const wasInsideX = x.offset <= x.max;
    const wasInsideY = y.offset <= y.max;
    this.measured();
    if (x.offset > x.max && (wasInsideX || x.state === 'rest')) jump(x, x.max);
    if (y.offset > y.max && (wasInsideY || y.state === 'rest')) jump(y, y.max);
    this.placeAndRest();
  }

  /** The content has moved, and nobody has been told yet. */
  protected onMoved(): void {}

  /** The content has all but reached the place where it will rest. */
  protected onArriving(): void {}

  protected tell(event: ScrollEvent): void {
    if (!this.life.loaded) return;
    this.node.emit(event, this);
    callHandler(this.node, this.on, this, scrollEvents.indexOf(event), this.data);
  }

  /** Lets the content move in every frame until it rests. */
  protected setOut(): void {
    this.isUnderWay = true;
    this.isNearlyThere = false;
    this.schedule(this.step);
  }

  protected pause(): void {
    this.unschedule(this.step);
  }

  private step(dt: number): void {
    const { x, y } = this.measured();
    const { bounces: bouncedX } = x;
    const { bounces: bouncedY } = y;
    advance(x, dt, this);
    advance(y, dt, this);
    this.place();
    if (x.bounces && !bouncedX) this.tell(x.offset < x.max / 2 ? 'bounce-left' : 'bounce-right');
    if (y.bounces && !bouncedY) this.tell(y.offset < y.max / 2 ? 'bounce-top' : 'bounce-bottom');
    if (!this.isAutoScrolling()) this.arrive();
    else if (Math.max(wayLeft(x, this.brake), wayLeft(y, this.brake)) < NEARLY) this.comeNear();
  }

  private placeAndRest(): void {
    this.place();
    if (this.axes.x.state === 'rest' && this.axes.y.state === 'rest') this.arrive();
  }

  private comeNear(): void {
    if (this.isNearlyThere) return;
    this.isNearlyThere = true;
    this.onArriving();
    this.tell('scroll-ended-with-threshold');
  }

  private arrive(): void {
    if (!this.isUnderWay) return;
    this.pause();
    this.comeNear();
    this.isUnderWay = this.isNearlyThere = false;
    this.tell('scroll-ended');
  }

  /** The axes, in step with the nodes. */
  protected measured(): { x: Axis; y: Axis } {
    const { content, view, axes } = this;
    const { x, y } = axes;
    settleWithin(this.node);
    x.view = view.width;
    y.view = view.height;
    x.max = Math.max(0, content.width - view.width);
    y.max = Math.max(0, content.height - view.height);
    if ((x.placedAt ?? content.x) !== content.x) x.offset = startX(content, view) - content.x;
    if ((y.placedAt ?? content.y) !== content.y) y.offset = content.y - startY(content, view);
    return axes;
  }

  /** Moves the content to where the axes say, and tells what that means. */
  protected place(): void {
    const { content, view } = this;
    const { x, y } = this.axes;
    if (this.horizontal) content.x = x.placedAt = startX(content, view) - x.offset;
    if (this.vertical) content.y = y.placedAt = startY(content, view) + y.offset;
    const { told: fromX, offset: toX } = x;
    const { told: fromY, offset: toY } = y;
    if (fromX === toX && fromY === toY) return;
    x.told = toX;
    y.told = toY;
    this.isUnderWay = true;
    this.onMoved();
    this.tell('scrolling');
    if (fromX > 0 && toX <= 0) this.tell('scroll-to-left');
    if (fromX < x.max && toX >= x.max) this.tell('scroll-to-right');
    if (fromY > 0 && toY <= 0) this.tell('scroll-to-top');
    if (fromY < y.max && toY >= y.max) this.tell('scroll-to-bottom');
  }
}

/** Where the content stands in the view when it is not scrolled. */
const startX = (content: Node, view: Node): number =>
  content.anchorX * content.width - view.anchorX * view.width;
const startY = (content: Node, view: Node): number =>
  (1 - view.anchorY) * view.height - (1 - content.anchorY) * content.height;

function send(axis: Axis, offset: number, seconds: number, isEased: boolean): void {
  if (seconds > 0 && axis.state !== 'held') moveTo(axis, offset, seconds, isEased);
  else jump(axis, offset);
}
