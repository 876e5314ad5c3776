/*
 * Fills the lobby's models from the tables of the local gateway, so that screens have games, rooms
 * and a player without a server being asked.
 */
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { RoomListConfig } from '#lobby/base/roomTable/roomListConfig';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { roomTable } from '../practice/gateway/rooms/roomTable';
import { roomTree } from '../practice/gateway/rooms/roomTree';

/** The games and rooms of the local servers, and a player with some gold. */
export function fillRooms(): void {
  HallData.setTreeList(roomTree);
  RoomData.setRoomInfo(RoomListConfig.getRoomListConfigTemp());
  for (const { game, rooms } of roomTable) {
    // Every server of a room gets the room's crowd, as a string: a crowd of 80 on servers 1 and 2
    // gives { 1: '80', 2: '80' }. A server listed twice in a game keeps the last count.
    const counts = rooms.flatMap(({ crowd, servers }) => servers.map(server => [server, String(crowd)]));
    RoomData.setPlayerCntData(game, Object.fromEntries(counts));
  }
  lobbyGameListController.initLobbyGameList(roomTable.map(({ game }) => game));
  Object.assign(UserData, { numid: 100268, numId: 100268, nickname: '西湖钓叟', sr: 286_500, yb: 360 });
}
