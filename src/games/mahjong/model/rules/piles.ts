import { getRank, getSuit, type Tile } from '../tiles/tiles';

/** The tiles of one suit in one number, fit to be a key: the suit, above three bits of count for each rank. */
export type Pile = number;

const BITS = 3;
const SUIT_SHIFT = 9 * BITS;

const emptyPile = (suit: number): Pile => suit << SUIT_SHIFT;

/** What one such tile adds to its pile. */
export const weightOf = (tile: Tile): number => 1 << (BITS * (getRank(tile) - 1));

export const countIn = (pile: Pile, tile: Tile): number => (pile >> (BITS * (getRank(tile) - 1))) & 7;

/** Nothing for an empty pile. */
export function lowestIn(pile: Pile): Tile | undefined {
  const counts = pile % (1 << SUIT_SHIFT);
  if (!counts) return undefined;
  const lowestBit = 31 - Math.clz32(counts & -counts);
  return (pile >> SUIT_SHIFT) * 16 + Math.floor(lowestBit / BITS) + 1;
}

/** A pile for each suit, at the suit's number. */
export function pilesOf(tiles: readonly Tile[]): Pile[] {
  const piles = [0, 1, 2, 3, 4, 5].map(emptyPile);
  for (const tile of tiles) piles[getSuit(tile)] += weightOf(tile);
  return piles;
}
