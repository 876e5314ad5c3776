import { randomInt } from 'node:crypto';

export interface Random {
  /** From 0 to below 1, like `Math.random`. */
  (): number;
  /** A whole number from 0 to below `count`. */
  int(count: number): number;
  between(from: number, to: number): number;
  pick<T>(items: readonly T[]): T;
  /** Each with a chance in proportion to its weight. */
  weighted<T>(items: readonly T[], weightOf: (item: T) => number): T;
  /** A copy in another order. */
  shuffle<T>(items: readonly T[]): T[];
}

/** Chance that a seed repeats. What players see of it is enough to compute the rest, so it is for tests and trials. */
export function seededRandom(seed: number): Random {
  let state = seed;
  // Mulberry32.
  return randomFrom(() => {
    state = (state + 0x6d2b79f5) | 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  });
}

/** The largest range that `randomInt` takes with a power of two. */
const FINENESS = 2 ** 47;

/** Chance that nobody can foresee, whatever he has seen of it. */
export const secretRandom = (): Random => randomFrom(() => randomInt(FINENESS) / FINENESS);

function randomFrom(next: () => number): Random {
  const int = (count: number) => Math.floor(next() * count);
  const between = (from: number, to: number) => from + next() * (to - from);
  const pick = <T>(items: readonly T[]) => items[int(items.length)];
  const weighted = <T>(items: readonly T[], weightOf: (item: T) => number) => {
    let left = next() * items.reduce((sum, item) => sum + weightOf(item), 0);
    for (const item of items) {
      left -= weightOf(item);
      if (left < 0) return item;
    }
    return items[items.length - 1];
  };
  const shuffle = <T>(items: readonly T[]) => {
    const result = [...items];
    for (let last = result.length - 1; last > 0; last--) {
      const other = int(last + 1);
      [result[last], result[other]] = [result[other], result[last]];
    }
    return result;
  };
  return Object.assign(next, { int, between, pick, weighted, shuffle });
}
