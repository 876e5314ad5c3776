import type { Tile } from '../../model/tiles/tiles';
import { type At, TILE } from './layout';
import { lyingAt, type Spot } from './spots';
import type { TileLook } from './tileLook';

export const KONG_SIZE = 4;
const UPPER_TILE = 15;

/** A meld, or tiles that belong together in a winning hand. */
export interface TileGroup {
  tiles: readonly Tile[];
  /** For a concealed kong: whether all of it lies face down, or all but the upper tile. */
  faceDown?: 'all' | 'lower';
  /** What its tiles show besides their faces. */
  marks?(tile: Tile, isMiddle: boolean): Partial<TileLook>;
}

/** How many tiles lie side by side: the fourth of four lies on the middle one. */
export const breadthOf = ({ tiles }: TileGroup): number => (tiles.length === KONG_SIZE ? 3 : tiles.length);

/** A group around a point. The ids are the places in its list. */
export function groupSpots(group: TileGroup, [x, y]: At, scale: number): Spot[] {
  const { tiles, faceDown, marks } = group;
  const breadth = breadthOf(group);
  const middle = tiles.length === KONG_SIZE ? 3 : 1;
  return tiles.map((tile, id) => {
    const isUpper = id >= breadth;
    const at: At = isUpper
      ? [x, y + UPPER_TILE * scale]
      : [x + (id - (breadth - 1) / 2) * TILE.width * scale, y];
    const isHidden = faceDown === 'all' || (faceDown === 'lower' && !isUpper);
    const look: TileLook = { pose: isHidden ? 'back' : 'lie', tile, ...marks?.(tile, id === middle) };
    return { id, look, ...lyingAt(at, scale) };
  });
}
