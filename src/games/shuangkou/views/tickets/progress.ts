import { analyticsController } from '#framework/analytics/analyticsController';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { getCurRoomConfig } from '../../model/controllers/currentRoom';
import { TableData } from '../../model/table/TableData';

const GOAL_REACHED = 3;

/** The day's goal in this room, and how far the player has come. */
export function ticketProgress() {
  const { max = 0, awd = 0 } = getCurRoomConfig() ?? {};
  const { state, count = 0 } = TableData.getTicketActInfo();
  return { count, max, awd, left: max - count, isDone: state === GOAL_REACHED };
}

export function reportTicketTap(id: number): void {
  const facts = { gameid: RoomData.getCurGameId(), numid: UserData.numid };
  analyticsController.evt(UserData.userId ?? '', id, facts, true);
}
