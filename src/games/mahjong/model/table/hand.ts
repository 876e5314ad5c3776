import { perSeat } from '../config/seats';
import type { QVLProtocol2 } from '../messages/QVLProtocol2';
import type { MahComb } from '../tiles/MahComb';
import type { Tile } from '../tiles/tiles';

export const NO_TILE = -1;
export const NO_SEAT = -1;

export interface SeatTiles {
  /** The drawn tile is the last one. Hidden tiles are `MV_BACK`. */
  hand: Tile[];
  /** The tile that is held apart. */
  danfang: Tile;
  out: Tile[];
  /** At the end of a hand also the groups of the concealed tiles. */
  melds: MahComb[];
  /** What the seat may not discard now. */
  limits: Tile[];
}

export type Wall = Pick<QVLProtocol2.msgWallMah, 'nWallCnt' | 'nAsc' | 'nDesc' | 'nFirstAsc' | 'nFirstDesc'>;
export type Dice = Pick<QVLProtocol2.msgThrowChip, 'nSeat' | 'nCount' | 'nChips'>;

/** The hand that is being played, until the next one begins. */
export interface Hand {
  /** By server seat. */
  tiles: SeatTiles[];
  wallCnt: number;
  wallData?: Wall;
  chip: Dice;
  panData?: QVLProtocol2.msgPanData;
  jokers: Tile[];
  instds: Tile[];
  tax: number;
  /** What has happened so far, as `ENUM_MAH_STEP` has it. */
  actState: number[];
  /** The last discard. */
  justSeat: number;
  justPlayMah: Tile;
  /** By local seat. */
  trustState: boolean[];
  bShowStartAniEnd: boolean;
  /** When the player has to have gone on to the next hand; 0 while nobody waits for him. */
  startBy: number;
}

export const newSeatTiles = (): SeatTiles => ({ hand: [], danfang: NO_TILE, out: [], melds: [], limits: [] });

export const newHand = (): Hand => ({
  tiles: perSeat(newSeatTiles),
  wallCnt: 0,
  chip: { nSeat: NO_SEAT, nCount: 0, nChips: [] },
  jokers: [],
  instds: [],
  tax: 0,
  actState: [],
  justSeat: NO_SEAT,
  justPlayMah: 0,
  trustState: perSeat(() => false),
  bShowStartAniEnd: false,
  startBy: 0,
});
