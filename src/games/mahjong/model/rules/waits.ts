import { delMahs, somesOnes } from '../tiles/MahRuleUtil';
import { TILE_KINDS, type Tile } from '../tiles/tiles';
import { isBaoTou, type Reading, readingFinder } from './readings';

/** A way to win: discard `out`, then get `take`. */
export interface Separation extends Reading {
  out: Tile;
  take: Tile;
  /** The unseen copies of `take`. */
  leftNum: number;
}

export interface WaitRules {
  joker: Tile;
  /** The unseen copies of each tile that has any. */
  restmahs: ReadonlyMap<Tile, number>;
  /** Who holds a joker can only win as bao tou. */
  isCaiKaoXiang: boolean;
}

function waitFinder({ joker, restmahs, isCaiKaoXiang }: WaitRules, takes: readonly Tile[]) {
  const find = readingFinder(joker);
  return (stands: readonly Tile[], out: Tile): Separation[] => {
    const waits: Separation[] = [];
    // Who looks on holds only the backs of tiles.
    if (!stands.every(tile => TILE_KINDS.includes(tile))) return waits;
    const readingsWith = find(stands);
    const needsBaoTou = isCaiKaoXiang && stands.includes(joker);
    for (const take of takes) {
      for (const reading of readingsWith(take)) {
        if (needsBaoTou && !isBaoTou(reading, take, joker)) continue;
        waits.push({
          septype: reading.septype,
          combs: reading.combs,
          out,
          take,
          leftNum: restmahs.get(take)!,
        });
      }
    }
    return waits;
  };
}

/** The ways to win of the tiles that are left after discarding `out`. */
export const waitsAfter = (stands: readonly Tile[], out: Tile, rules: WaitRules): Separation[] =>
  waitFinder(rules, [...rules.restmahs.keys()])(stands, out);

/** The discards that leave a full hand waiting, each with its ways to win. */
export function readyDiscards(stands: readonly Tile[], rules: WaitRules): Map<Tile, Separation[]> {
  const { joker, restmahs, isCaiKaoXiang } = rules;
  const takes = [...restmahs.keys()].filter(tile => !isCaiKaoXiang || tile !== joker);
  const waitsOf = waitFinder(rules, takes);
  const ready = new Map<Tile, Separation[]>();
  for (const out of somesOnes(stands)) {
    const waits = waitsOf(delMahs(stands, [out]), out);
    if (waits.length) ready.set(out, waits);
  }
  return ready;
}
