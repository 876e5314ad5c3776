import { ENUM_CMF, type MahComb } from '../tiles/MahComb';
import type { CombRecord } from './logicMessages';

export const turnCombTCom = ({ nFlag, nFromSeat, nMahs, nInMahs }: CombRecord): MahComb => ({
  flag: nFlag,
  from: nFromSeat,
  mahs: [...nMahs],
  reals: [...nMahs],
  ins: [...nInMahs],
});

const PUNG_SIZE = 3;

/** A meld as it travels. */
export function combRecord({ flag, from, mahs, ins }: Omit<MahComb, 'reals'>): CombRecord {
  const nInMahs = flag === ENUM_CMF.CMF_TKONG ? mahs.slice(0, PUNG_SIZE) : ins.slice(0, 1);
  return {
    nFlag: flag,
    nFromSeat: from,
    nCount: mahs.length,
    nMahs: [...mahs],
    nInCount: nInMahs.length,
    nInMahs,
  };
}
