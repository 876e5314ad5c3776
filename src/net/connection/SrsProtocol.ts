import { protocolManager } from '../messages/ProtocolManager';
import * as SrsProtocol from './srsMessages';

console.log('设置 SrsProtocol');
protocolManager.addProtocol(SrsProtocol);

/** The link server's messages: key agreement, heartbeat and login of every link. */
export { SrsProtocol };
