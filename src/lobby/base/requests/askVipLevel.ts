import { lobbyAwardController } from './lobbyAwardController';
import { Script } from './scripts';

/** The answer goes into `HallData`, and to all who follow "respVipInfo". */
export const askVipLevel = (): void =>
  lobbyAwardController.onReqLobbyAward({ reqType: 'getInfo' }, Script.vip);
