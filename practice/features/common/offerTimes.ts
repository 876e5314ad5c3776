import type { Player } from '../../gateway/Player';
import { stateOf } from '../../gateway/stateOf';

const offersOf = stateOf('offers', ({ world }: Player) => ({ since: world.clock.now() }));

/** Since when a player has his offers, which end by the clock. */
export const begunFor = (player: Player): number => offersOf(player).since;

/** What is left of an offer that lasts so many seconds. */
export const leftOf = (player: Player, seconds: number): number =>
  Math.max(0, begunFor(player) + seconds - player.world.clock.now());
