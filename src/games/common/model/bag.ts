import { protocolManager } from '#net/messages/ProtocolManager';

/** Whether the client hears what the player owns. The desktop shell's relay tells neither props nor diamonds. */
export const knowsBag = (): boolean => !protocolManager.desktopShell;
