export { FW_XYID } from './frameIds';

/** What every table says apart from its game's rules. Each game registers it under its own id. */
export * as FWProtocol from './frameMessages';
