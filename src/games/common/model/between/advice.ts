import type { HandCounts } from './handCounts';

/** When a player is advised to move a room up. */
export interface DownUpAdvice {
  /** After so many hands of a day, since he last moved up. */
  gameNum?: number;
  /** Never before so many hands since he last said no. */
  unSelectNum: number;
  /** When his gold reaches one of these, each of them until he has gone by it. */
  scoreLimit?: readonly number[];
}

/** By a room's `upDownLv`. The highest room has no advice. */
export type AdviceTable = Readonly<Record<number, DownUpAdvice | undefined>>;

/** The games differ only in the gold of levels 3 and 4. */
export const adviceTable = (third: number[], fourth: number[]): AdviceTable => ({
  0: { gameNum: 10, unSelectNum: 5 },
  1: { gameNum: 1, unSelectNum: 5 },
  2: { gameNum: 10, unSelectNum: 5, scoreLimit: [150_000] },
  3: { unSelectNum: 5, scoreLimit: third },
  4: { unSelectNum: 2, scoreLimit: fourth },
});

/** Nothing where no advice is due; else the threshold that his gold has reached, which is 0 for advice by hands. */
export function checkUpTips(
  rule: DownUpAdvice | undefined,
  { gameNum = 0, unSelectNum, lastScoreLimit = 0 }: HandCounts,
  gold: number,
): number | undefined {
  if (!rule || (unSelectNum !== undefined && unSelectNum < rule.unSelectNum)) return undefined;
  if (rule.gameNum && gameNum >= rule.gameNum) return 0;
  return rule.scoreLimit?.find(limit => gold >= limit && limit > lastScoreLimit);
}
