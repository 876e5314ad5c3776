import type { Player } from '../Player';

export interface MatchScore {
  score: number;
  /** What of his latest hand's points he owes to his VIP level. */
  extra: number;
}

/** By the flag of a room: a player's score in the contest that is held there; nothing unless he has signed up. */
export const matchScores = new Map<number, (player: Player) => MatchScore | undefined>();
