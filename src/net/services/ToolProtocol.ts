import { protocolManager } from '../messages/ProtocolManager';
import * as ToolProtocol from './toolMessages';

console.log('设置 ToolProtocol');
protocolManager.addProtocol(ToolProtocol);

/** The tool service: script requests, gold, props, the player's head and records, and the room tree. */
export { ToolProtocol };
