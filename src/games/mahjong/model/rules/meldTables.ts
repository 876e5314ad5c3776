import { mahSequalEx } from '../tiles/MahRuleUtil';
import { isNumberTile, TILE_KINDS, type Tile, WHITE_DRAGON } from '../tiles/tiles';

/** For each tile, the melds that it can be part of. */
type MeldTable = ReadonlyMap<Tile, readonly (readonly Tile[])[]>;

export interface MeldTables {
  chow: MeldTable;
  pung: MeldTable;
  /** Claimed and added kongs. */
  openKong: MeldTable;
  concealedKong: MeldTable;
}

const RUNS = TILE_KINDS.map(tile => [tile, tile + 1, tile + 2]).filter(run => run.every(isNumberTile));

function byTile(groups: readonly Tile[][]): MeldTable {
  return new Map(TILE_KINDS.map(tile => [tile, groups.filter(group => group.includes(tile))]));
}

const alike = (tiles: readonly Tile[], count: number): MeldTable =>
  byTile(tiles.map(tile => Array(count).fill(tile)));

/**
 * A joker is part of no meld, but for four turned-up ones as a concealed kong.
 * In a run, a substitute (`instds`) stands where the joker's face would.
 */
export function meldTables(jokers: readonly Tile[], instds: readonly Tile[]): MeldTables {
  const isPlain = (tile: Tile) => !jokers.includes(tile);
  const plain = TILE_KINDS.filter(isPlain);
  const runsThrough = (joker: Tile, substitute: Tile) =>
    RUNS.filter(run => run.includes(joker)).map(run => run.map(tile => (tile === joker ? substitute : tile)));
  const substituted = instds
    .flatMap(substitute => jokers.flatMap(joker => runsThrough(joker, substitute)))
    // Two jokers of a suit can leave the same tiles.
    .filter((run, i, all) => all.findIndex(one => mahSequalEx(one, run)) === i);
  return {
    chow: byTile([...RUNS.filter(run => run.every(isPlain)), ...substituted]),
    pung: alike(plain, 3),
    openKong: alike(plain, 4),
    concealedKong: alike(jokers[0] === WHITE_DRAGON ? plain : TILE_KINDS, 4),
  };
}
