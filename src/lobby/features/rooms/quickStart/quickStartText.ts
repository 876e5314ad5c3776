import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { RoomData } from '#session/rooms/index';
import { roomFor } from './chooseRoom';

/** Where the quick start leads: to the room that suits the player, or else to the cheapest. */
export function quickStartText(game?: number): string {
  const gameId = lobbyToolUtil.getQuickStartGameid(game);
  const suitable = roomFor(gameId);
  const room = typeof suitable === 'object' ? suitable : RoomData.getMinRoomInfo(gameId);
  if (room) return `${RoomData.getGameName(room.gameId)} 底分:${room.base}`;
  return game ? RoomData.getGameName(game) : (GameInfoList[GameIDList.VQSK]?.name ?? '');
}
