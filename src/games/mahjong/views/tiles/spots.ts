import { type At, TILE } from './layout';
import type { TileLook } from './tileLook';

/** Where the middle of a tile's body is. */
export interface Place {
  x: number;
  y: number;
  scale: number;
}

/** A tile at rest in its row. The `id` tells which tile it is from one laying of the row to the next. */
export interface Spot extends Place {
  id: number;
  look: TileLook;
}

export const stepped = ([x, y]: At, [dx, dy]: At, steps: number): At => [x + dx * steps, y + dy * steps];

/** The place of a lying tile whose face has its middle there. */
export const lyingAt = ([x, y]: At, scale: number): Place => ({ x, y: y - (TILE.depth / 2) * scale, scale });

/** In the order of drawing: a nearer tile covers the side of the one behind it. */
export const farToNear = (spots: readonly Spot[]): Spot[] => [...spots].sort((a, b) => b.y - a.y);
