import { protocolManager } from '../messages/ProtocolManager';
import * as ExchangeProtocol from './exchangeMessages';

protocolManager.addProtocol(ExchangeProtocol);

/** The prize exchange. */
export { ExchangeProtocol };
