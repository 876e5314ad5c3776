/** A mahjong table. No game registers it; they listen under its ids alone. */
export * as QVLProtocol from './mahjongMessages';
