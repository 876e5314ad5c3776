import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { newTally, periodsIn, type Tally } from './boards';
import { type Period, type Prize, prizesOf } from './prizes';

export const RESETS_A_YEAR = 3;

interface Entrant {
  /** Missing until he has signed up. */
  details?: { name: string; mobile: string; addr: string };
  /** The prizes that he has not claimed yet. */
  waiting: Record<Period, Prize[]>;
}

export const entrantOf = stateOf('audition', (_: Player): Entrant => ({ waiting: { year: [], month: [] } }));

/** Nothing when he is not on the board. */
export const tallyOf = ({ numid, world }: Player, period: Period): Tally | undefined =>
  periodsIn(world)[period].tallies[numid];

/** Puts him on the year's board, at the score with which everybody begins. */
export function enlist({ numid, world }: Player): void {
  periodsIn(world).year.tallies[numid] = newTally(FIRST_SCORE);
}

/** A hand's points count on both boards. */
export function addPoints(player: Player, points: number): void {
  for (const period of ['year', 'month'] as const) {
    const tally = (periodsIn(player.world)[period].tallies[player.numid] ??= newTally(0));
    const { need, prizes } = prizesOf[period].newStar;
    tally.score += points;
    if (tally.isNewStar || tally.score < need) continue;
    tally.isNewStar = true;
    entrantOf(player).waiting[period].push(...prizes);
  }
}
