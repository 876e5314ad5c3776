import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { Board } from '../common/board';
import { Entrants, type Entry } from '../common/Entrants';
import { HAND_POINTS } from '../common/matchScore';
import { rivals } from '../common/rivals';
import type { Period } from './prizes';

const fields = {
  year: { start: FIRST_SCORE, last: 6000, seed: 1000 },
  month: { start: 0, last: -2000, seed: 2000 },
};

/** What a player has done in a period. */
export interface Tally extends Entry {
  isNewStar: boolean;
  /** How often he has put his score back. */
  resets: number;
}

/** The midnight with which the year or the month of now ends. */
export function endOf(period: Period, { clock }: World): number {
  const now = new Date(clock.now() * 1000);
  return new Date(now.getFullYear(), period === 'year' ? 12 : now.getMonth() + 1).getTime() / 1000;
}

/** `round` counts the periods, each of which has its rivals in another order. */
export const periodsIn = stateOf('auditionPeriods', (world: World) => ({
  year: { round: 0, end: endOf('year', world) },
  month: { round: 0, end: endOf('month', world) },
}));

/** For the year those who have signed up, for the month those who have played. The last boards stay to be looked at. */
export const entrants: Readonly<Record<Period, Entrants<Tally>>> = {
  year: new Entrants('auditionYear', 2),
  month: new Entrants('auditionMonth', 2),
};

export const secondsLeft = (world: World, period: Period): number =>
  periodsIn(world)[period].end - world.clock.now();

export function boardFor(world: World, period: Period, isPast = false): Board {
  const round = periodsIn(world)[period].round - Number(isPast);
  const field = { ...fields[period], win: HAND_POINTS, seed: fields[period].seed + round };
  return new Board(entrants[period].ranking(world, round), rivals(field));
}
