import type { Label, Node } from '#engine';

/** Layers of the project's own cameras, one bit each. */
export const CustomLayer = { BACK_UI: 1, SCENE_3D: 2, SCENE_2D: 4 } as const;

/** Places a node directly above the topmost sibling whose z index is not above its own. */
export function setNodeZIndex(node: Node, z = 0): void {
  node.tags.zIndex = z;
  if (!node.parent) return console.log('未找到父节点');
  const others = node.parent.children.filter(child => child !== node);
  let place = others.length;
  while (place > 0 && (others[place - 1].tags.zIndex ?? 0) > z) place--;
  node.setSiblingIndex(place);
}

export function setBold(label?: Label | null, bold = true): void {
  if (label) label.bold = bold;
}
