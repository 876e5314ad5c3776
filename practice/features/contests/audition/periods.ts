import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';
import { winnersOn } from '../common/board';
import { boardFor, endOf, periodsIn, secondsLeft } from './boards';
import { enlist, entrantOf } from './entrant';
import { type Period, prizesOf } from './prizes';

/** The places get their prizes, and the board begins anew. */
export function endPeriod(world: World, period: Period): void {
  for (const { player, prize } of winnersOn(boardFor(world, period), prizesOf[period].tiers, world))
    entrantOf(player).waiting[period].push(...prize.prizes);
  const periods = periodsIn(world);
  periods[period] = { round: periods[period].round + 1, end: endOf(period, world) };
}

/** Ends what the clock has ended since somebody looked last. Who has signed up stands on each new year's board. */
export function catchUp(player: Player): void {
  for (const period of ['month', 'year'] as const)
    if (secondsLeft(player.world, period) <= 0) endPeriod(player.world, period);
  if (entrantOf(player).details) enlist(player);
}
