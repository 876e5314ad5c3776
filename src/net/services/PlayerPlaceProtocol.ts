import { protocolManager } from '../messages/ProtocolManager';
import * as PlayerPlaceProtocol from './playerPlaceMessages';

console.log('设置 PlayerPlaceProtocol');
protocolManager.addProtocol(PlayerPlaceProtocol);

/** The player-place service: where the player sits. */
export { PlayerPlaceProtocol };
