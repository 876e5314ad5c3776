import { SEATS } from '#games/mahjong/model/config/seats';
import { ENUM_JOKER_TYPE } from '#games/mahjong/model/tiles/Constants';
import {
  COPIES,
  DEAD_TILES,
  TILE_KINDS,
  type Tile,
  WALL_SIZE,
  WHITE_DRAGON,
} from '#games/mahjong/model/tiles/tiles';
import type { Random } from '../../../gateway/random';

export interface Wall {
  /** All of them, taken or not, from the head's start round to the tail's start. */
  tiles: readonly Tile[];
  /** Where the head starts on the table. */
  firstPlace: number;
  /** How many have been taken from each end. */
  head: number;
  tail: number;
}

/** No draw reaches this one, so it can be turned up to name the wild tile. */
export const TURNED_UP = WALL_SIZE - DEAD_TILES;

const SIDE = WALL_SIZE / SEATS;
const around = (place: number): number => (place + WALL_SIZE) % WALL_SIZE;

export const ALL_TILES: readonly Tile[] = TILE_KINDS.flatMap(tile => Array(COPIES).fill(tile));

export function shuffledTiles(random: Random, nJokerType: number): Tile[] {
  const tiles = random.shuffle(ALL_TILES);
  const isUnfit = nJokerType === ENUM_JOKER_TYPE.TYPE_JOKER_SEL && tiles[TURNED_UP] === WHITE_DRAGON;
  return isUnfit ? shuffledTiles(random, nJokerType) : tiles;
}

/** The dice count sides from the dealer's, and then stacks from that side's end. */
export function breakWall(tiles: readonly Tile[], dealer: number, [first, second]: readonly number[]): Wall {
  const sum = first + second;
  const side = (dealer + sum - 1) % SEATS;
  return { tiles, firstPlace: around(SIDE * side + SIDE - 1 - 2 * sum), head: 0, tail: 0 };
}

export const tilesLeft = ({ head, tail }: Wall): number => WALL_SIZE - head - tail;

export const canDraw = (wall: Wall): boolean => tilesLeft(wall) > DEAD_TILES;

/** Where on the table the tile of this index lies. */
export const placeOf = (wall: Wall, index: number): number => around(wall.firstPlace - index);

/** The wall as the client is told it. */
export const wallPointers = (wall: Wall) => ({
  nWallCnt: tilesLeft(wall),
  nAsc: placeOf(wall, wall.head),
  nDesc: placeOf(wall, WALL_SIZE - 1 - wall.tail),
  nFirstAsc: wall.firstPlace,
  nFirstDesc: placeOf(wall, WALL_SIZE - 1),
});

export function swapped(wall: Wall, a: number, b: number): Wall {
  const tiles = [...wall.tiles];
  [tiles[a], tiles[b]] = [tiles[b], tiles[a]];
  return { ...wall, tiles };
}
