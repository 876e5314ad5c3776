import { EndType, MAX_PLAYER } from '../../../model/gameDefine';
import type { ResultData } from '../../../model/table/ResultData';
import { SEATS } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { type ResultFlagKind, resultMark } from '../flags';

// Seats are the server's here.

export const seatAfter = (seat: number, by: number): number => (seat + by) % MAX_PLAYER;

export interface Standings {
  /** By seat, from 0. */
  places: number[];
  /** The player, his partner, then the others in the order of their places. */
  rows: number[];
  hasWon: boolean;
}

/** Who still held cards follows those who were out, in the order of the seats. */
export function standingsOf(sWinOrder: readonly number[], own: number): Standings {
  let next = sWinOrder.filter(order => order > 0).length;
  const places = SEATS.map(seat => (sWinOrder[seat] > 0 ? sWinOrder[seat] - 1 : next++));
  const ours = [own, seatAfter(own, 2)];
  const theirs = [seatAfter(own, 1), seatAfter(own, 3)].sort((a, b) => places[a] - places[b]);
  return { places, rows: [...ours, ...theirs], hasWon: ours.some(seat => places[seat] === 0) };
}

export function flagOf(
  { sEndType, sChaoDiSeat, sEscapeSeat }: ResultData,
  seat: number,
): ResultFlagKind | undefined {
  if (sEndType === EndType.EndType_ChaoDi && seat === sChaoDiSeat) return 'sweep';
  if (sEndType === EndType.EndType_TaoPao && seat === sEscapeSeat) return 'escape';
  return resultMark(TableData.seatToLocal(seat));
}
