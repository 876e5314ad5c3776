import { now } from './clock';
import type { Player } from './Player';
import { stateOf } from './stateOf';

/** Since when a player has his offers, which end by the clock. */
export const begunFor = stateOf((_: Player) => now());

/** Guests are here for the first time; whoever has an account has come back. */
export const isNewcomer = ({ account }: Player): boolean => account.startsWith('游客');
