import type { Node } from './node';
import type { Point, Rect } from './placed';

/*
 * The way between a node's own space (origin at its anchor) and the scene's (origin in the middle of the screen).
 * Both have y up.
 */

const RADIANS = Math.PI / 180;

/** A point of the node's own space, seen from its parent. */
function toParent(node: Node, { x, y }: Point): Point {
  const sx = x * node.scaleX;
  const sy = y * node.scaleY;
  if (!node.angle) return { x: node.x + sx, y: node.y + sy };
  const cos = Math.cos(node.angle * RADIANS);
  const sin = Math.sin(node.angle * RADIANS);
  return { x: node.x + sx * cos - sy * sin, y: node.y + sx * sin + sy * cos };
}

/** A point of the parent's space, seen from the node; far away when the node is scaled to nothing. */
export function fromParent(node: Node, { x, y }: Point): Point {
  const dx = x - node.x;
  const dy = y - node.y;
  if (!node.angle) return { x: dx / node.scaleX, y: dy / node.scaleY };
  const cos = Math.cos(node.angle * RADIANS);
  const sin = Math.sin(node.angle * RADIANS);
  return { x: (dx * cos + dy * sin) / node.scaleX, y: (dy * cos - dx * sin) / node.scaleY };
}

/** A point of the node's own space, seen from the scene. */
export function toScene(node: Node, point: Point): Point {
  let p = point;
  for (let n: Node | null = node; n; n = n.parent) p = toParent(n, p);
  return p;
}

/** A point of the scene, such as a touch's place, seen from the node. */
export function toLocal(node: Node, point: Point): Point {
  return fromParent(node, node.parent ? toLocal(node.parent, point) : point);
}

/** The node's box in its own space. */
export const ownBox = ({ width, height, anchorX, anchorY }: Node): Rect => ({
  x: -anchorX * width,
  y: -anchorY * height,
  width,
  height,
});

/** The upright box around the node in the scene; `x` and `y` are its lower left corner. What is below the node does not count. */
export function worldBox(node: Node): Rect {
  const { x, y, width, height } = ownBox(node);
  const corners = [
    { x, y },
    { x: x + width, y },
    { x, y: y + height },
    { x: x + width, y: y + height },
  ].map(corner => toScene(node, corner));
  const xs = corners.map(c => c.x);
  const ys = corners.map(c => c.y);
  const left = Math.min(...xs);
  const bottom = Math.min(...ys);
  return { x: left, y: bottom, width: Math.max(...xs) - left, height: Math.max(...ys) - bottom };
}
