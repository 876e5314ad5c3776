import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { type Period, type Prize, prizesOf } from './prizes';

export const RESETS_A_YEAR = 3;

/** A player's part in one of the two boards. Without a score he is not on it. */
interface Tally {
  score?: number;
  /** With this he has ended the period before. */
  pastScore?: number;
  isNewStar: boolean;
  /** Until he claims them. */
  waiting: Prize[];
}

interface Entrant extends Record<Period, Tally> {
  /** Missing until he has signed up. */
  details?: { name: string; mobile: string; addr: string };
  resetsLeft: number;
}

export const entrantOf = stateOf(
  'audition',
  (_: Player): Entrant => ({
    resetsLeft: RESETS_A_YEAR,
    year: { isNewStar: false, waiting: [] },
    month: { isNewStar: false, waiting: [] },
  }),
);

/** A hand's points count on both boards. */
export function addPoints(player: Player, points: number): void {
  for (const period of ['year', 'month'] as const) {
    const tally = entrantOf(player)[period];
    const { need, prizes } = prizesOf[period].newStar;
    tally.score = (tally.score ?? 0) + points;
    if (tally.isNewStar || tally.score < need) continue;
    tally.isNewStar = true;
    tally.waiting.push(...prizes);
  }
}
