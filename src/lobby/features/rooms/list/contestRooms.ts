import { GameIDList } from '#lobby/base/data/gameIDList';
import { RoomData } from '#session/rooms/index';
import { RoomFlag } from '#session/rooms/roomCodes';
import { hasOnlineMatch } from './matchOffers';

const { MWSK } = GameIDList;

/** Whether the game has rooms that count for the audition. */
export const isAuditionRankRoom = (gameid: number = MWSK): boolean =>
  RoomData.getGameRoomFlag(gameid) === RoomFlag.audition;

/** Whether the game has rooms that count for the online match. */
export const isXianShangSaiRoom = (gameid: number = MWSK): boolean =>
  hasOnlineMatch() && RoomData.getGameRoomXianShangSaiFlag(gameid) === 1;
