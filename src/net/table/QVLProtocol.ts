/** A mahjong table, but not that of our mahjong game, which speaks `QVLProtocol2`. No game registers this one. */
export * as QVLProtocol from './mahjongMessages';
