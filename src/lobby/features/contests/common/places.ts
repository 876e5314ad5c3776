/** The ranks that win the same. */
export interface Tier<Prize> {
  from: number;
  to: number;
  awards: Prize[];
}

/** The services key each tier by its last rank. The best comes first. */
export function tiersIn<Prize>(awards: Readonly<Partial<Record<string, Prize[]>>>): Tier<Prize>[] {
  const bounds = Object.keys(awards)
    .map(Number)
    .filter(bound => bound > 0)
    .sort((a, b) => a - b);
  return bounds.map((to, i) => ({ from: (bounds[i - 1] ?? 0) + 1, to, awards: awards[to] ?? [] }));
}

/** A rank below the `last` that a board lists is told as "50+". */
export const rankUpTo = (last: number, rank: number): string => (rank > last ? `${last}+` : String(rank));

export const NOT_SIGNED_UP = '未报名';
export const NO_SCORE = '暂无积分';
