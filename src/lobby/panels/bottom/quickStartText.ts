import { RoomData } from '#session/rooms/index';
import { GameIDList } from '../../data/gameIDList';
import { GameInfoList } from '../../data/gameInfoList';
import { lobbyToolUtil } from '../../tools/lobbyToolUtil';
import { roomFor } from './chooseRoom';

/** Where the quick start leads: to the room that suits the player, or else to the cheapest. */
export function quickStartText(): string {
  const gameId = lobbyToolUtil.getQuickStartGameid();
  const suitable = roomFor(gameId);
  const room = typeof suitable === 'object' ? suitable : RoomData.getMinRoomInfo(gameId);
  if (!room) return GameInfoList[GameIDList.VQSK]?.name ?? '';
  return `${RoomData.getGameName(room.gameId)} 底分:${room.base}`;
}
