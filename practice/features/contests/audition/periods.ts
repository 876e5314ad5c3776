import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { boardOf, placeOf, type Standing, standingOf, tierOf } from '../common/board';
import { HAND_POINTS } from '../common/matchScore';
import { rivals } from '../common/rivals';
import { entrantOf, RESETS_A_YEAR } from './entrant';
import { type Period, prizesOf } from './prizes';

const fields = {
  year: { start: FIRST_SCORE, last: 6000, seed: 1000 },
  month: { start: 0, last: -2000, seed: 2000 },
};

/** The midnight with which the year or the month of now ends. */
function endOf(period: Period, { clock }: World): number {
  const now = new Date(clock.now() * 1000);
  return new Date(now.getFullYear(), period === 'year' ? 12 : now.getMonth() + 1).getTime() / 1000;
}

/** `round` counts the periods, each of which has its rivals in another order. */
const calendarOf = stateOf('auditionPeriods', (world: World) => ({
  year: { round: 0, end: endOf('year', world) },
  month: { round: 0, end: endOf('month', world) },
}));

export const secondsLeft = (world: World, period: Period): number =>
  calendarOf(world)[period].end - world.clock.now();

export function boardFor(world: World, period: Period, isPast = false): Standing[] {
  const players = world.players.all.flatMap(player => {
    const score = entrantOf(player)[period][isPast ? 'pastScore' : 'score'];
    return score === undefined ? [] : [standingOf(player, score)];
  });
  const seed = fields[period].seed + calendarOf(world)[period].round - Number(isPast);
  return boardOf(players, rivals({ ...fields[period], win: HAND_POINTS, seed }));
}

/** The places get their prizes, and the board begins anew. */
export function endPeriod(world: World, period: Period): void {
  const board = boardFor(world, period);
  for (const player of world.players.all) {
    const entrant = entrantOf(player);
    const { score, waiting } = entrant[period];
    const { prizes = [] } = tierOf(prizesOf[period].tiers, placeOf(board, player)) ?? {};
    entrant[period] = { pastScore: score, isNewStar: false, waiting: [...waiting, ...prizes] };
    if (period !== 'year' || !entrant.details) continue;
    entrant.year.score = FIRST_SCORE;
    entrant.resetsLeft = RESETS_A_YEAR;
  }
  const calendar = calendarOf(world);
  calendar[period] = { round: calendar[period].round + 1, end: endOf(period, world) };
}

/** Ends what the clock has ended since somebody looked last. */
export function catchUp(world: World): void {
  for (const period of ['month', 'year'] as const)
    if (secondsLeft(world, period) <= 0) endPeriod(world, period);
}
