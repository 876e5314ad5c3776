import type { Node } from '../node';

/** Puts a node so that its upper left corner lies this far from its parent's, whatever the anchors are. */
export function placeCorner(node: Node, left: number, top: number): void {
  const parent = node.parent as Node;
  node.setPosition(
    left + node.anchorX * node.width - parent.anchorX * parent.width,
    (1 - parent.anchorY) * parent.height - top - (1 - node.anchorY) * node.height,
  );
}
