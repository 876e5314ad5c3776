import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import type { World } from '../../../gateway/World';
import { winnersOn } from '../common/board';
import { boardFor, endOf, newTally, periodsIn, scoresOf, secondsLeft } from './boards';
import { entrantOf } from './entrant';
import { type Period, prizesOf } from './prizes';

/** The places get their prizes, and the board begins anew. Who has signed up stays on that of the year. */
export function endPeriod(world: World, period: Period): void {
  for (const { player, prize } of winnersOn(boardFor(world, period), prizesOf[period].tiers, world))
    entrantOf(player).waiting[period].push(...prize.prizes);
  const periods = periodsIn(world);
  const { round, tallies } = periods[period];
  const scores = scoresOf(tallies);
  const stay = period === 'year' ? scores : [];
  periods[period] = {
    round: round + 1,
    end: endOf(period, world),
    tallies: Object.fromEntries(stay.map(([numid]) => [numid, newTally(FIRST_SCORE)])),
    past: Object.fromEntries(scores),
  };
}

/** Ends what the clock has ended since somebody looked last. */
export function catchUp(world: World): void {
  for (const period of ['month', 'year'] as const)
    if (secondsLeft(world, period) <= 0) endPeriod(world, period);
}
