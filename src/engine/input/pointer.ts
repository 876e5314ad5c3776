import { getScene } from '../director';
import { askedFor } from '../emitter';
import { toLocal } from '../geometry';
import { guarded } from '../guard';
import type { Node } from '../node';
import type { Point } from '../placed';
import { captureEvents, hitTest, hoverEvents, isOver, nodesUnder, roomAround, touchEvents } from './hitTest';
import type { Touch } from './touch';

export type PointerPhase = 'start' | 'move' | 'end' | 'cancel';

/** A press that moves further than this is a drag. */
export const DRAG = 10;
/** A finger may slip off a node by this much and still be lifted over it. */
const SLIP = 16;
const HOLD_MS = 500;

const fingers = new Map<number, Finger>();
const anyoneAsked = (events: string[]): boolean => events.some(e => askedFor.has(e));

/**
 * Everything that fingers and the mouse do comes in here, with places in the scene's space. A `move` without a `start`
 * is a mouse that passes over, a `cancel` without one a mouse that has left.
 */
export function pointer(phase: PointerPhase, id: number, x = 0, y = 0): void {
  const scene = getScene();
  const finger = fingers.get(id);
  if (phase === 'start') {
    finger?.cancel();
    fingers.delete(id);
    if (scene) begin(scene, id, { x, y });
  } else if (finger) {
    if (phase === 'move') return finger.move(x, y);
    fingers.delete(id);
    if (phase === 'end') finger.end(x, y);
    else finger.cancel();
  } else if (scene && phase !== 'end' && anyoneAsked(hoverEvents)) {
    hover(scene, id, phase === 'move' ? { x, y } : null);
  }
}

function begin(scene: Node, id: number, place: Point): void {
  const watchers = anyoneAsked(captureEvents) ? nodesUnder(scene, place, captureEvents) : [];
  const finger = new Finger(id, place, hitTest(scene, place) ?? scene, watchers);
  fingers.set(id, finger);
  finger.begin();
}

/**
 * Gives the touch to one node for the rest of its way, as a scroll view does once a press has become a drag; all others
 * see it cancelled. Answers false when another node has taken it before.
 */
export function takeOver(touch: Touch, node: Node): boolean {
  return (touch as Finger).giveTo(node);
}

class Finger implements Touch {
  x: number;
  y: number;
  readonly startX: number;
  readonly startY: number;
  dx = 0;
  dy = 0;
  holder: Node | null = null;
  held = false;
  /** Who has received the start, from the target upwards. */
  path: Node[] = [];
  private isTaken = false;
  private isStopped = false;
  private holding: ReturnType<typeof setTimeout> | undefined;

  constructor(
    readonly id: number,
    place: Point,
    readonly target: Node,
    private watchers: Node[] = [],
  ) {
    this.x = this.startX = place.x;
    this.y = this.startY = place.y;
  }

  stop(): void {
    this.isStopped = true;
  }

  begin(): void {
    this.watch('capture-start');
    for (const node of upwards(this.target)) {
      if (this.isStopped || this.isTaken) break;
      this.path.push(node);
      this.send(node, 'touch-start');
    }
    if (this.path.some(n => n.listensTo('hold'))) this.holding = setTimeout(() => this.hold(), HOLD_MS);
  }

  move(x: number, y: number): void {
    if (x === this.x && y === this.y) return;
    this.goTo(x, y);
    if (Math.hypot(x - this.startX, y - this.startY) > DRAG) clearTimeout(this.holding);
    this.watch('capture-move');
    this.tell(() => 'touch-move');
  }

  end(x: number, y: number): void {
    clearTimeout(this.holding);
    this.goTo(x, y);
    this.watch('capture-end');
    let isLiftedOver = false;
    this.tell(node => {
      isLiftedOver ||= isOver(node, toLocal(node, this), roomAround(node) + SLIP);
      return isLiftedOver ? 'touch-end' : 'touch-cancel';
    });
  }

  cancel(): void {
    clearTimeout(this.holding);
    this.watch('capture-cancel');
    this.tell(() => 'touch-cancel');
  }

  giveTo(node: Node): boolean {
    if (this.isTaken) return this.holder === node;
    this.isTaken = true;
    this.holder = node;
    clearTimeout(this.holding);
    const others = this.path.filter(n => n !== node);
    this.path = [node];
    for (const other of others) this.send(other, 'touch-cancel');
    return true;
  }

  private hold(): void {
    this.held = true;
    this.tell(() => 'hold');
  }

  private goTo(x: number, y: number): void {
    this.dx = x - this.x;
    this.dy = y - this.y;
    this.x = x;
    this.y = y;
  }

  /** Sends an event upwards, first calling the touch off for nodes that have gone in the meantime. */
  private tell(event: (node: Node) => string): void {
    const gone = this.path.filter(n => !n.activeInHierarchy || !n.isValid);
    this.path = this.path.filter(n => !gone.includes(n));
    for (const node of gone) this.send(node, 'touch-cancel');
    this.isStopped = false;
    for (const node of this.path.slice()) {
      if (this.isStopped) break;
      if (this.path.includes(node)) this.send(node, event(node));
    }
  }

  private watch(event: string): void {
    for (const node of this.watchers) if (node.activeInHierarchy) this.send(node, event);
    this.isStopped = false;
  }

  private send(node: Node, event: string): void {
    guarded(node, node.emit, event, this);
  }
}

function upwards(node: Node): Node[] {
  const path: Node[] = [];
  for (let n: Node | null = node; n; n = n.parent) path.push(n);
  return path;
}

/** The nodes that the mouse is over, from the topmost upwards. */
let hovered: Node[] = [];

function hover(scene: Node, id: number, place: Point | null): void {
  const target = place && hitTest(scene, place, [...hoverEvents, ...touchEvents]);
  const touch = new Finger(id, place ?? { x: 0, y: 0 }, target ?? scene);
  const before = hovered;
  hovered = target ? upwards(target) : [];
  for (const node of before) if (!hovered.includes(node)) node.emit('hover-out', touch);
  for (const node of hovered) node.emit(before.includes(node) ? 'hover-move' : 'hover-in', touch);
}
