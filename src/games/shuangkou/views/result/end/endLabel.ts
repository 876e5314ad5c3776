import { GlobalData } from '#framework/config/globalData';
import { CLASSIC_GAME } from '../../../model/presenter/room';
import type { ResultData } from '../../../model/table/ResultData';
import { BOMBS_OFF } from '../../../model/table/ruleWords';
import { TableData } from '../../../model/table/TableData';
import { endWord, isCutShort } from '../endKinds';

function bombsMultiply(): boolean {
  if (TableData.isClassic()) return false;
  if (TableData.isFupanMode() && Number(GlobalData.fpInfo?.gameid) === CLASSIC_GAME) return false;
  return !(TableData.isBoxMode() && TableData.getGameConfig().nBombMultiType === BOMBS_OFF);
}

/** Such as "双扣4翻". */
export const endLabel = ({ sEndType, sWinMut }: Pick<ResultData, 'sEndType' | 'sWinMut'>): string =>
  endWord(sEndType) + (bombsMultiply() && !isCutShort(sEndType) ? `${sWinMut}翻` : '');
