import { GameIDList } from '#lobby/base/data/gameIDList';
import { hasOnlineMatch } from '#lobby/features/rooms/index';
import { RoomData } from '#session/rooms/index';
import { RoomFlag } from '#session/rooms/roomCodes';

const { MWSK } = GameIDList;

/** Whether the game has rooms that count for the audition. */
export const isAuditionRankRoom = (gameid: number = MWSK): boolean =>
  RoomData.getGameRoomFlag(gameid) === RoomFlag.audition;

/** Whether the game has rooms that count for the online match. */
export const isXianShangSaiRoom = (gameid: number = MWSK): boolean =>
  hasOnlineMatch() && RoomData.getGameRoomXianShangSaiFlag(gameid) === 1;
