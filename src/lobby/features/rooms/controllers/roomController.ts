import { isGameScene } from '#framework/bundles/sceneMemory';
import { Hall } from '#framework/hall';
import type { Callback } from '#lobby/base/boxes/messageBoxLayer';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import { Processid } from '#net/messages/Processid';
import { RoomData, type RoomEvent, RoomEventName, RoomMessageCode, RoomModeType } from '#session/rooms/index';
import { visitTimer } from '#session/visit';
import { lobbyRoomController } from './lobbyRoomController';
import { RoomChannel } from './roomChannel';

const { XYID } = GameProtocol;

type RoomMessages = {
  onPlayerStateInfo: [state: GameProtocol.PlayerStateInfo];
  /** The table needs the player for its hand. */
  leaveRefused: [];
};

/** With this in place of a leave type, a table only says how it is left. */
const STAY = -1;

/** What the tables need of rooms: to leave, to change tables, and to come back to the lobby. */
class RoomController extends RoomChannel<RoomMessages> {
  readonly className = 'RoomController';
  readonly connect = connect;
  readonly PLAYER_LEAVE_TYPE = { kForceLeave: 0, kWillLeave: 1 } as const;

  /** Takes the running table's scene back to the lobby. */
  _backHallCb: Callback = null;
  /** The player goes from this table to another one, so that the room he leaves doesn't end the scene. */
  _isChangeRoom = false;
  /** The server has refused to let the player go. */
  _leaveTableFail = false;

  /** Seconds until a quit takes place; below 0 once they have been counted. */
  _delayExit = 0;
  _delayCB: ((secondsLeft: number) => void) | null = null;
  readonly _delayExitTimer = visitTimer();

  init(): void {
    this._backHallCb = null;
    connect.clearByKValue(this.className);
    connect.on(Processid.game, XYID.kPlayerStateInfo, this, this.onPlayerStateInfo, this.className);
    connect.on(Processid.game, XYID.kRespLeaveRoom, this, this.onRespLeaveRoom, this.className);
    connect.on(Processid.game, XYID.kRespPlayerLeave, this, this.onRespPlayerLeave, this.className);
    this.hearRooms({ [RoomEventName.EVENT_JOIN_ROOM]: this.onJoinRoomMessage });
  }

  /** The order of the arguments is that of the join request; the room table knows most of them better. */
  joinChangeRoom(
    roomId: number,
    _appId: unknown,
    _channelId: unknown,
    isConnect?: boolean,
    _deviceId?: unknown,
    level?: number,
    gameId?: number,
  ): void {
    this.startChangeRoom(gameId, roomId, isConnect, level);
  }

  startChangeRoom(gameId = 0, roomId = 0, isConnect = false, level = 0): void {
    lobbyRoomController.startJoinRoom(gameId, roomId, isConnect, level, true);
    setTimeout(() => this.setIsChangeRoom(false));
  }

  setIsChangeRoom(isChanging: boolean): void {
    this._isChangeRoom = isChanging;
  }

  getIsChangeRoom(): boolean {
    return this._isChangeRoom;
  }

  /**
   * Leaves the table. `back` then takes the scene to the lobby; with `keepBack` the one that is known does. A table that
   * has just opened calls this with the type -1, to say how it will be left.
   */
  backHall(type = 1, back?: Callback, keepBack = false): void {
    // A table can open before its join is answered, and has to be left all the same.
    if (type !== STAY && this.isJoining('backHall')) return;
    if (!keepBack) this._backHallCb = back;
    if (type === STAY) return;
    RoomData.setJoinRoomData();
    this.leaveTable(type);
  }

  leaveTable(type = 1): void {
    if (this.isJoining('leaveTable')) return;
    this.setLeaveTableFail(false);
    this.rooms.leaveTable(type);
  }

  setLeaveTableFail(hasFailed: boolean): void {
    this._leaveTableFail = hasFailed;
  }

  getLeaveTableFail(): boolean {
    return this._leaveTableFail;
  }

  /** The next quit waits so many seconds, and tells each of them. */
  setDelayExit(seconds: number, tell?: ((secondsLeft: number) => void) | null): void {
    this._delayExit = seconds;
    this._delayCB = tell ?? null;
  }

  quitRoom(): void {
    if (this.isJoining('quitRoom') || this._isChangeRoom) return;
    if (this._delayExit <= 0) return this.quitGameScene();
    // Another tap on the exit doesn't put it off.
    if (this._delayExitTimer.isRunning) return;
    this._delayExitTimer.every(1000, () => {
      if (this._delayExit >= 0) this._delayCB?.(this._delayExit--);
      if (this._delayExit < 0) this.quitRoom();
    });
  }

  quitGameScene(): void {
    this._delayExitTimer.stop();
    const back = this._backHallCb;
    this._backHallCb = null;
    if (back) back();
    else console.log('quitGameScene: no table has said how to leave it');
  }

  checkBoxRoom(): boolean {
    return !!RoomData.getRoomJoinData().is_friend;
  }

  checkMatchRoom(_gameId?: number): boolean {
    return !this.checkBoxRoom() && RoomData.getRoomJoinData().mode === RoomModeType.RM_ROOM_LINEUP;
  }

  ReqSR(mode = 1): void {
    this.rooms.reqSR(mode);
  }

  ReqProp(mode = 1): void {
    this.rooms.reqProp(mode);
  }

  /** How the player's private table is played, and its password. */
  reqPlayerSet(rule: string, password: string, mask?: number): void {
    this.rooms.reqPlayerSet(rule, password, mask);
  }

  updateHallPlayerInfo(): void {
    playerGameDataController.reqNewGameInfo();
  }

  private onPlayerStateInfo(state: GameProtocol.PlayerStateInfo): void {
    this.HandleMsg('onPlayerStateInfo', state);
  }

  private onRespLeaveRoom(): void {
    this.setLeaveTableFail(false);
    this.quitRoom();
  }

  private onRespPlayerLeave({ flag }: GameProtocol.RespPlayerLeave): void {
    this.setLeaveTableFail(flag !== 0);
    if (flag !== 0) this.HandleMsg('leaveRefused');
  }

  private onJoinRoomMessage({ code }: RoomEvent): void {
    if (code === RoomMessageCode.JOIN_ROOM_ERROR_NOROOM) {
      if (isGameScene()) this.quitGameScene();
    } else if (code === RoomMessageCode.CAN_QUIT_GAME) {
      RoomData.setIsJoinRoomIng(false);
      this.leaveRoom();
    }
  }
}

export const roomController = new RoomController();

declare module '#framework/hall' {
  interface HallServices {
    roomController: RoomController;
  }
}

Hall.add('roomController', roomController);
