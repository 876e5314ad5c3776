import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { gameController2 } from '../../model/controllers/gameController2';
import { TableData2 } from '../../model/table/TableData2';
import { isHandRunning } from '../../model/tiles/Constants';

const NO_LIMIT = -1;

export const isBetweenHands = (): boolean => !isHandRunning(TableData2.getGameStep());

export const isPrivateRoomOver = (): boolean => TableData2.getIsBoxMode() && TableData2.isBoxLastRound();

export const allowsDoubleCard = (): boolean => !gameController2.isBoxMode() && !TableData2.isFupanMode();

/** How the player's gold stands to the limits of his room. */
export function checkSrToStart(): 'tooPoor' | 'fits' | 'tooRich' {
  const gold = Number(TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT)?.sr ?? UserData.sr);
  const level = RoomData.getJoinRoomData().hardware_flag;
  const room = RoomData.getRoomItemByVrLv(TableData2.getGameId(), level, TableData2.getRoomID());
  if (room && gold < room.minscore) return 'tooPoor';
  return room && room.maxscore !== NO_LIMIT && gold > room.maxscore ? 'tooRich' : 'fits';
}
