import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { numericEntries } from '../../../numericEntries';
import { boardOf, type Standing } from '../common/board';
import { HAND_POINTS } from '../common/matchScore';
import { rivals } from '../common/rivals';
import type { Period } from './prizes';

const fields = {
  year: { start: FIRST_SCORE, last: 6000, seed: 1000 },
  month: { start: 0, last: -2000, seed: 2000 },
};

/** What a player has done in a period. */
export interface Tally {
  score: number;
  isNewStar: boolean;
  /** How often he has put his score back. */
  resets: number;
}

export const newTally = (score: number): Tally => ({ score, isNewStar: false, resets: 0 });

/** The midnight with which the year or the month of now ends. */
export function endOf(period: Period, { clock }: World): number {
  const now = new Date(clock.now() * 1000);
  return new Date(now.getFullYear(), period === 'year' ? 12 : now.getMonth() + 1).getTime() / 1000;
}

const firstOf = (period: Period, world: World) => ({
  /** Counts the periods, each of which has its rivals in another order. */
  round: 0,
  end: endOf(period, world),
  /** By number: for the year of those who have signed up, for the month of those who have played. */
  tallies: {} as Record<number, Tally>,
  /** The scores with which the period before has ended. */
  past: {} as Record<number, number>,
});

export const periodsIn = stateOf('auditionPeriods', (world: World) => ({
  year: firstOf('year', world),
  month: firstOf('month', world),
}));

export const secondsLeft = (world: World, period: Period): number =>
  periodsIn(world)[period].end - world.clock.now();

export const scoresOf = (tallies: Record<number, Tally>): [numid: number, score: number][] =>
  numericEntries(tallies).map(([numid, { score }]) => [numid, score]);

export function boardFor(world: World, period: Period, isPast = false): Standing[] {
  const { round, tallies, past } = periodsIn(world)[period];
  const scores = isPast ? numericEntries(past) : scoresOf(tallies);
  const seed = fields[period].seed + round - Number(isPast);
  return boardOf(
    scores.map(([numid, score]) => ({ numid, score })),
    rivals({ ...fields[period], win: HAND_POINTS, seed }),
  );
}
