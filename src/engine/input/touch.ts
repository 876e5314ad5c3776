import type { Node } from '../node';
import type { Point } from '../placed';

/**
 * What a node receives as "touch-start", "touch-move", "touch-end" (lifted over the node), "touch-cancel" (lifted
 * elsewhere, taken over or hidden), "hold" (0.5 s without moving), and from a mouse as "hover-in", "hover-move" and
 * "hover-out". Mouse and finger are told apart nowhere. Places are in the scene's space: origin in the middle of the
 * screen, y up.
 *
 * Every touch is first told to whoever only wants to know of it, as "capture-start", "capture-move", "capture-end"
 * and "capture-cancel": all nodes under the finger, whatever covers them. Listening there takes nothing from the others.
 */
export interface Touch extends Point {
  id: number;
  /** The topmost node that was hit; it and the nodes above it receive the touch until it ends. */
  target: Node;
  startX: number;
  startY: number;
  /** Way since the last event of this touch. */
  dx: number;
  dy: number;
  /** The node whose widget answers the tap: the first one on the way up, or who took the touch over. */
  holder: Node | null;
  /** The touch has been a "hold", so that its end is no tap. */
  held: boolean;
  /** Ends the way upwards: nodes above the current one do not receive this event, and after a "touch-start" nothing of the touch. */
  stop(): void;
}

/** A widget asks whether the tap is its own; inside a row that can be tapped, a button keeps the tap from the row. */
export function claim(touch: Touch, node: Node): boolean {
  touch.holder ??= node;
  return touch.holder === node;
}
