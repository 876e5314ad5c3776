import { ENUM_MAH_STEP, isKongState } from '../tiles/Constants';
import { ENUM_SDMFTID as Fan } from '../tiles/fanIds';
import { countMah, somesOnes } from '../tiles/MahRuleUtil';
import type { Tile } from '../tiles/tiles';
import { BAO_TOU, CLEAN_SEVEN_PAIRS, MahFan, SEVEN_PAIRS } from './MahFan';
import { isBaoTou, sep_type } from './readings';
import type { Separation } from './waits';

/** What has led up to the discard. */
export interface Past {
  joker: Tile;
  /** The jokers that the player has thrown in a row before it. */
  playedJokers: number;
  /** The turn states, oldest first. */
  actdata: readonly number[];
}

/** Each of the four seats draws and discards. */
const STATES_A_ROUND = 8;

function sevenPairsFans({ combs, take }: Separation, joker: Tile, wildFan?: number): number[] {
  const reals = combs.flatMap(pair => pair.reals);
  const quads = somesOnes(reals).filter(tile => countMah(reals, tile) === 4).length;
  const jokers = combs.reduce((sum, pair) => sum + countMah(pair.mahs, joker), 0);
  const isClean = jokers === (take === joker ? 1 : 0);
  if (isClean) return [CLEAN_SEVEN_PAIRS[quads]];
  return wildFan ? [SEVEN_PAIRS[quads], wildFan] : [SEVEN_PAIRS[quads]];
}

function baoTouFan(thrown: number, actdata: readonly number[]): number {
  const wasKong = (statesBack: number) => isKongState(actdata.at(-1 - statesBack) ?? 0);
  if (thrown && actdata.at(-1) === ENUM_MAH_STEP.MAH_STATE_TAKE) {
    if (wasKong(1)) return Fan.MFTID_PIAO_GANG;
    if (wasKong(1 + STATES_A_ROUND * thrown)) return Fan.MFTID_GANG_PIAO;
  }
  return BAO_TOU[thrown] ?? Fan.SDMFTID_CAI_PIAO;
}

/** The fans that a win would probably get. It can't foresee a kong; what counts is what the server says. */
export function estimateFans(way: Separation, { joker, playedJokers, actdata }: Past): number[] {
  const hasBaoTou = isBaoTou(way, way.take, joker);
  const thrown = way.out === joker ? playedJokers + 1 : 0;
  if (way.septype === sep_type.SEPTYPE_2N) {
    return sevenPairsFans(way, joker, hasBaoTou ? BAO_TOU[Math.min(thrown, 1)] : undefined);
  }
  return [hasBaoTou ? baoTouFan(thrown, actdata) : Fan.MFTID_PING_HU_2];
}

/** The points of these fans, which multiply. */
const testfan = (way: Separation, past: Past): number =>
  estimateFans(way, past).reduce((points, id) => points * MahFan.get_ft_point(id), 1);

/** The most points that each winning tile can bring, in the order of the ways. */
export function countfan_out(ways: readonly Separation[], past: Past): Map<Tile, number> {
  const best = new Map<Tile, number>();
  for (const way of ways) best.set(way.take, Math.max(best.get(way.take) ?? 0, testfan(way, past)));
  return best;
}
