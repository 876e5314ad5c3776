import { GlobalData } from '#framework/config/globalData';
import { UserData } from '#session/userData';
import { isBoxMode } from '../../../model/controllers/currentRoom';
import { OWN_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';

export const isBoxReplay = (): boolean => TableData.isFupanMode() && isBoxMode();

const recordedIndex = (seat: number): number | null =>
  GlobalData.fpInfo && TableData.getLocalByFupanSeat(seat, GlobalData.fpInfo);

/** What a player of a private room had scored before the replayed round. */
function scoreBefore(seat: number): number {
  const index = recordedIndex(seat);
  const rounds = GlobalData.fpInfo?.winLost;
  if (index === null || !Array.isArray(rounds)) return 0;
  const earlier = rounds.slice(0, Math.max(0, GlobalData.fpRound - 1));
  return earlier.reduce((sum, round) => sum + (Number(round?.[index]) || 0), 0);
}

/** What he scores in the replayed round, whose result lists the players as the record does, not by seat. */
export function replayedScore(seat: number): number {
  const index = recordedIndex(seat);
  return (index !== null && TableData.winLostResult.iScore[index]) || 0;
}

/** What a seat shows as its coins. In a private room's replay `amount` is the round's score, else a fresh balance. */
export function coinsOf(seat: number, amount?: number): number {
  if (isBoxReplay()) return scoreBefore(seat) + (amount ?? 0);
  const player = TableData.getPlayerByLocalSeat(seat);
  const own = Number(UserData.sr) || 0;
  const isWaiting = seat === OWN_SEAT && !player.isVaildPlayer();
  return isWaiting || amount === own ? own : Number(player.sr) || 0;
}
