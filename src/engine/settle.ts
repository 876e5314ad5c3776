import { guarded } from './guard';
import type { Node } from './node';

/** What puts itself in order once before the next frame is drawn, however often it was disturbed. */
export interface Settling {
  node: Node;
  settle(): void;
}

const due = new Set<Settling>();

export function settleLater(one: Settling): void {
  due.add(one);
}

/** The end of a frame. Settling one may disturb another; two that never agree must not hold the frame for ever. */
export function settleAll(): void {
  let left = due.size * 10;
  for (const one of due) {
    if (left-- <= 0) break;
    due.delete(one);
    guarded(one, one.settle);
  }
}

/** Settles now what waits on this node or below it, for whoever must know the sizes. */
export function settleWithin(node: Node): void {
  if (!due.size) return;
  for (const one of [...due].reverse()) {
    if (!one.node.isWithin(node)) continue;
    due.delete(one);
    guarded(one, one.settle);
  }
}
