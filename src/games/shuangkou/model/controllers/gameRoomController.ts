import { GameRoomController } from '#games/common/model/link/GameRoomController';
import { GAME_ID_STR } from '../gameConfig';
import { table } from '../table/table';

export const gameRoomController = new GameRoomController(GAME_ID_STR, (userId, headid, headUrl) =>
  table.lasting.headMap.set(userId, { headid, headUrl }),
);
