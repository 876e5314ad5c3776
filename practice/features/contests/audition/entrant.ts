import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { entrants, periodsIn, type Tally } from './boards';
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
export const tallyOf = (player: Player, period: Period): Readonly<Tally> | undefined =>
  entrants[period].entryOf(player, periodsIn(player.world)[period].round);

export function changeTally(player: Player, period: Period, changes: Partial<Tally>): void {
  const { round } = periodsIn(player.world)[period];
  const begun = tallyOf(player, period) ?? { round, score: 0, isNewStar: false, resets: 0 };
  entrants[period].put(player, { ...begun, ...changes });
}

/** Puts him on the year's board, at the score with which everybody begins. */
export function enlist(player: Player): void {
  if (!tallyOf(player, 'year')) changeTally(player, 'year', { score: FIRST_SCORE });
}

/** A hand's points count on both boards. */
export function addPoints(player: Player, points: number): void {
  for (const period of ['year', 'month'] as const) {
    const { score: before = 0, isNewStar } = tallyOf(player, period) ?? {};
    const { need, prizes } = prizesOf[period].newStar;
    const score = before + points;
    const hasBecomeStar = !isNewStar && score >= need;
    changeTally(player, period, { score, isNewStar: isNewStar || hasBecomeStar });
    if (hasBecomeStar) entrantOf(player).waiting[period].push(...prizes);
  }
}
