/** A room as the lobby lists it. Several servers can serve it, and a server can serve rooms of several levels. */
export interface RoomItem {
  /** Ids of the room servers; the server at an index has the application id at that index. */
  roomId: number[];
  appId: number[];
  /** Level, 0 the lowest. */
  vrRoomLv: number;
  name: string;
  /** One of `RoomModeType`. */
  roommode: number;
  /** The gold for which the room is recommended; -1 as the upper end means any. */
  qsMinScore: number;
  qsMaxScore: number;
  /** 1: counts for the audition ranking; 2: for the televised match. */
  flag?: number;
  /** How many players a server takes before the next one is preferred. */
  player: number;
  /** The kind of a private room; no other room has it. */
  boxRoomIndex?: number;
  /** Written by the lookups: the game for which the room was found last. */
  gameId?: number;
  /** The gold with which a player may enter; -1 as the upper end means any. */
  minscore: number;
  maxscore: number;
  /** The base score. */
  base?: number;
  /** Which of two versions of a room this is. */
  roomDataTypeAB?: number;
  /** The game to which the room's tile leads instead. */
  jump?: number | string;
  /** Its rank when a player is advised to move up or down. */
  upDownLv?: number;
  row?: number;
  /** The range of a number that is added to the players shown. */
  randPeople?: number[];
  [more: string]: unknown;
}

export interface GameRooms {
  gameid: number | string;
  name: string;
  title?: string;
  /** 1: the game has the audition ranking. */
  flag?: number | string;
  /** 1: the game has the online match. */
  xianShangSai?: number | string;
  data: RoomItem[];
}

export interface RoomTable {
  /** By game id. */
  info?: Record<string, GameRooms>;
  /** Private rooms, by kind. */
  Friend?: Record<string, RoomItem>;
}

/** Ids come as numbers and as texts; a missing one is 0. */
export type Id = number | string | null | undefined;
export const numberOf = (id: Id): number => Number(id) || 0;

/** Where in the item's lists the room server stands, or -1. */
export const serverIndex = (item: RoomItem, roomId: Id): number =>
  item.roomId?.findIndex(id => Number(id) === numberOf(roomId)) ?? -1;

export const listsRoom = (item: RoomItem, roomId: Id): boolean => serverIndex(item, roomId) >= 0;
