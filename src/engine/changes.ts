import type { Node } from './node';

/** What the renderer must bring up to date, as bits. */
export const Changed = { place: 1, opacity: 2, shown: 4, children: 8, look: 16 } as const;
export type Change = number;

/** Two lists take turns, so that no frame grows a new one. */
let changed: Node[] = [];
let handedOut: Node[] = [];
let count = 0;

export function noteChange(node: Node, change: Change): void {
  if (node.changes === 0) changed[count++] = node;
  node.changes |= change;
}

/** Hands out the nodes that changed since the last call; the caller clears their `changes`. */
export function takeChanges(): Node[] {
  const taken = changed;
  taken.length = count;
  changed = handedOut;
  handedOut = taken;
  count = 0;
  return taken;
}
