import { protocolManager } from '#net/messages/ProtocolManager';
import { GAME_ID_STR } from '../config/gameConfig';
import * as QVLProtocol2 from './logicMessages';

export * from './logicIds';
export { QVLProtocol2 };

protocolManager.addGameProtocol(QVLProtocol2, GAME_ID_STR);
