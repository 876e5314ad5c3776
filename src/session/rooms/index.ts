// The room module, as the lobby and the code that is loaded later use it.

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

export const roomManager = {
  /** Makes each entry a global under its key. */
  add(entries: Readonly<Record<string, unknown>>): void {
    Object.assign(globalThis, entries);
  },
};
