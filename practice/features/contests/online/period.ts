import { DAYS_TO_FETCH } from '#lobby/features/contests/online/certificates';
import { BoardType } from '#lobby/features/contests/online/replies';
import { dayStart } from '../../../gateway/calendar';
import type { World } from '../../../gateway/World';
import { keptMatchOf, newMatch } from './match';
import { mailPrizes } from './prizes';
import { playersIn } from './standings';

/** The latest match. That it has ended, and that the next one begins, is found out here, so keep no reference. */
export function matchOf(world: World) {
  const now = world.clock.now();
  if (keptMatchOf(world).endsAt <= now) endOnlineMatch(world);
  const { nextAt } = keptMatchOf(world);
  if (nextAt && nextAt <= now) beginOnlineMatch(world);
  return keptMatchOf(world);
}

/** In seconds, 0 once it has ended. */
export function timeLeft(world: World): number {
  const { endsAt, nextAt } = matchOf(world);
  return nextAt ? 0 : endsAt - world.clock.now();
}

/** The boards stand still from now on, and their prizes go out. */
export function endOnlineMatch(world: World): void {
  const match = keptMatchOf(world);
  if (match.nextAt) return;
  const now = world.clock.now();
  // The servers may have been down at its end. Whoever has won something gets his days all the same.
  const shownFrom = playersIn(world).size ? now : Math.min(now, match.endsAt);
  match.nextAt = dayStart(shownFrom, DAYS_TO_FETCH);
  const boards = match.isTrial ? [BoardType.tiYan] : [BoardType.halfMonth, BoardType.month];
  for (const type of boards) mailPrizes(world, type);
}

export function beginOnlineMatch(world: World): void {
  endOnlineMatch(world);
  const match = keptMatchOf(world);
  Object.assign(match, newMatch(world, match.round + 1));
}
