import { protocolManager } from '#net/messages/ProtocolManager';
import { GAME_ID_STR } from '../config/gameConfig';
import * as QVLProtocol2 from './logicMessages';

export * from './logicIds';
/** The mahjong game's own moves. It does not speak the `QVLProtocol` of `net/table/`. */
export { QVLProtocol2 };

protocolManager.addGameProtocol(QVLProtocol2, GAME_ID_STR);
