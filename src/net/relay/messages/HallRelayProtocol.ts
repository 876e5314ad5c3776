import { protocolManager } from '../../messages/ProtocolManager';
import * as HallRelayProtocol from './relayMessages';

console.log('设置 HallRelayProtocol');
protocolManager.addProtocolCef(HallRelayProtocol);

/** All that the desktop shell's relay delivers, and what the client sends through it. */
export { HallRelayProtocol };
