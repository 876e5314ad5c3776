const MANY = 10_000;

export const signed = (score: number): string => (score > 0 ? `+${score}` : String(score));

/** As +1.2万, from above 10000 on. */
export function shortScore(score: number): string {
  if (Math.abs(score) <= MANY) return signed(score);
  return `${score > 0 ? '+' : ''}${(score / MANY).toFixed(1)}万`;
}
