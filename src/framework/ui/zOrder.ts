import type { Node } from '#engine';

const zOf = (node: Node): number => node.tags.zIndex ?? 0;

/** Puts a node right above the topmost sibling that is no higher than it. The siblings need not be in order. */
export function setZIndex(node: Node, z: number): void {
  node.tags.zIndex = z;
  if (!node.parent) {
    console.log('未找到父节点');
    return;
  }
  const others = node.parent.children.filter(n => n !== node);
  let place = others.length;
  while (place > 0 && zOf(others[place - 1]) > z) place--;
  node.setSiblingIndex(place);
}
