import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { RoomData } from '#session/rooms/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { TableData } from '../table/TableData';

/** The game that the player has joined; until the server names it, that of the lobby. */
export const currentGameId = (): number => TableData.getPlayerGameID() || RoomData.getCurGameId();
/** The table's own, where players of several games share it. */
export const tableGameId = (): number => TableData.getGameId() || RoomData.getCurGameId();

/** A private room. Unlike the model, this knows it before the rules have come, and of a replay. */
export function isBoxMode(): boolean {
  if (TableData.isFupanMode()) return !!GlobalData.fpInfo?.maxRound;
  return TableData.getGameConfig().nBoxMode ? TableData.isBoxMode() : RoomData.isFriendRoom(RoomData);
}

/** A room that finds the player his table. */
export const isLineUp = (): boolean => Hall.roomController.checkMatchRoom(currentGameId());

export function getCurRoomData(): RoomItem | null {
  const { hardware_flag, room_id } = RoomData.getJoinRoomData();
  return room_id ? RoomData.getRoomItemByVrLv(RoomData.getCurGameId(), hardware_flag, room_id) : null;
}

export const roomLevel = (): number => Number(getCurRoomData()?.vrRoomLv ?? 0);

/** What the ticket activity has for a room. */
export interface TicketLevel {
  /** 1: it runs here. */
  en?: number;
  /** So many hands in a day bring `awd` coupons. */
  max?: number;
  awd?: number;
}

export function getCurRoomConfig(): TicketLevel | null {
  const room = getCurRoomData();
  const ofGame = Hall.HallData.getTicketActConfig().GameConfig?.[RoomData.getCurGameId()];
  return (room && ofGame?.lvl?.[room.vrRoomLv]) ?? null;
}

export const isOpenTicketAct = (): boolean =>
  !TableData.isFupanMode() && Hall.HallData.getTicketActIsOpen() && Number(getCurRoomConfig()?.en) === 1;
