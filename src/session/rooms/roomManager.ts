import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { isGameScene } from '#framework/bundles/sceneMemory';
import { GameConfig } from '#framework/config/gameConfig';
import { clone } from '#framework/util/values';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { protocolManager } from '#net/messages/ProtocolManager';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { ClientType } from '../login/codes';
import { visitTimer } from '../visit';
import type { JoinRecord } from './joinRecord';
import { JoinRoomComp } from './joinRoomComp';
import { ReqPlayerCntComp } from './reqPlayerCntComp';
import { ReqPlayerPlaceComp } from './reqPlayerPlaceComp';
import {
  type RoomEvent,
  RoomEventName,
  type RoomEventNumber,
  RoomMessageCode,
  raiseRoomEvent,
  roomBus,
} from './roomCodes';
import { RoomData } from './roomData';
import { tellOfLostSeat } from './roomJoin';
import { type Id, numberOf } from './roomTable';

const { EVENT_JOIN_ROOM, EVENT_PLAYER_ACTION, EVENT_PLAYER_PLACE } = RoomEventName;

/** Milliseconds after its start for which a join counts as under way at most. */
const JOIN_TRUST = 2000;
/** The version of the join request that the room servers expect. */
const JOIN_VERSION = 20090420;
const COUNTS_INTERVAL = 60_000;
const REQUEST_INTERVAL = 500;

/** Answers true, and then not again before more than the interval has passed. */
function atMostOncePer(interval: number): () => boolean {
  let last = 0;
  return () => {
    if (Date.now() - last <= interval) return false;
    last = Date.now();
    return true;
  };
}

/** A question to the table. What has changed since it went out last, such as by a second gift, waits for the next. */
function tableQuestion(Request: new (fields: { mode: number }) => Message): (mode: number) => void {
  let last = 0;
  const next = visitTimer();
  return function ask(mode) {
    if (!isGameScene()) return;
    const wait = last + REQUEST_INTERVAL - Date.now();
    if (wait >= 0) return next.after(wait + 1, () => ask(mode));
    next.stop();
    last = Date.now();
    connect.send(new Request({ mode }));
  };
}

/** The way to a seat: where the player sits, which room server takes him, and the join itself. */
export class RoomManager {
  private static shared?: RoomManager;

  /** There is one manager, whatever the name. */
  static getInstance(_name = 'def'): RoomManager {
    if (!RoomManager.shared) {
      RoomManager.shared = new RoomManager();
      RoomManager.shared.init();
    }
    return RoomManager.shared;
  }

  readonly onNew = roomBus.onNew.bind(roomBus);

  private joinRoomComp!: JoinRoomComp;
  private reqPlayerCntComp!: ReqPlayerCntComp;
  private reqPlayerPlaceComp!: ReqPlayerPlaceComp;

  /** The join in progress; the room server's reports go into it. */
  private _joinRoomInfo!: JoinRecord;
  private _joinRoomTime = 0;
  /** The prefixes under which listeners hear the room events. */
  private _eventMap: string[] = [];

  private readonly mayAskCounts = atMostOncePer(COUNTS_INTERVAL);
  private readonly askForSr = tableQuestion(GameProtocol.ReqSR);
  private readonly askForProp = tableQuestion(GameProtocol.ReqProp);

  /** The lobby does this at each of its starts. */
  init(): void {
    this.joinRoomComp = JoinRoomComp.new();
    this.reqPlayerCntComp = ReqPlayerCntComp.new();
    this.reqPlayerPlaceComp = ReqPlayerPlaceComp.new();
    this.onNew(`${EVENT_PLAYER_PLACE}`, this.respPlayerPlace, this);
    this.onNew(`${EVENT_JOIN_ROOM}`, this.onJoinRoomMessage, this);
    this.onNew(`${EVENT_PLAYER_ACTION}`, this.onPlayerActMessage, this);
  }

  /** Asks whether a table still holds the player. One that doesn't is nothing to stay for. */
  checkSeat(): void {
    connect.send(new PlayerPlaceProtocol.ReqPlayerPlace({ gameid: 0 }), ({ places }) => {
      if (!places[0]?.roomid) tellOfLostSeat();
    });
  }

  /** A record without a room only asks where the player sits. */
  startJoinRoom(record: JoinRecord): void {
    RoomData.setIsJoinRoomIng(true);
    this._joinRoomTime = Date.now();
    this.joinRoomComp.forgetStartWait();
    this._joinRoomInfo = {
      client_type: ClientType.mobile,
      data_size: 0,
      jsonData: '',
      ver: JOIN_VERSION,
      is_friend: false,
      ...clone(record),
      channel_id: GameConfig.channelid,
      identify: analyticsController.deviceID,
    };
    if (record.is_connect) this.reqJoinRoom(this._joinRoomInfo);
    else this.reqPlayerPlaceComp.reqPlayerPlace();
  }

  reqJoinRoom(record: JoinRecord): void {
    this.reqPlayerPlaceComp.forget();
    if (!record.is_connect) this.trackClick(record);
    this.joinRoomComp.reqJoinRoom(record);
  }

  /** False at the latest 2 s after the start, for a join can end without a word. */
  checkIsJoinRoomIng(): boolean {
    return Date.now() - this._joinRoomTime < JOIN_TRUST && RoomData.getIsJoinRoomIng();
  }

  respPlayerPlace(event: RoomEvent): void {
    this.tellListeners(EVENT_PLAYER_PLACE, event);
    if (event.code !== RoomMessageCode.PLAYER_PLACE_NORMAL) return;
    protocolManager.setProcess2Appid(Processid.game140, 0);
    protocolManager.setCurGameId(0, 0);

    const { roomid, appid, is_changetable } = this._joinRoomInfo;
    const inGame = isGameScene();
    if (!roomid && !inGame) {
      RoomData.setIsJoinRoomIng(false);
      return;
    }
    if (inGame && !is_changetable) {
      raiseRoomEvent(EVENT_JOIN_ROOM, { code: RoomMessageCode.CAN_QUIT_GAME });
      return;
    }
    // The last room is joined again, but for the reason of now.
    if (!appid) this._joinRoomInfo = { ...RoomData.getRoomJoinData(), is_changetable };
    this._joinRoomInfo.is_connect = false;
    this.checkJoinOtherRoom();
    this.reqJoinRoom(this._joinRoomInfo);
  }

  /** Takes the room's first server that is not full. When all are, the chosen one stays. */
  checkJoinOtherRoom(): void {
    const record = this._joinRoomInfo;
    const counts = RoomData.getPlayerCntData(record.gameid);
    if (record.is_friend || !counts) return;
    const room = RoomData.getRoomItemByVrLv(record.gameid, record.hardware_flag, record.roomid);
    if (!room) return;
    const free = room.roomId.findIndex(id => {
      const count = numberOf(counts[id]);
      return count === 0 || count < room.player;
    });
    if (free < 0) return;
    record.appid = room.appId[free];
    record.roomid = room.roomId[free];
  }

  leaveRoom(): void {
    this.joinRoomComp.leaveRoom();
  }

  leaveTable(type = 1): void {
    this.joinRoomComp.leaveTable(type);
  }

  reqPlayerSet(rule: string, password: string, mask?: number): void {
    this.joinRoomComp.reqPlayerSet(rule, password, mask);
  }

  /** The player's gold, for the game's and the lobby's listeners. */
  reqSR(mode = 1): void {
    this.askForSr(mode);
  }

  reqProp(mode = 1): void {
    this.askForProp(mode);
  }

  updateAllRoomPlayerCnt(): void {
    if (this.mayAskCounts()) this.reqPlayerCntComp.reqAllRoomPlayerCnt();
  }

  updateRoomPlayerCntByGameid(gameId: Id): void {
    if (this.mayAskCounts()) this.reqPlayerCntComp.getRoomPeopleNum(gameId);
  }

  addEventListener(prefix: string): void {
    if (prefix && !this._eventMap.includes(prefix)) this._eventMap = [...this._eventMap, prefix];
  }

  reomveEventListener(prefix: string): void {
    this._eventMap = this._eventMap.filter(known => known !== prefix);
  }

  onJoinRoomMessage(event: RoomEvent): void {
    this.tellListeners(EVENT_JOIN_ROOM, event);
  }

  onPlayerActMessage(event: RoomEvent): void {
    this.tellListeners(EVENT_PLAYER_ACTION, event);
  }

  private tellListeners(name: RoomEventNumber, event: RoomEvent): void {
    for (const prefix of this._eventMap) roomBus.emit(`${prefix}${name}`, event);
  }

  private trackClick({ gameid, roomid, hardware_flag }: JoinRecord): void {
    const room = RoomData.getRoomInfoByRoomId(gameid, roomid, hardware_flag);
    analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.ROOM_CLICK, {
      game_id: gameid,
      room_id: roomid,
      room_lv: room?.vrRoomLv ?? '',
      room_name: room?.name ?? '',
    });
  }
}
