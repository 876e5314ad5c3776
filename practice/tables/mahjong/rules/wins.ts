import {
  BAO_TOU,
  CLEAN_SEVEN_PAIRS,
  getSummaryFanCntData,
  KONG_BLOOM,
  SEVEN_PAIRS,
} from '#games/mahjong/model/rules/MahFan';
import { ENUM_SDMFTID as Fan } from '#games/mahjong/model/tiles/fanIds';
import type { Tile } from '#games/mahjong/model/tiles/tiles';
import type { Seat, Win } from './hand';
import { quadsIn, type Shape, winningShapes } from './judge';

/** A tile that comes to a seat, which holds `held` without it. */
export interface Chance extends Pick<Seat, 'kongs' | 'piao' | 'threwAfterKong'>, Pick<Win, 'tile' | 'by'> {
  held: readonly Tile[];
  wild: Tile;
  isCaiKaoXiang: boolean;
}

/** The lists of fans that are true of a win and have a name. Of two that are worth the same, the first is taken. */
function fanLists({ isBaoTou, isSevenPairs }: Shape, chance: Chance): number[][] {
  const { held, tile, wild, by, kongs, piao, threwAfterKong } = chance;
  const lists: number[][] = [];
  if (by === 'robbing') lists.push([Fan.MFTID_QIANG_GANG_HU]);
  if (by === 'draw' && isBaoTou && piao === 1) {
    if (kongs === 1) lists.push([Fan.MFTID_PIAO_GANG]);
    if (kongs === 0 && threwAfterKong) lists.push([Fan.MFTID_GANG_PIAO]);
  }

  const fans: number[] = [];
  const sevenPairs = held.includes(wild) ? SEVEN_PAIRS : CLEAN_SEVEN_PAIRS;
  if (isSevenPairs) fans.push(sevenPairs[quadsIn([...held, tile], wild)]);
  if (kongs) fans.push(KONG_BLOOM[kongs - 1]);
  if (isBaoTou) fans.push(BAO_TOU[piao]);
  return [...lists, fans.length ? fans : [Fan.MFTID_PING_HU_2]];
}

const multipleOf = (fans: readonly number[]): number =>
  getSummaryFanCntData(fans.map(nFanID => ({ nFanID }))).fanPoint;

/** The best win that the rules make of this chance, if any. */
export function judgeWin(chance: Chance): Pick<Win, 'groups' | 'fans' | 'multiple'> | undefined {
  const { held, tile, wild, by, isCaiKaoXiang } = chance;
  const shapes = winningShapes(held, tile, wild);
  // It would win on every discard.
  if (by === 'discard' && shapes.some(shape => shape.isBaoTou)) return undefined;
  const needsBaoTou = isCaiKaoXiang && held.includes(wild);
  return shapes
    .filter(shape => shape.isBaoTou || !needsBaoTou)
    .flatMap(shape =>
      fanLists(shape, chance).map(fans => ({ groups: shape.groups, fans, multiple: multipleOf(fans) })),
    )
    .sort((a, b) => b.multiple - a.multiple)[0];
}
