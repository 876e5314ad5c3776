import { perSeat } from '../config/seats';
import type { GLProtocol2 } from '../messages/GLProtocol2';

export type Games = Pick<
  GLProtocol2.msgGameTimeInfo,
  'nGameTime' | 'nCurGameTime' | 'GameTimeInfo' | 'username'
>;

/** The agreed number of hands; where none was agreed, those played. */
export const handsCounted = ({ nGameTime, nCurGameTime }: Games): number => nGameTime || nCurGameTime;

/** By server seat. */
export const totalsOf = ({ GameTimeInfo }: Games): number[] =>
  perSeat(seat => GameTimeInfo.reduce((sum, { nScore }) => sum + Number(nScore[seat] ?? 0), 0));
