import { protocolManager } from '../messages/ProtocolManager';
import * as PropProtocol from './propMessages';

console.log('设置 PropProtocol');
protocolManager.addProtocol(PropProtocol);

/** The prop service, which this client does not use. */
export { PropProtocol };
