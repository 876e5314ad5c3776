import { getRank, isNumberTile, type Tile, WHITE_DRAGON } from '../tiles/tiles';

/**
 * When a number tile is the joker, the white dragon takes its place in runs. So the two swap:
 * this leads from a tile to the face that it plays, and from a face back to the tile.
 */
export function swapFace(tile: Tile, joker: Tile): Tile {
  if (!isNumberTile(joker)) return tile;
  return tile === WHITE_DRAGON ? joker : tile === joker ? WHITE_DRAGON : tile;
}

/** The run that begins with a face, or the last of its suit. */
export function runFrom(face: Tile): Tile[] {
  const first = face - Math.max(0, getRank(face) - 7);
  return [first, first + 1, first + 2];
}
