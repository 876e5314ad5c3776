import type { Point } from '#engine';
import { clone } from '#framework/util/values';

/** Points of the scene, by local seat. They are copied, since tweens change points in place. */
export class Spots<Unset extends Point | null> {
  private readonly points: Point[] = [];

  constructor(private readonly unset: Unset) {}

  at(seat: number): Point | Unset {
    return clone(this.points[seat] ?? this.unset);
  }

  note(seat: number, { x, y }: Point): void {
    this.points[seat] = { x, y };
  }
}
