import * as read from '#framework/format/read';
import { Hall } from '#framework/hall';

const readClaims = read.record({
  nCountDown: read.number,
  nMaxGotFree: read.number,
  nCntGotFree: read.number,
  nIsPayed: read.number,
  nMaxGotPayed: read.number,
  nCntGotPayed: read.number,
});

/** Whether the player is new enough for the subsidy, and has a claim left. */
export function hasSubsidy(gameId: number): boolean {
  const claims = readClaims(Hall.HallData.getData('respXinRenBuZhuInfo'));
  const hasFree = claims.nMaxGotFree > claims.nCntGotFree;
  const hasPaid = claims.nIsPayed > 0 && claims.nMaxGotPayed > claims.nCntGotPayed;
  return Hall.HallData.isSubsidised(gameId) && claims.nCountDown > 0 && (hasFree || hasPaid);
}
