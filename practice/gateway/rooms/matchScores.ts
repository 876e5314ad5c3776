import type { Player } from '../Player';

/** By the flag of a room: a player's score in the contest that is held there; nothing unless he has signed up. */
export const matchScores = new Map<number, (player: Player) => number | undefined>();
