/** What any table game can tell about a table as a whole. No game registers it. */
export * as RoomProtocol from './roomMessages';
