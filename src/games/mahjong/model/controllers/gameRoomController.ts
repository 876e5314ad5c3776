import { GameRoomController } from '#games/common/model/link/GameRoomController';
import { GAME_ID_STR } from '../config/gameConfig';
import { table } from '../table/table';

export const gameRoomController = new GameRoomController(GAME_ID_STR, (userId, headid, headUrl) =>
  table.looks.headMap.set(userId, { headid, headUrl }),
);
