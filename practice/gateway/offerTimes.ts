import type { Player } from './Player';
import { stateOf } from './stateOf';

export const HOUR = 3600;
export const DAY = 24 * HOUR;

/** In seconds, like all times here. */
export const now = (): number => Math.floor(Date.now() / 1000);

/** Since when a player has his offers, which end by the clock. */
export const begunFor = stateOf((_: Player) => now());

/** Guests are here for the first time; whoever has an account has come back. */
export const isNewcomer = ({ account }: Player): boolean => account.startsWith('游客');
