import { getRank, getSuit, TILE_KINDS, type Tile } from '../../model/tiles/tiles';

/** The first four show a face; `wide` lies before a side seat. `far` and `side` are the others' standing hands. */
export type Pose = 'stand' | 'lie' | 'wideRight' | 'wideLeft' | 'back' | 'far' | 'side' | 'wall' | 'wallSide';

/** All that is to be seen of one tile. */
export interface TileLook {
  pose: Pose;
  /** A code without a picture leaves the face blank. */
  tile?: Tile;
  /** For the side poses, which are drawn for the left seat. */
  isMirrored?: boolean;
  isWild?: boolean;
  /** It equals the tile that the player has raised. */
  isSame?: boolean;
  /** It may not be discarded now. */
  isCovered?: boolean;
  /** Discarding it leaves the hand waiting. */
  hint?: 'ordinary' | 'best';
  /** On a meld: the view of the seat that gave the claimed tile. */
  givenBy?: number;
  /** On the newest discard: the view of its seat. */
  newestOf?: number;
  /** In the wall: one of the tiles that are never drawn, or their limit. */
  reserve?: 'end' | 'end-last';
}

export const isSameLook = (a: TileLook, b: TileLook): boolean =>
  (Object.keys({ ...a, ...b }) as (keyof TileLook)[]).every(key => a[key] === b[key]);

export const tileArt = (name: string): string => `42092:res/texture/mah/${name}`;

/** By suit: the letter of its pictures, and how many of that letter come before it. */
const SUITS: Record<number, [letter: string, before: number]> = {
  1: ['m', 0],
  2: ['s', 0],
  3: ['p', 0],
  4: ['z', 0],
  5: ['z', 4],
};

export function faceArt(tile: Tile): string | undefined {
  if (!TILE_KINDS.includes(tile)) return undefined;
  const [letter, before] = SUITS[getSuit(tile)];
  return tileArt(`${letter}${before + getRank(tile)}`);
}
