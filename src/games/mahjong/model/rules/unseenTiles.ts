import { COPIES, TILE_KINDS, type Tile, WHITE_DRAGON } from '../tiles/tiles';

/** How many of each kind may still come, in ascending order and without those that are used up. */
export function unseenTiles(seen: readonly Tile[], joker: Tile): Map<Tile, number> {
  const isTurnedUp = (tile: Tile) => tile === joker && tile !== WHITE_DRAGON;
  const unseen = new Map(TILE_KINDS.map(tile => [tile, isTurnedUp(tile) ? COPIES - 1 : COPIES]));
  for (const tile of seen) {
    const left = (unseen.get(tile) ?? 0) - 1;
    if (left > 0) unseen.set(tile, left);
    else unseen.delete(tile);
  }
  return unseen;
}
