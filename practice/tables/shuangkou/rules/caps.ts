import { sum } from './seats';

export interface Capped {
  /** They sum to 0. */
  scores: number[];
  /** 1 for a winner who is cut by his own gold. */
  nYXBD: number[];
}

/** Nobody loses or wins more than the gold he has after the fee; the larger side shrinks in proportion. */
export function capScores(scores: readonly number[], gold: readonly number[]): Capped {
  const within = (amount: number, seat: number) => Math.max(0, Math.min(amount, gold[seat]));
  const wins = scores.map(within);
  const losses = scores.map((score, seat) => within(-score, seat));
  const total = Math.min(sum(wins), sum(losses));
  const paid = shrunkTo(total, losses);
  return {
    scores: shrunkTo(total, wins).map((win, seat) => win - paid[seat]),
    nYXBD: scores.map((score, seat) => Number(score > wins[seat])),
  };
}

/** In whole coins: rounding the running total loses none, and gives nobody more than he had. */
function shrunkTo(total: number, amounts: number[]): number[] {
  const whole = BigInt(sum(amounts) || 1);
  const upTo = (count: number) => Number((BigInt(sum(amounts.slice(0, count))) * BigInt(total)) / whole);
  return amounts.map((_, at) => upTo(at + 1) - upTo(at));
}
