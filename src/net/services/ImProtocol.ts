import { protocolManager } from '../messages/ProtocolManager';
import * as ImProtocol from './imMessages';

console.log('设置 ImProtocol');
protocolManager.addProtocol(ImProtocol);

/** The IM service: the notices that the server sends unasked. */
export { ImProtocol };
