import { ENUM_CMF, FROM_NOBODY, type MahComb } from '#games/mahjong/model/tiles/MahComb';
import { somesOnes, sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { ENUM_MS_VALUE, type Tile } from '#games/mahjong/model/tiles/tiles';
import type { Deed, Hand } from './hand';
import { type Rights, rightsOf } from './rights';
import { tilesLeft } from './wall';

/** All that one seat may know of a running hand. The messages to a player and a computer's moves come from this. */
export interface SeatView {
  /** Its concealed tiles, the newest last. */
  tiles: readonly Tile[];
  seats: readonly { tileCount: number; melds: readonly MahComb[]; discards: readonly Tile[] }[];
  seat: number;
  wild: Tile;
  wallCount: number;
  rights: Rights;
  /** The kinds that it holds and may not discard in this turn. */
  banned: readonly Tile[];
  /** Of the others' draws it sees the backs. */
  history: readonly Deed[];
}

export function seatView(hand: Hand, seat: number): SeatView {
  const { tiles } = hand.seats[seat];
  const rights = rightsOf(hand, seat);
  return {
    tiles,
    seats: hand.seats.map(({ tiles, melds, discards }) => ({ tileCount: tiles.length, melds, discards })),
    seat,
    wild: hand.wild,
    wallCount: tilesLeft(hand.wall),
    rights,
    banned: rights.discards.length ? somesOnes(tiles).filter(tile => !rights.discards.includes(tile)) : [],
    history: hand.history.map(deed =>
      deed.is === 'draw' && deed.seat !== seat ? { ...deed, tile: ENUM_MS_VALUE.MV_BACK } : deed,
    ),
  };
}

/** A seat's tiles as all see them once the hand is over: its melds, then the rest. */
export function laidDown({ seats, phase }: Hand, seat: number): MahComb[] {
  const { melds, tiles } = seats[seat];
  const win = phase.is === 'over' && phase.win?.seat === seat ? phase.win : undefined;
  const groups = win?.groups ?? [{ flag: ENUM_CMF.CMF_HAND, mahs: sortMahs(tiles), reals: sortMahs(tiles) }];
  return [...melds, ...groups.map(group => ({ ...group, ins: [], from: FROM_NOBODY }))];
}
