import { fromParent, ownBox } from '../geometry';
import type { Node } from '../node';
import type { Point } from '../placed';
import { Mask } from '../widgets/mask';

/** A finger needs this much room; smaller art answers around itself as well. */
const FINGER = 64;

export const touchEvents = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel', 'hold'];
export const hoverEvents = ['hover-in', 'hover-move', 'hover-out'];
export const captureEvents = ['capture-start', 'capture-move', 'capture-end', 'capture-cancel'];

/**
 * The topmost node at a place of the scene that listens to one of the events. Small art is hit around itself too,
 * where nothing but a panel or a row behind it lies under the finger.
 */
export function hitTest(root: Node, place: Point, events = touchEvents): Node | null {
  let near: Node | null = null;
  let hit: Node | null = null;
  descend(root, place, (node, own) => {
    if (!listens(node, events)) return false;
    if (isOver(node, own, 0)) hit = node;
    else if (!near && isOver(node, own, roomAround(node))) near = node;
    return !!hit;
  });
  return near && (!hit || isBehind(hit, near)) ? near : hit;
}

/** All nodes at a place that listen to one of the events, topmost first. */
export function nodesUnder(root: Node, place: Point, events: string[]): Node[] {
  const found: Node[] = [];
  descend(root, place, (node, own) => {
    if (listens(node, events) && isOver(node, own, 0)) found.push(node);
    return false;
  });
  return found;
}

/** Whether a place in the node's own space lies on the node, or less than `slack` beside it. */
export function isOver(node: Node, { x, y }: Point, slack: number): boolean {
  const box = ownBox(node);
  if (!box.width || !box.height) return false;
  return (
    x >= box.x - slack &&
    x <= box.x + box.width + slack &&
    y >= box.y - slack &&
    y <= box.y + box.height + slack
  );
}

export const roomAround = ({ width, height }: Node): number =>
  Math.max(0, (FINGER - Math.min(width, height)) / 2);

const isBehind = (back: Node, front: Node): boolean =>
  front.isWithin(back) || Math.min(back.width, back.height) > 2 * FINGER;

const listens = (node: Node, events: string[]): boolean => events.some(e => node.listensTo(e));

/** Visits what is shown, topmost first, with the place in each node's own space, until a visit answers true. */
function descend(node: Node, outer: Point, visit: (node: Node, own: Point) => boolean): boolean {
  if (!node.active) return false;
  const own = fromParent(node, outer);
  const mask = node.getComponent(Mask);
  if (mask?.enabled && !isInside(mask, own)) return false;
  for (let i = node.children.length - 1; i >= 0; i--) {
    if (descend(node.children[i], own, visit)) return true;
  }
  return visit(node, own);
}

function isInside({ node, shape }: Mask, own: Point): boolean {
  if (!isOver(node, own, 0)) return false;
  if (shape === 'rect') return true;
  const { x, y, width, height } = ownBox(node);
  return Math.hypot((own.x - x) / width - 0.5, (own.y - y) / height - 0.5) <= 0.5;
}
