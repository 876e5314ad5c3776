import { isGameScene } from '#framework/bundles/sceneMemory';
import { ByteToDimString } from '#framework/text/gbk';
import { stringToBytes } from '#framework/util/byteTexts';
import { connect } from '#net/connection/Connect';
import type { ReplyCallback } from '#net/connection/requests';
import { GameProtocol } from '#net/game/GameProtocol';
import { Processid } from '#net/messages/Processid';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '../userData';
import type { JoinRecord } from './joinRecord';
import { RoomEventName, RoomMessageCode, RoomModuleName, raiseRoomEvent } from './roomCodes';
import { RoomData } from './roomData';

const { ReqJoinRoom, ReqLeaveRoom, XYID } = GameProtocol;
const { EVENT_JOIN_ROOM } = RoomEventName;

/** The room server knows of no such room. */
const NO_ROOM = 2;

type Flagged = Pick<GameProtocol.RespJoinRoom, 'flag' | 'msg_box'>;

export const textOf = ({ msg_box }: Flagged): string => (msg_box ? ByteToDimString(msg_box.text) : '');

export const isSelf = ({ areaid, numid }: { areaid: number; numid: number }): boolean =>
  areaid === Number(UserData.areaid) && numid === Number(UserData.numid);

/** For the lobby, when the game that he wanted to join is gone. */
export const GAME_GONE = '当前对局已结束，请重新选择房间游戏！';

/** The table at which the client shows the player has none for him any more. In the lobby that is no news. */
export function tellOfLostSeat(): void {
  if (!isGameScene()) return;
  raiseRoomEvent(EVENT_JOIN_ROOM, {
    code: RoomMessageCode.SHOW_MESSAGE_BOX,
    message: '对局已结束，请退回到大厅后重新开始游戏！',
  });
}

/** A way into a room, from the join request to the start of the game. Only that of the latest join listens. */
export abstract class RoomJoin {
  // The join request carries the room's level above the kind of client.
  readonly HARDWARE_FLAG_BIT = 8;
  readonly HARDWARE_FLAG_CLIENT_TYPE = 8;

  /** The room manager's own record: what the server reports is written into it. */
  protected _joinRoomInfo!: JoinRecord;
  /** As far as the client knows, the server keeps a seat for the player. */
  protected _isInTable = false;

  /** What the player reads when the game can't start. */
  protected abstract readonly cannotStart: string;

  /** Writes the reported seat into the join record. True when the player comes back to it and needs no other. */
  protected abstract noteSeat(report: GameProtocol.RespPlayerInfo): boolean;

  /** Listeners by message id. */
  protected handlers(): Record<number, ReplyCallback> {
    return {
      [XYID.kRespJoinRoom]: this.onRespJoinRoom,
      [XYID.kPlayerInfo]: this.onPlayerInfo,
      [XYID.kStartGame]: this.onStartGame,
      [XYID.kRespPlayerLeave]: this.onRespPlayerLeave,
      [XYID.kRespPlayerConnect]: this.onRespPlayerConnect,
    };
  }

  init(): void {
    connect.clearByKValue(RoomModuleName);
    for (const [xyid, handler] of Object.entries(this.handlers()))
      connect.on(Processid.game, xyid, this, handler, RoomModuleName);
  }

  checkIsInTable(): boolean {
    return this._isInTable;
  }

  calcHardWareFlag(level = 0): number {
    return (level << this.HARDWARE_FLAG_BIT) | this.HARDWARE_FLAG_CLIENT_TYPE;
  }

  reqJoinRoom(record: JoinRecord): void {
    this._joinRoomInfo = record;
    this._isInTable = true;
    const { client_type, ver, data_size } = record;
    const request = new ReqJoinRoom({
      appid: record.appid,
      room_id: record.roomid,
      client_type,
      hardware_flag: this.calcHardWareFlag(record.hardware_flag),
      ver,
      data_size,
      data: stringToBytes(record.jsonData),
      channel_id: record.channel_id ?? 0,
      type: 0,
      os_ver: 0,
      identify: stringToBytes(record.identify || 'no'),
      reconnect: record.is_connect ?? false,
    });
    connect.send(request);
  }

  onRespJoinRoom(reply: GameProtocol.RespJoinRoom): void {
    const record = this._joinRoomInfo;
    const { flag } = reply;
    if (flag === 0) {
      const game = record.resgameid ?? 0;
      protocolManager.setProcess2Appid(Processid.game140, record.appid);
      protocolManager.setCurGameId(game, game);
      return;
    }
    this.end();
    if (flag === NO_ROOM) {
      raiseRoomEvent(EVENT_JOIN_ROOM, { code: RoomMessageCode.JOIN_ROOM_ERROR_NOROOM, data: record });
    } else {
      const code = RoomMessageCode.JOIN_ROOM_ERROR_CODEROOM;
      raiseRoomEvent(EVENT_JOIN_ROOM, { code, data: { flag, rmData: record }, message: textOf(reply) });
    }
  }

  onPlayerInfo(report: GameProtocol.RespPlayerInfo): void {
    if (!isSelf(report)) return;
    const { numid, areaid, state } = report;
    const isConnect = this.noteSeat(report);
    this._joinRoomInfo.is_connect = isConnect;
    RoomData.setPlayerInfo({ numid, areaid, state, isConnect });
  }

  onStartGame({ can_start }: GameProtocol.RespStartGame): void {
    RoomData.setIsJoinRoomIng(false);
    if (can_start && this.checkIsInTable())
      raiseRoomEvent(EVENT_JOIN_ROOM, { code: RoomMessageCode.CAN_START_GAME });
    else this.showMessage(this.cannotStart);
  }

  /** The table's scene has asked for the table. */
  onRespPlayerConnect({ flag }: GameProtocol.RespPlayerConnect): void {
    if (flag !== 0) tellOfLostSeat();
  }

  /** Whoever has left the table leaves the room too. */
  onRespPlayerLeave({ flag }: GameProtocol.RespPlayerLeave): void {
    if (flag !== 0) return;
    this._isInTable = false;
    connect.send(new ReqLeaveRoom());
  }

  /** The server has taken the player from the table. */
  onPlayerLeaveEx(): void {
    this._isInTable = false;
  }

  /** The join has come to nothing. */
  protected end(): void {
    this._isInTable = false;
    RoomData.setIsJoinRoomIng(false);
  }

  protected showMessage(message: string): void {
    raiseRoomEvent(EVENT_JOIN_ROOM, { code: RoomMessageCode.SHOW_MESSAGE_BOX, message });
  }
}
