import { addEventNames } from '#framework/events/eventTarget';
import { MEvents } from '#framework/events/moduleEvent';
import { enumeration } from '#net/messages/enumeration';

/** The bus of the room events, and the owner of a join's listeners on the lobby connection. */
export const RoomModuleName = 'roomModule';

export const RoomEventName = enumeration({
  /** Where the player sits. */
  EVENT_PLAYER_PLACE: 0,
  /** How a join has ended. */
  EVENT_JOIN_ROOM: 1,
  /** A seat or an empty table was refused. */
  EVENT_PLAYER_ACTION: 2,
});
export type RoomEventNumber = 0 | 1 | 2;

/** How the player comes to his seat. */
export const RoomModeType = {
  /** The room server seats him. */
  RM_ROOM_SIMPLE: 4,
  RM_ROOM_TABLE: 6,
  /** He asks for any seat and waits for the others. */
  RM_ROOM_LINEUP: 220,
  /** A private table, with a number and a password. */
  RM_ROOM_BOX: 11,
} as const;

/** What a room counts for. */
export const RoomFlag = { audition: 1, onlineMatch: 2 } as const;

/** What a room event says; after each code what its `data` holds. */
export const RoomMessageCode = {
  // EVENT_PLAYER_PLACE
  PLAYER_PLACE_NORMAL: 100000,
  /** He sits in a room that the room table doesn't list. */
  PLAYER_PLACE_IN_OTHERROOM: 100001,
  /** {appId, gameId, roomId, isOver} */
  PLAYER_PLACE_IN_ROOM: 100002,

  // EVENT_JOIN_ROOM
  /** The join record. */
  JOIN_ROOM_ERROR_NOROOM: 100003,
  /** {flag, rmData: the join record}, with the server's text. */
  JOIN_ROOM_ERROR_CODEROOM: 100004,
  CAN_START_GAME: 100005,
  /** The server holds the player at no table: the game scene is to be left. */
  CAN_QUIT_GAME: 100008,
  /** The game cannot start; the text says so. */
  SHOW_MESSAGE_BOX: 999999,

  // EVENT_PLAYER_ACTION
  /** {flag}, with the server's text. */
  JOIN_ROOM_ERROR_ACT_DOWN: 100006,
  /** {flag} */
  JOIN_ROOM_ERROR_ACT_DOWN_EMPTY: 100007,
} as const;
export type RoomMessageCode = (typeof RoomMessageCode)[keyof typeof RoomMessageCode];

export interface RoomEvent {
  code: RoomMessageCode;
  /** As each code's note says. */
  data?: unknown;
  /** A text for the player. */
  message?: string;
}

/** Listeners name an event by its number, behind the prefix that they have given to `RoomManager`. */
export type RoomEventKey = `${string}${RoomEventNumber}`;

addEventNames(RoomEventName);

export const roomBus = MEvents.Module<Record<RoomEventKey, [event: RoomEvent]>>(RoomModuleName);

export const raiseRoomEvent = (name: RoomEventNumber, event: RoomEvent): void => {
  roomBus.emit(`${name}`, event);
};
