import type { CombRecord } from '../messages/logicMessages';
import { turnCombTCom } from '../messages/melds';
import { ENUM_MAH_STEP, isKongState } from '../tiles/Constants';
import { delMahs } from '../tiles/MahRuleUtil';
import { ENUM_MS_VALUE, type Tile, WALL_SIZE } from '../tiles/tiles';
import { type Hand, NO_TILE, type SeatTiles } from './hand';

const { MAH_STATE_NONE, MAH_STATE_PLAY, MAH_STATE_TAKE } = ENUM_MAH_STEP;

/** The server tells all that a seat holds. Without melds in the message the known ones stay. */
export function layHand(tiles: SeatTiles, standing: Tile[], drawn: Tile, melds: CombRecord[]): void {
  tiles.danfang = drawn > 0 ? drawn : NO_TILE;
  tiles.hand = drawn > 0 ? [...standing, drawn] : [...standing];
  if (melds.length) tiles.melds = melds.map(turnCombTCom);
}

/** Takes these tiles out of an open hand, and as many out of a hidden one. */
export function takeOut(tiles: SeatTiles, leaving: readonly Tile[]): void {
  const { hand } = tiles;
  tiles.hand = hand.includes(ENUM_MS_VALUE.MV_BACK)
    ? hand.slice(0, Math.max(0, hand.length - leaving.length))
    : delMahs(hand, leaving);
}

export function draw(hand: Hand, seat: number, tile: Tile): void {
  const { wallData: wall, actState } = hand;
  // The replacement for a kong comes from the tail.
  if (wall && isKongState(actState.at(-1) ?? MAH_STATE_NONE)) wall.nDesc = (wall.nDesc + 1) % WALL_SIZE;
  else if (wall) wall.nAsc = (wall.nAsc + WALL_SIZE - 1) % WALL_SIZE;
  hand.wallCnt--;
  actState.push(MAH_STATE_TAKE);
  hand.tiles[seat].danfang = tile;
  hand.tiles[seat].hand.push(tile);
}

/** The drawn tile stays noted: the views need it to show the discard. */
export function discard(hand: Hand, seat: number, tile: Tile): void {
  hand.tiles[seat].out.push(tile);
  hand.actState.push(MAH_STATE_PLAY);
  hand.justSeat = seat;
  hand.justPlayMah = tile;
  takeOut(hand.tiles[seat], [tile]);
}
