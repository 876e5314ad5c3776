import { protocolManager } from '../messages/ProtocolManager';
import * as GameProtocol from './gameMessages';

console.log('设置 GameProtocol');
protocolManager.addProtocol(GameProtocol);

/** The game service: rooms, seats, and the carriers of the table games' own messages. */
export { GameProtocol };
