/** What any table game can tell about a table as a whole. No game registers it; they listen under its ids alone. */
export * as RoomProtocol from './roomMessages';
