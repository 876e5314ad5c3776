import type { Label, Node } from '#engine';

/** Layers of the project's own cameras, one bit each. */
export const CustomLayer = { BACK_UI: 1, SCENE_3D: 2, SCENE_2D: 4 } as const;

const zOf = (node: Node): number => node.tags.zIndex ?? 0;

/** A fixed height as a z: above those that the UI manager counts up with each opening, however long the app runs. */
export const fixedZ = (height: number): number => 1e9 + height;

/** Puts a node right above the topmost sibling that is no higher than it. The siblings need not be in order. */
export function setNodeZIndex(node: Node, z = 0): void {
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

export function setBold(label?: Label | null, bold = true): void {
  if (label) label.bold = bold;
}
