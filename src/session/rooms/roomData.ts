import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { clone } from '#framework/util/values';
import { visitState } from '../visit';
import type { JoinRecord } from './joinRecord';
import { RoomLookups } from './roomLookups';
import { type Id, numberOf } from './roomTable';

/** The own player in the room that he is in. */
interface RoomPlayer {
  numid: number;
  areaid: number;
  state: number;
  /** The server still held him at a table when he came. */
  isConnect: boolean;
}

/** What the private-room screens have chosen for the next join. */
export interface BoxRoomJoin {
  /** To a friend's table by its number ("jion"), or to a new one ("creater"). */
  friendsType: 'jion' | 'creater' | '';
  /** Kind of private room. */
  roomindex: number;
  tableid: number;
  tablepwd: string;
  /** How a new table is played. */
  rule: string;
}

interface LastRoom {
  gameId: number;
  roomId: number;
  vrLv: number;
}

/** The room that an activity wants the lobby to enter. */
interface PendingRoom {
  gameid?: number;
  /** Level. */
  vslvl?: number;
}

interface Plan {
  isJoining: boolean;
  room: PendingRoom;
  privateRoom: BoxRoomJoin;
  rule: string;
  password?: string;
  tableID?: number;
}

/** Online players by room-server id, as the service writes them. */
export type PlayerCounts = Record<string, string>;

const noPrivateRoom = (): BoxRoomJoin => ({
  friendsType: '',
  roomindex: -1,
  tableid: -1,
  tablepwd: '-1',
  rule: '',
});

/** All that the client knows of rooms. It answers questions and keeps notes, and does nothing by itself. */
class RoomRecord extends RoomLookups {
  /** The kind of private room chosen. */
  boxRoomIndex?: number;
  /** When entering the game scene began, in milliseconds. */
  startEnterGameTime = 0;

  private curGameId = 0;
  private joinRoomData?: JoinRecord;
  private playerInfo?: RoomPlayer;
  private readonly playerCntData = new Map<number, PlayerCounts>();
  /** Where the player wants to go, and how he wants to play there. */
  private readonly plan = visitState(
    (): Plan => ({ isJoining: false, room: {}, privateRoom: noPrivateRoom(), rule: '' }),
  );

  setIsJoinRoomIng(isJoining = false): void {
    this.plan.isJoining = isJoining;
  }

  getIsJoinRoomIng(): boolean {
    return this.plan.isJoining;
  }

  /** The record of the last join; without one it is forgotten. */
  setJoinRoomData(record?: JoinRecord | null): void {
    this.joinRoomData = record ?? { gameid: 0, mode: 0, roomid: 0, appid: 0 };
  }

  /** A copy, with the room server's id also as `room_id`; empty before the first join. */
  getJoinRoomData(): Partial<JoinRecord> & { room_id?: number } {
    const record = this.joinRoomData;
    return record ? { ...clone(record), room_id: record.roomid } : {};
  }

  getRoomJoinData(): JoinRecord {
    return this.joinRoomData ?? { gameid: 0, ugameid: 0, roomid: 0, appid: 0, mode: 0 };
  }

  setPlayerInfo(player: RoomPlayer): void {
    this.playerInfo = player;
  }

  getPlayerInfo(): RoomPlayer {
    return this.playerInfo ?? { numid: 0, areaid: 0, state: 0, isConnect: false };
  }

  setChannelId(id: number): void {
    GlobalData.channelid = id;
  }

  getChannelId(): number {
    return GlobalData.channelid;
  }

  /** The game whose rooms the lobby has open. */
  setCurGameId(gameId: number): void {
    this.curGameId = gameId;
  }

  getCurGameId(): number {
    return this.curGameId;
  }

  setPlayerCntData(gameId: Id, counts: PlayerCounts): void {
    this.playerCntData.set(numberOf(gameId), counts);
  }

  getPlayerCntData(gameId: Id): PlayerCounts | undefined {
    return this.playerCntData.get(numberOf(gameId));
  }

  setLocalLastRoomInfo(numid: number | string, room: LastRoom): void {
    saveLocalDataByNumid(numid, 'lastGameInfo', room);
  }

  getLocalLastRoomInfo(numid: number | string): LastRoom {
    return readLocalDataByNumid(numid, 'lastGameInfo', { gameId: 0, roomId: 0, vrLv: 0 });
  }

  setEnterGameRoom(room: PendingRoom): void {
    this.plan.room = room;
  }

  clearEnterGameRoom(): void {
    this.plan.room = {};
  }

  getEnterGameRoom(): PendingRoom {
    return this.plan.room;
  }

  setBoxRoomIndex(kind?: number): void {
    this.boxRoomIndex = kind;
  }

  getBoxRoomIndex(): number | undefined {
    return this.boxRoomIndex;
  }

  /** Without a record the choice is forgotten. */
  setBoxRoomJoinInfo(join?: BoxRoomJoin | null): void {
    this.plan.privateRoom = join ?? noPrivateRoom();
  }

  getBoxRoomJoinInfo(): BoxRoomJoin {
    return this.plan.privateRoom;
  }

  setBoxRoomRule(rule?: string | null): void {
    this.plan.rule = rule ?? '';
  }

  getBoxRoomRule(): string {
    return this.plan.rule;
  }

  setPassword(password?: string): void {
    this.plan.password = password;
  }

  getPassword(): string | undefined {
    return this.plan.password;
  }

  setTableID(table?: number): void {
    this.plan.tableID = table;
  }

  getTableID(): number | undefined {
    return this.plan.tableID;
  }
}

const slot = globalThis as { __roomData?: RoomRecord };

/** One record for the whole process: code that is loaded later finds it in the same place. */
export const RoomData: RoomRecord = (slot.__roomData ??= new RoomRecord());

declare module '#framework/hall' {
  interface HallServices {
    RoomData: RoomRecord;
  }
}

Hall.add('RoomData', RoomData);
