import { perSeat, SEATS } from '#games/mahjong/model/config/seats';
import { ENUM_CMF } from '#games/mahjong/model/tiles/MahComb';
import { sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { ENUM_MS_VALUE, type Tile } from '#games/mahjong/model/tiles/tiles';
import type { Hand } from './rules/hand';
import { tilesLeft } from './rules/wall';

/** The tiles that a player has to see from his seat. The lists go by seat, his own first. */
export function heldTiles({ wall, seats, phase }: Hand, own: number) {
  const win = phase.is === 'over' ? phase.win : undefined;
  const seenOf = (seat: number, tiles: readonly Tile[]) =>
    seat === own || phase.is === 'over' ? tiles : tiles.map(() => ENUM_MS_VALUE.MV_BACK);
  const heldBy = (seat: number) =>
    win?.seat === seat ? win.groups.flatMap(({ mahs }) => mahs) : seenOf(seat, seats[seat].tiles);
  const meldedBy = (seat: number) =>
    seats[seat].melds.flatMap(({ flag, mahs }) => (flag === ENUM_CMF.CMF_CKONG ? seenOf(seat, mahs) : mahs));
  return {
    wall: tilesLeft(wall),
    seats: perSeat(view => (own + view) % SEATS).map(seat => ({
      hand: sortMahs(heldBy(seat)),
      melds: sortMahs(meldedBy(seat)),
      discards: sortMahs(seats[seat].discards),
    })),
    inFlight: 0,
  };
}
