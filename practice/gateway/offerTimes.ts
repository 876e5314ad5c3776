import type { Player } from './Player';
import { stateOf } from './stateOf';

export const HOUR = 3600;
export const DAY = 24 * HOUR;

/** In seconds, like all times here. */
export const now = (): number => Math.floor(Date.now() / 1000);

/** Since when a player has his offers, which end by the clock. */
export const begunFor = stateOf((_: Player) => now());
