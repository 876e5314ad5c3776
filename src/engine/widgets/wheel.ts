import { getScene } from '../director';
import { hitTest } from '../input/hitTest';
import type { Node, Point } from '../node';
import { visible, windowSize } from '../screen';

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

/** Some browsers count in lines of text. */
const LINE = 32;

if (typeof document !== 'undefined') {
  document.addEventListener('wheel', ({ clientX, clientY, deltaX, deltaY, deltaMode }) => {
    const { scale } = visible;
    const unit = (deltaMode === 1 ? LINE : 1) / scale;
    const place = {
      x: (clientX - windowSize.width / 2) / scale,
      y: (windowSize.height / 2 - clientY) / scale,
    };
    wheel(place, deltaX * unit, deltaY * unit);
  });
}
