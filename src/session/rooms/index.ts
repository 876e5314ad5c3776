// The room module, as the lobby and the code that is loaded later use it.

export type { JoinRecord } from './joinRecord';
export {
  type RoomEvent,
  RoomEventName,
  RoomMessageCode,
  RoomModeType,
} from './roomCodes';
export { RoomData } from './roomData';
export { RoomManager } from './roomManager';
