import { ALL_SEATS } from '#games/mahjong/model/config/seats';
import { sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { DEAD_TILES, type Tile, WALL_SIZE, WHITE_DRAGON } from '#games/mahjong/model/tiles/tiles';
import { dealtFrom, putByFor } from './drawing';
import { DEALT_TILES, type Hand, withSeat } from './hand';
import { swapped, TURNED_UP, tilesLeft } from './wall';

// Specified deals. A pick only swaps tiles inside the wall; one that is not on offer gives nothing.

const span = (from: number, count: number): number[] => Array.from({ length: count }, (_, i) => from + i);

/** The indexes of the tiles in the wall that are neither turned up nor somebody's pick. */
function freeIndexes({ wall, wild, seats, dealer }: Hand): number[] {
  const taken = ALL_SEATS.flatMap(seat => [
    ...span(dealtFrom(dealer, seat), seats[seat].pickedTiles),
    ...(seats[seat].hasPickedDraw ? [putByFor(seat)] : []),
  ]);
  if (wild !== WHITE_DRAGON) taken.push(TURNED_UP);
  return span(wall.head, WALL_SIZE - wall.head - wall.tail).filter(index => !taken.includes(index));
}

/** What can be picked now, in an order that tells nothing about the wall. */
export const freeTiles = (hand: Hand): Tile[] =>
  sortMahs(freeIndexes(hand).map(index => hand.wall.tiles[index]));

/** Brings free tiles to an index of the wall and those after it. */
function bring(hand: Hand, tiles: readonly Tile[], to: number): Hand | undefined {
  const free = new Set(freeIndexes(hand));
  let { wall } = hand;
  for (const [i, tile] of tiles.entries()) {
    const from = [...free].find(index => wall.tiles[index] === tile);
    if (from === undefined) return undefined;
    wall = swapped(wall, from, to + i);
    free.delete(to + i);
  }
  return { ...hand, wall };
}

/** Before the deal: tiles for the seat's hand, on top of those that it has picked already. */
export function pickHand(hand: Hand, seat: number, tiles: readonly Tile[]): Hand | undefined {
  const { pickedTiles } = hand.seats[seat];
  if (hand.phase.is !== 'deal' || pickedTiles + tiles.length > DEALT_TILES) return undefined;
  const picked = bring(hand, tiles, dealtFrom(hand.dealer, seat) + pickedTiles);
  return picked && withSeat(picked, seat, { pickedTiles: pickedTiles + tiles.length });
}

/** Before the deal: the seat's first draw. */
export function pickFirstDraw(hand: Hand, seat: number, tile: Tile): Hand | undefined {
  const picked = hand.phase.is === 'deal' ? bring(hand, [tile], putByFor(seat)) : undefined;
  return picked && withSeat(picked, seat, { hasPickedDraw: true });
}

/** In play: the next draws from the head, whoever makes them. */
export function pickNextDraws(hand: Hand, tiles: readonly Tile[]): Hand | undefined {
  const { phase, wall } = hand;
  const isInPlay = phase.is !== 'deal' && phase.is !== 'over';
  return isInPlay && tiles.length <= tilesLeft(wall) - DEAD_TILES ? bring(hand, tiles, wall.head) : undefined;
}
