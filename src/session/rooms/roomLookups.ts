import { GlobalData } from '#framework/config/globalData';
import { clone } from '#framework/util/values';
import { UserData } from '../userData';
import type { JoinRecord } from './joinRecord';
import { cheapest, NoRoom, recommend } from './recommend';
import { RoomFlag } from './roomCodes';
import {
  type GameRooms,
  type Id,
  listsRoom,
  numberOf,
  type RoomItem,
  type RoomTable,
  serverIndex,
} from './roomTable';

/** What the server says of a switch, as a number or a text; null when it is off. */
const switchedOn = (value: number | string | undefined): number | null => Number(value) || null;

/**
 * The questions about the room table. A room that is found gets the id of the game it was asked for. Unless a method
 * says that it gives a copy, the room is the table's own.
 */
export abstract class RoomLookups {
  abstract getRoomJoinData(): JoinRecord;

  setRoomInfo(table: RoomTable): void {
    GlobalData.roomInfo = table;
  }

  getRoomInfo(): RoomTable {
    return GlobalData.roomInfo ?? {};
  }

  /** A copy that names the asked server alone. Private rooms are searched when the game has no such room. */
  getRoomItem(gameId: Id, roomId: Id): RoomItem | null {
    const item = this.find(gameId, room => listsRoom(room, roomId));
    if (!item) return null;
    const appId = item.appId[serverIndex(item, roomId)];
    return { ...clone(item), roomId: [numberOf(roomId)], appId: [appId] };
  }

  getRoomItemByAppId(appId: Id, roomId: Id, gameId: Id): RoomItem | null {
    return this.find(gameId, room => Number(room.appId?.[serverIndex(room, roomId)]) === numberOf(appId));
  }

  /** The game's room of a level; of several the one that the room server serves. */
  getRoomItemByVrLv(gameId: Id, level: Id, roomId?: Id): RoomItem | null {
    const rooms = this.roomsOf(gameId)?.filter(room => numberOf(room.vrRoomLv) === numberOf(level));
    const served = numberOf(roomId) ? rooms?.find(room => listsRoom(room, roomId)) : undefined;
    return this.stamp(served ?? rooms?.[0], gameId);
  }

  /** As `getRoomItem`; a level other than 0 chooses among the rooms that share the server. */
  getRoomInfoByRoomId(gameId: Id, roomId: Id, level: Id = 0): RoomItem | null {
    const found = this.getRoomItem(gameId, roomId);
    const ofLevel = found && numberOf(level) ? this.getRoomItemByVrLv(gameId, level, roomId) : null;
    return found && ofLevel ? { ...clone(ofLevel), roomId: found.roomId, appId: found.appId } : found;
  }

  /** The room of the last join's level. */
  getCurRoomData(gameId: Id, roomId: Id): RoomItem | null {
    const level = numberOf(this.getRoomJoinData().hardware_flag);
    const isCurrent = (room: RoomItem) => numberOf(room.vrRoomLv) === level && listsRoom(room, roomId);
    return this.roomsOf(gameId)?.find(isCurrent) ?? null;
  }

  isFriendRoom(room?: { boxRoomIndex?: number } | null): boolean {
    return room?.boxRoomIndex != null;
  }

  /** For the player's own gold when none is given. */
  getRecommendRoomInfo(_numid: Id, gold: Id, gameId: Id): RoomItem | NoRoom {
    const rooms = this.roomsOf(gameId);
    return rooms ? this.recommendFrom(rooms, gameId, numberOf(gold)) : NoRoom.between;
  }

  /** For the player's own gold; on request from the rooms that count for the audition ranking only. */
  getRecommendRoomInfoBySr(gameId: Id, auditionOnly = false): RoomItem | NoRoom | null {
    const rooms = this.roomsOf(gameId);
    const eligible = auditionOnly ? rooms?.filter(room => numberOf(room.flag) === RoomFlag.audition) : rooms;
    return eligible ? this.recommendFrom(eligible, gameId) : null;
  }

  /** The room with the lowest entry. */
  getMinRoomInfo(gameId: Id): RoomItem | null {
    return this.stamp(cheapest(this.roomsOf(gameId) ?? []), gameId);
  }

  getAuditionFlagByRoomId(gameId: Id, roomId: Id): boolean {
    return this.isFlagged(gameId, roomId, RoomFlag.audition);
  }

  get2023TVMatchFlagByRoomId(gameId: Id, roomId: Id): boolean {
    return this.isFlagged(gameId, roomId, RoomFlag.onlineMatch);
  }

  /** The first flag that a game has, by game id. */
  getAuditionFlag(): number {
    const games = Object.values(this.getRoomInfo().info ?? {});
    return games.map(game => switchedOn(game.flag)).find(flag => flag) ?? 0;
  }

  getGameRoomFlag(gameId: Id): number | null {
    return switchedOn(this.game(gameId)?.flag);
  }

  getGameRoomXianShangSaiFlag(gameId: Id): number | null {
    return switchedOn(this.game(gameId)?.xianShangSai);
  }

  getGameName(gameId: Id): string {
    return this.game(gameId)?.name ?? '';
  }

  private game(gameId: Id): GameRooms | undefined {
    return this.getRoomInfo().info?.[numberOf(gameId)];
  }

  private roomsOf(gameId: Id): RoomItem[] | null {
    const rooms = this.game(gameId)?.data;
    return Array.isArray(rooms) ? rooms : null;
  }

  /** The game's first such room, else the first such private room. */
  private find(gameId: Id, matches: (room: RoomItem) => boolean): RoomItem | null {
    const privateRooms = () => Object.values(this.getRoomInfo().Friend ?? {});
    return this.stamp(this.roomsOf(gameId)?.find(matches) ?? privateRooms().find(matches), gameId);
  }

  private stamp(room: RoomItem | undefined, gameId: Id): RoomItem | null {
    if (!room) return null;
    room.gameId = numberOf(gameId);
    return room;
  }

  private recommendFrom(rooms: RoomItem[], gameId: Id, gold = 0): RoomItem | NoRoom {
    const answer = recommend(rooms, gold || numberOf(UserData.sr));
    return typeof answer === 'number' ? answer : this.stamp(answer, gameId)!;
  }

  private isFlagged(gameId: Id, roomId: Id, flag: number): boolean {
    const isIt = (room: RoomItem) => numberOf(room.flag) === flag && listsRoom(room, roomId);
    return this.roomsOf(gameId)?.some(isIt) ?? false;
  }
}
