import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { onePerName } from '#framework/util/onePerName';
import { GameProtocol } from '#net/game/GameProtocol';
import { visitTimer } from '../visit';
import type { JoinRecord } from './joinRecord';
import { RoomEventName, RoomMessageCode, raiseRoomEvent } from './roomCodes';
import { RoomData } from './roomData';
import { isSelf, tellOfLostSeat } from './roomJoin';
import { SitDownJoin } from './sitDownJoin';

const { XYID } = GameProtocol;

/** Milliseconds that a resumed game waits for the server's start message before it opens without one. */
const START_WAIT = 2000;

/** Joins a lineup room: any seat will do, and the game starts when enough players have come. */
export class Join220RoomComp extends SitDownJoin {
  static readonly new = onePerName(Join220RoomComp);

  protected readonly cannotStart = '无法开始游戏，请重新再试！';

  /** No start message has come yet. */
  private _isCheckStartGame = false;
  private readonly _timeStartGame = visitTimer();

  protected override handlers() {
    return {
      ...super.handlers(),
      [XYID.kPlayerStateInfo]: this.onPlayerStateInfo,
      [XYID.kPlayerLeaveEx_ToClient]: this.onPlayerLeaveEx,
    };
  }

  override reqJoinRoom(record: JoinRecord): void {
    this.clearStartGameTimer();
    this._isCheckStartGame = true;
    super.reqJoinRoom(record);
  }

  reqSitDown(): void {
    this.sitDown({ table_id: 0, sit_order: 0 });
  }

  clearStartGameTimer(): void {
    this._timeStartGame.stop();
  }

  override onRespJoinRoom(reply: GameProtocol.RespJoinRoom): void {
    if (reply.flag !== 0) this.trackFailure(reply.flag);
    super.onRespJoinRoom(reply);
  }

  onPlayerStateInfo(report: GameProtocol.PlayerStateInfo): void {
    if (!isSelf(report)) return;
    this._joinRoomInfo.table_order = report.table_id;
    this._joinRoomInfo.sit_order = report.sit_order;
  }

  override onStartGame(message: GameProtocol.RespStartGame): void {
    this._isCheckStartGame = false;
    this.clearStartGameTimer();
    super.onStartGame(message);
  }

  /** Without a seat, the game to which the player came back is over. */
  override onRespPlayerConnect(reply: GameProtocol.RespPlayerConnect): void {
    const { is_connect, table_order = 0, sit_order = 0 } = this._joinRoomInfo;
    if (reply.flag === 0 && is_connect && table_order <= 0 && sit_order < 0) tellOfLostSeat();
    else super.onRespPlayerConnect(reply);
  }

  protected noteSeat({ table_order, sit_order }: GameProtocol.RespPlayerInfo): boolean {
    Object.assign(this._joinRoomInfo, { table_order, sit_order });
    const isSeated = table_order > 0 && sit_order >= 0;
    if (isSeated) this._isInTable = true;
    return isSeated;
  }

  protected takeSeat(): void {
    this.reqSitDown();
  }

  protected override seated(): void {
    this._isInTable = true;
    if (!this._joinRoomInfo.is_connect || !this._isCheckStartGame) return;
    this._timeStartGame.after(START_WAIT, () => {
      if (!this._isInTable) return;
      RoomData.setIsJoinRoomIng(false);
      raiseRoomEvent(RoomEventName.EVENT_JOIN_ROOM, { code: RoomMessageCode.CAN_START_GAME });
    });
  }

  private trackFailure(flag: number): void {
    const { gameid, roomid, hardware_flag } = this._joinRoomInfo;
    analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.ROOM_LOAD_FAIL, {
      game_id: gameid,
      room_id: roomid,
      room_name: RoomData.getRoomInfoByRoomId(gameid, roomid, hardware_flag)?.name ?? '',
      game_loading_duration: Date.now() - RoomData.startEnterGameTime,
      game_loading_result: `joinRoom失败：${flag}`,
    });
  }
}
