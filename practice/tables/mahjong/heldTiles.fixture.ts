import { perSeat, SEATS } from '#games/mahjong/model/config/seats';
import { sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { ENUM_MS_VALUE } from '#games/mahjong/model/tiles/tiles';
import type { Hand } from './rules/hand';
import { tilesLeft } from './rules/wall';

/** The tiles that a player has to see from his seat. The lists go by seat, his own first. */
export function heldTiles({ wall, seats, phase }: Hand, own: number) {
  const win = phase.is === 'over' ? phase.win : undefined;
  const heldBy = (seat: number) => {
    if (win?.seat === seat) return win.groups.flatMap(({ mahs }) => mahs);
    const { tiles } = seats[seat];
    return seat === own || phase.is === 'over' ? tiles : tiles.map(() => ENUM_MS_VALUE.MV_BACK);
  };
  return {
    wall: tilesLeft(wall),
    seats: perSeat(view => (own + view) % SEATS).map(seat => ({
      hand: sortMahs(heldBy(seat)),
      melds: sortMahs(seats[seat].melds.flatMap(({ mahs }) => mahs)),
      discards: sortMahs(seats[seat].discards),
    })),
    inFlight: 0,
  };
}
