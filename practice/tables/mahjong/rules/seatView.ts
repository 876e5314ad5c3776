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
  history: readonly Deed[];
}

const back = (): Tile => ENUM_MS_VALUE.MV_BACK;

/** Nobody else is shown the tiles of a concealed kong. */
export const meldSeenByOthers = (meld: MahComb): MahComb =>
  meld.flag === ENUM_CMF.CMF_CKONG
    ? { ...meld, mahs: meld.mahs.map(back), reals: meld.reals.map(back) }
    : meld;

export function deedSeenByOthers(deed: Deed): Deed {
  if (deed.is === 'draw') return { ...deed, tile: back() };
  return deed.is === 'meld' ? { ...deed, meld: meldSeenByOthers(deed.meld) } : deed;
}

export function seatView(hand: Hand, seat: number): SeatView {
  const { tiles } = hand.seats[seat];
  const rights = rightsOf(hand, seat);
  return {
    tiles,
    seats: hand.seats.map(({ tiles, melds, discards }, at) => ({
      tileCount: tiles.length,
      melds: at === seat ? melds : melds.map(meldSeenByOthers),
      discards,
    })),
    seat,
    wild: hand.wild,
    wallCount: tilesLeft(hand.wall),
    rights,
    banned: rights.discards.length ? somesOnes(tiles).filter(tile => !rights.discards.includes(tile)) : [],
    history: hand.history.map(deed => (deed.seat === seat ? deed : deedSeenByOthers(deed))),
  };
}

/** A seat's tiles as all see them once the hand is over: its melds, then the rest. */
export function laidDown({ seats, phase }: Hand, seat: number): MahComb[] {
  const { melds, tiles } = seats[seat];
  const win = phase.is === 'over' && phase.win?.seat === seat ? phase.win : undefined;
  const groups = win?.groups ?? [{ flag: ENUM_CMF.CMF_HAND, mahs: sortMahs(tiles), reals: sortMahs(tiles) }];
  return [...melds, ...groups.map(group => ({ ...group, ins: [], from: FROM_NOBODY }))];
}
