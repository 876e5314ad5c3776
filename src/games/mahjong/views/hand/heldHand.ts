import { isMeld, type MahComb } from '../../model/tiles/MahComb';
import { delMahs, isFull } from '../../model/tiles/MahRuleUtil';
import { type Tile, WHITE_DRAGON } from '../../model/tiles/tiles';

/** A hand in the order in which it is shown. */
export interface HeldHand {
  tiles: readonly Tile[];
  /** The last tile stands apart: it was drawn, is the next to go, or has won. */
  isApart: boolean;
  isLying?: boolean;
}

export const NO_HAND: HeldHand = { tiles: [], isApart: false };

/** Jokers first, and the white dragon in the place of the tile that it stands for. */
export function handOrder(tiles: readonly Tile[], joker?: Tile): Tile[] {
  const rank = (tile: Tile) => (tile === joker ? 0 : tile === WHITE_DRAGON ? (joker ?? tile) : tile);
  return [...tiles].sort((a, b) => rank(a) - rank(b));
}

/** The sorted hand, with the tile that it has just got, if any, at its end. */
export function heldHand(tiles: readonly Tile[], joker?: Tile, newest?: Tile): HeldHand {
  const last = newest !== undefined && isFull(tiles) && tiles.includes(newest) ? [newest] : [];
  return { tiles: [...handOrder(delMahs(tiles, last), joker), ...last], isApart: isFull(tiles) };
}

/** What a seat lays down at the end: those of its groups that are no melds. */
export function laidHand(groups: readonly MahComb[], joker?: Tile, winning?: Tile): HeldHand {
  const tiles = groups.filter(({ flag }) => !isMeld(flag)).flatMap(({ reals }) => reals);
  return { ...heldHand(tiles, joker, winning), isLying: true };
}

export interface HeldTile {
  id: number;
  tile: Tile;
}

/** Gives each tile the id that it had before, equal ones in their order, so that it can move instead of jump. */
export function keepIds(
  before: readonly HeldTile[],
  tiles: readonly Tile[],
  newId: () => number,
): HeldTile[] {
  const left = [...before];
  return tiles.map(tile => {
    const index = left.findIndex(held => held.tile === tile);
    return index < 0 ? { id: newId(), tile } : left.splice(index, 1)[0];
  });
}

/** For each of the named tiles, the id of the leftmost copy that no earlier name has taken. */
export const idsOf = (held: readonly HeldTile[], tiles: readonly Tile[]): Set<number> =>
  new Set(keepIds(held, tiles, () => -1).map(({ id }) => id));
