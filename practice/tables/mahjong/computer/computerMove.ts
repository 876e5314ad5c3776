import { isKong, type MahComb } from '#games/mahjong/model/tiles/MahComb';
import { delMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import type { Random } from '../../../gateway/random';
import type { Move } from '../rules/hand';
import { isBaoTou } from '../rules/judge';
import type { SeatView } from '../rules/seatView';
import { bestDiscard } from './bestDiscard';
import { tilesMissing } from './tilesMissing';

/** With fewer tiles in the wall, it takes a win rather than wait a round for one that is worth twice as much. */
const TILES_FOR_A_GAMBLE = 30;

export const thinkingSeconds = (random: Random): number => random.between(0.7, 1.4);

function throwsWildTile({ tiles, seats, seat, wild, wallCount, rights }: SeatView): boolean {
  const isFirst = !seats[seat].discards.includes(wild);
  const isAllowed = rights.discards.includes(wild);
  return isAllowed && isFirst && wallCount > TILES_FOR_A_GAMBLE && isBaoTou(delMahs(tiles, [wild]), wild);
}

/** A chow or a pung must bring the hand nearer, a kong only not set it back. Of equals a kong comes first. */
function bestMeld({ tiles, wild, rights }: SeatView): MahComb | undefined {
  // A hand that is complete but may not win has to discard, and then misses a tile.
  const missing = (held: readonly number[]) => Math.max(1, tilesMissing(held, wild));
  const now = missing(tiles);
  return rights.melds
    .map(meld => ({ meld, gain: now - missing(delMahs(tiles, delMahs(meld.mahs, meld.ins))) }))
    .filter(({ meld, gain }) => gain >= (isKong(meld.flag) ? 0 : 1))
    .sort((a, b) => b.gain - a.gain)[0]?.meld;
}

/** What a computer does with the rights that it has; also the move of a seat on auto-play. */
export function computerMove(view: SeatView): Move {
  const { rights, wild } = view;
  if (throwsWildTile(view)) return { is: 'discard', tile: wild };
  if (rights.win) return { is: 'win' };
  const meld = bestMeld(view);
  if (meld) return { is: 'meld', meld };
  return rights.discards.length ? { is: 'discard', tile: bestDiscard(view) } : { is: 'pass' };
}
