import { protocolManager } from '#net/messages/ProtocolManager';
import { GAME_ID_STR } from '../config/gameConfig';
import * as GLProtocol2 from './gameLevelMessages';

export * from './gameLevelFlags';
export * from './gameLevelIds';
/** What surrounds the mahjong game's moves. The `GLProtocol` without a number is the card game's. */
export { GLProtocol2 };

protocolManager.addGameProtocol(GLProtocol2, GAME_ID_STR);
