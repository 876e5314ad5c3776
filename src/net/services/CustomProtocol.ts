import { protocolManager } from '../messages/ProtocolManager';
import * as CustomProtocol from './customMessages';

console.log('设置 CustomProtocol');
protocolManager.addProtocol(CustomProtocol);

/** The custom service: real-name reports and the grand-prize match. */
export { CustomProtocol };
