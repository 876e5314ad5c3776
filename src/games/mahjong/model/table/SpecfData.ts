import type { Tile } from '../tiles/tiles';

let offered: Tile[] = [];
let picked: Tile[] = [];

/** The tiles from which a specified deal is picked. */
export const SpecfData = {
  setSpecfMahs(tiles: readonly Tile[]): void {
    offered = [...tiles];
  },
  specfMahs: (): Tile[] => [...offered],

  /** Picks one copy of a tile, if there is one left. */
  delSpecfMah(tile: Tile): void {
    if (offered.includes(tile)) picked.push(...offered.splice(offered.indexOf(tile), 1));
  },
  specfSelectedMahs: (): Tile[] => [...picked],
  getSelectedLen: (): number => picked.length,
  clearSelectedMahs(): void {
    picked = [];
  },
};
