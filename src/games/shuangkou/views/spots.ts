import type { Point } from '#engine';
import { clone } from '#framework/util/values';

const OFF_SCREEN: Point = { x: -300, y: -300 };

/** Points of the scene, by local seat. They are copied, since tweens change points in place. */
class Spots<Unset extends Point | null> {
  private readonly points: Point[] = [];

  constructor(private readonly unset: Unset) {}

  at(seat: number): Point | Unset {
    return clone(this.points[seat] ?? this.unset);
  }

  note(seat: number, { x, y }: Point): void {
    this.points[seat] = { x, y };
  }
}

// Where the views have put what others fly to.
export const headSpots = new Spots<Point>(OFF_SCREEN);
/** The anchors of the plays. */
export const playSpots = new Spots<Point>(OFF_SCREEN);
/** The middles of the plays that lie there. */
export const playMiddles = new Spots(null);
