/** One hand of a private room: four players' numbers, and their scores in the same order. */
export interface Round {
  numid: readonly number[];
  score: readonly number[];
}

export interface Tally {
  total: number;
  best: number;
  worst: number;
  wins: number;
  losses: number;
}

/** A hand without points counts as lost. */
export function tallyOf(player: number, rounds: readonly Round[]): Tally {
  const scores = rounds.flatMap(({ numid, score }) => score.filter((_, i) => numid[i] === player));
  const wins = scores.filter(score => score > 0).length;
  return {
    total: scores.reduce((sum, score) => sum + score, 0),
    best: Math.max(0, ...scores),
    worst: Math.min(0, ...scores),
    wins,
    losses: scores.length - wins,
  };
}
