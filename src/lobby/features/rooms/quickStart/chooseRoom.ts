import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { RoomData } from '#session/rooms/index';
import { NoRoom } from '#session/rooms/recommend';
import type { Id, RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';

/** The room that suits the player's gold, or why there is none. */
export const roomFor = (gameId: number): RoomItem | NoRoom =>
  RoomData.getRecommendRoomInfo(UserData.numid, UserData.sr, gameId);

/** As `roomFor`; with a level, which may be 0, it is the game's room of that level. Game 0 stands for none. */
export function chooseRoom(gameId?: number, level?: Id, roomId?: Id): RoomItem | NoRoom {
  if (level === undefined || level === null) return roomFor(lobbyToolUtil.getQuickStartGameid(gameId));
  return RoomData.getRoomItemByVrLv(gameId, level, roomId) ?? NoRoom.between;
}
