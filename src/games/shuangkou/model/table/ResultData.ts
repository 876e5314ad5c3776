import { EndType } from '../gameDefine';
import type { GLProtocol } from '../messages/GLProtocol';

/** What the result screens read of a hand's end. Lists go by server seat. */
export type ResultData = Pick<
  GLProtocol.msgWinLost,
  'sEndType' | 'iScore' | 'sGong' | 'sWinOrder' | 'sChaoDiSeat' | 'sEscapeSeat' | 'sWinMut' | 'bTrust'
>;

export const noResult = (): ResultData => ({
  sEndType: EndType.EndType_None,
  iScore: [],
  sGong: [],
  sWinOrder: [],
  sChaoDiSeat: 0,
  sEscapeSeat: 0,
  sWinMut: 0,
  bTrust: [],
});
