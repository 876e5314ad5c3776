import type { RoomRule } from '../../model/table/room';
import { ENUM_JOKER_TYPE } from '../../model/tiles/Constants';

const BANKER_FROM: Partial<Record<number, string>> = { 1: '平庄起、', 2: '笃二老庄、', 3: '笃三老庄、' };
const WIN_RULES: Partial<Record<number, string>> = { 0: '庄闲放铳', 1: '自摸胡' };

/** The room's rules in one line; empty until they have come. */
export function ruleTip({ nJokerType, nBankFrom = 0, nChiSanTan, nHuType = -1 }: Partial<RoomRule>): string {
  if (nJokerType === undefined) return '';
  return [
    nJokerType === ENUM_JOKER_TYPE.TYPE_JOKER_SEL ? '翻财神、' : '白板财神、',
    BANKER_FROM[nBankFrom],
    nChiSanTan === 1 ? '三摊承包、' : '无承包、',
    WIN_RULES[nHuType],
  ].join('');
}
