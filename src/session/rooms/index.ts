// The room module, as the lobby and the code that is loaded later use it.

export { featureModule as roomManager } from '#framework/featureModule';
export type { JoinRecord } from './joinRecord';
export {
  type RoomEvent,
  RoomEventName,
  RoomMessageCode,
  RoomModeType,
  RoomModuleName,
} from './roomCodes';
export { RoomData } from './roomData';
export { RoomManager } from './roomManager';
