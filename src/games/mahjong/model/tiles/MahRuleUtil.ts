import { without } from '#games/common/model/without';
import type { Tile } from './tiles';

/** The distinct tiles, each where it first occurs. */
export const somesOnes = (tiles: readonly Tile[]): Tile[] => [...new Set(tiles)];

export const sortMahs = (tiles: readonly Tile[]): Tile[] => [...tiles].sort((a, b) => a - b);

export const countMah = (tiles: readonly Tile[], tile: Tile): number =>
  tiles.reduce((count, each) => (each === tile ? count + 1 : count), 0);

/** The same tiles in the same order. */
export const mahSequal = (a: readonly Tile[], b: readonly Tile[]): boolean =>
  a.length === b.length && a.every((tile, i) => tile === b[i]);

/** The same tiles in any order. */
export const mahSequalEx = (a: readonly Tile[], b: readonly Tile[]): boolean =>
  mahSequal(sortMahs(a), sortMahs(b));

/** What is left when one tile is taken out for each of `removals`; one that is not there is skipped. */
export const delMahs = without<Tile>;

/** Whether the hand holds all these tiles, each as often as it is named. */
export const isSubMahs = (hand: readonly Tile[], tiles: readonly Tile[]): boolean =>
  tiles.every(tile => countMah(hand, tile) >= countMah(tiles, tile));

/** One tile more than threes and a single: the seat has to discard. */
export const isFull = (tiles: readonly Tile[]): boolean => tiles.length % 3 === 2;
