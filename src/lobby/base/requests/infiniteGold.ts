import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { GameIDList } from '../data/gameIDList';
import { HallData } from '../data/hallData';
import { lobbyAwardController } from './lobbyAwardController';
import { members, readPayload } from './payload';
import { Script } from './scripts';

export const readInfiniteGold = read.record({
  flag: read.code,
  info: read.optional(read.record({ countdown: read.number })),
});

/** Gold without end, for those who play the landlord game. Answers the seconds that are left; nothing when it isn't offered. */
export function askForInfiniteGold(answer: (seconds?: number) => void): void {
  const parameters = { reqFreePlayAwardInfo: 1, usegameid: GameIDList.DVDDZ_SK };
  lobbyAwardController.onReqLobbyAward(parameters, Script.playPasses, GameConfig.gameid, reply => {
    const isOffered = HallData.getHasLoaclGame(GameIDList.DVDDZ) && !!reply[1];
    const { flag, info } = readInfiniteGold(isOffered && readPayload(reply, members));
    answer(flag === 0 ? info?.countdown : undefined);
  });
}
