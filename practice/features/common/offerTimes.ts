import { dayStart } from '../../gateway/calendar';
import type { Player } from '../../gateway/Player';
import { stateOf } from '../../gateway/stateOf';

const offersOf = stateOf('offers', ({ world }: Player) => ({ since: world.clock.now() }));

/** Since when a player has his offers, which end by the clock. */
export const begunFor = (player: Player): number => offersOf(player).since;

/** What is left of an offer that lasts so many seconds. */
export const leftOf = (player: Player, seconds: number): number =>
  Math.max(0, begunFor(player) + seconds - player.world.clock.now());

/** The first and the last second of an activity that lasts so many calendar days. */
export const daysFor = (player: Player, days: number) => ({
  stime: dayStart(begunFor(player)),
  etime: dayStart(begunFor(player), days) - 1,
});

export const isWithinDays = (player: Player, days: number): boolean =>
  player.world.clock.now() <= daysFor(player, days).etime;
