import type { Separation } from '../../model/rules/waits';
import type { Tile } from '../../model/tiles/tiles';
import type { TileLook } from '../tiles/tileLook';

/** By discard, the ways to win that it leaves. */
type ReadyDiscards = ReadonlyMap<Tile, readonly Pick<Separation, 'take' | 'leftNum'>[]>;

export type Hints = ReadonlyMap<Tile, TileLook['hint']>;

/** The best discards leave the most unseen winning tiles; where all are equal, none is best. */
export function hintsFor(ready: ReadyDiscards): Hints {
  const scores = [...ready.values()].map(ways => {
    const unseen = new Map(ways.map(({ take, leftNum }) => [take, leftNum]));
    return [...unseen.values()].reduce((sum, count) => sum + count, 0);
  });
  const best = Math.max(...scores);
  const differ = scores.some(score => score < best);
  return new Map(
    [...ready.keys()].map((tile, i) => [tile, differ && scores[i] === best ? 'best' : 'ordinary']),
  );
}
