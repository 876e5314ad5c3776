import { getScene } from '../director';
import type { Node } from '../node';
import type { Point } from '../placed';
import { hitTest } from './hitTest';

/** What a node under the mouse receives as "wheel": a way in the scene's units, right and down. */
export interface Wheel {
  dx: number;
  dy: number;
  /** Set by the node that makes something of it; those above hear nothing then. */
  isTaken: boolean;
}

/** Tells a turn of the mouse wheel to the topmost node at a place of the scene and to those above it. */
export function wheel(place: Point, dx: number, dy: number): void {
  const scene = getScene();
  const turn: Wheel = { dx, dy, isTaken: false };
  for (let n: Node | null = scene && hitTest(scene, place); n && !turn.isTaken; n = n.parent)
    n.emit('wheel', turn);
}
