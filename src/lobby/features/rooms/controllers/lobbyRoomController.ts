import { isGameScene } from '#framework/bundles/sceneMemory';
import * as read from '#framework/format/read';
import { openBox } from '#framework/ui/boxes';
import type { Callback } from '#lobby/base/boxes/messageBoxLayer';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { RoomListConfig } from '#lobby/base/roomTable/roomListConfig';
import { insist } from '#session/links/insist';
import {
  type JoinRecord,
  RoomData,
  type RoomEvent,
  RoomEventName,
  RoomMessageCode,
} from '#session/rooms/index';
import { misfitOf } from '#session/rooms/limits';
import { GAME_GONE } from '#session/rooms/roomJoin';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { visitFields } from '#session/visit';
import { lastJoin } from './lastJoin';
import { isFull, refusalText } from './refusals';
import { RoomChannel } from './roomChannel';

/** A seat that the player still holds. */
export interface HeldSeat {
  appId: number;
  gameId: number;
  roomId: number;
  /** The game has ended there, and he only reads its totals. */
  isOver?: boolean;
}

type LobbyRoomMessages = {
  /** The player goes back to his seat. */
  autoEnterGame: [seat: HeldSeat];
  /** The game can start in this scene, which is its bundle too; a game that the client doesn't know has none. */
  enterGameScene: [scene?: string];
};

const readSeat = read.record({
  appId: read.number,
  gameId: read.number,
  roomId: read.number,
  isOver: read.optional(read.boolean),
});
const readRefusal = read.record({ flag: read.code, rmData: read.record({ gameid: read.number }) });

const { EVENT_JOIN_ROOM, EVENT_PLAYER_ACTION, EVENT_PLAYER_PLACE } = RoomEventName;

/** The flag with which a room says that it could not make a table. */
const NO_TABLE = 7;
/** Milliseconds within which the gold must be there for a second attempt to be still wanted. */
const RETRY_WITHIN = 30_000;
/** Seconds for which the way back to a seat blocks the screen at most. */
const RETURN_WAIT = 30;

/** Sends the player into a room, and tells him and the lobby what has come of it. */
class LobbyRoomController extends RoomChannel<LobbyRoomMessages> {
  readonly className = 'LobbyRoomController';

  /** 1: no room was found, and the second attempt waits for the player's gold. */
  _nowSrStep: 0 | 1 = 0;
  private srAskedAt = 0;
  /** The running join is a second attempt already. */
  private isRetry = false;
  _tmpRelinkData?: HeldSeat;

  init(): void {
    this.clearData();
    this.rooms.init();
    this.hearRooms({
      [EVENT_PLAYER_PLACE]: this.onPlayerPlaceMessage,
      [EVENT_JOIN_ROOM]: this.onJoinRoomMessage,
      [EVENT_PLAYER_ACTION]: this.onPlayerActMessage,
    });
    playerGameDataController.follow(this, { UserGameInfo: () => this.onUpdateGold() });
  }

  initRoomListInfo(done?: () => void): void {
    RoomData.setRoomInfo(RoomListConfig.getRoomListConfigTemp());
    this.rooms.updateAllRoomPlayerCnt();
    done?.();
  }

  /** Forgets the last join. */
  clearData(): void {
    if (!this.isJoining('clearData')) RoomData.setJoinRoomData();
  }

  startJoinRoom(gameId: number, roomId: number, isConnect = false, level = 0, isChangeTable = false): void {
    this._nowSrStep = 0;
    this.isRetry = false;
    this.join(gameId, roomId, isConnect, level, isChangeTable);
  }

  /** Only asks where the player sits. */
  tryToJoinRoom(): void {
    this.rooms.startJoinRoom({ appid: 0, hardware_flag: 0, roomid: 0, gameid: 0, ugameid: 0, mode: 0 });
  }

  checkJoinRoomByScore(room?: RoomItem | null): boolean {
    return !!room && !misfitOf(room, Number(UserData.sr));
  }

  private join(gameId: number, roomId: number, isConnect = false, level = 0, isChangeTable = false): void {
    const room = RoomData.getRoomInfoByRoomId(gameId, roomId, level);
    const record: JoinRecord = {
      appid: room?.appId[0] ?? 0,
      hardware_flag: level || room?.vrRoomLv || 0,
      roomid: room?.roomId[0] ?? 0,
      gameid: gameId,
      ugameid: gameId,
      jsonData: JSON.stringify({ gameid: room?.joinRoomId || gameId }),
      is_friend: RoomData.isFriendRoom(room),
      mode: room?.roommode ?? 0,
      is_connect: isConnect,
      resgameid: GameInfoList[gameId]?.resPath ?? gameId,
      is_changetable: isChangeTable,
    };
    this.rooms.startJoinRoom(record);
  }

  private retryWithGold(): void {
    if (this.isRetry) {
      this.refuse(GAME_GONE);
      return;
    }
    this._nowSrStep = 1;
    this.srAskedAt = Date.now();
    insist({
      ask: () => playerGameDataController.reqNewGameInfo(),
      isOver: () => this._nowSrStep !== 1,
    });
  }

  onUpdateGold(): void {
    if (this._nowSrStep !== 1) return;
    this._nowSrStep = 0;
    if (Date.now() - this.srAskedAt <= RETRY_WITHIN) this.chcekGoldInLobbyScene();
  }

  /** Joins the room of the last join, or the one that suits the player's gold by now. Answers whether there is one. */
  chcekGoldInLobbyScene(): boolean {
    const { gameid, hardware_flag, roomid } = RoomData.getRoomJoinData();
    const last = RoomData.getRoomInfoByRoomId(gameid, roomid, hardware_flag);
    const room = this.checkJoinRoomByScore(last)
      ? last
      : RoomData.getRecommendRoomInfo(UserData.numid, UserData.sr, gameid);
    if (!room || typeof room === 'number') {
      this.refuse(GAME_GONE);
      return false;
    }
    this.isRetry = true;
    this.join(room.gameId ?? 0, room.roomId[0], false, room.vrRoomLv);
    return true;
  }

  private onPlayerPlaceMessage({ code, data }: RoomEvent): void {
    if (code === RoomMessageCode.PLAYER_PLACE_IN_OTHERROOM) {
      this.refuseAndQuit('您当前仍有其他对局进行中，请完成您的对局！');
    } else if (code === RoomMessageCode.PLAYER_PLACE_IN_ROOM) {
      this._tmpRelinkData = readSeat(data);
      if (isGameScene() || this._tmpRelinkData.isOver) return this.messageBoxJoinRoom();
      const goBack = () => this.messageBoxJoinRoom();
      const text = '您当前仍有对局进行中，请完成您的对局！';
      // Whatever else he is told meanwhile, his table needs him.
      openBox('messageBox1', { text, ok: goBack, cancel: goBack, own: 'seat' });
      hideWaiting();
      RoomData.setIsJoinRoomIng(false);
    }
  }

  private onJoinRoomMessage({ code, data, message }: RoomEvent): void {
    if (code === RoomMessageCode.JOIN_ROOM_ERROR_NOROOM) {
      this.retryWithGold();
    } else if (code === RoomMessageCode.CAN_START_GAME) {
      this.HandleMsg('enterGameScene', GameInfoList[RoomData.getRoomJoinData().gameid]?.resPath);
    } else if (code === RoomMessageCode.SHOW_MESSAGE_BOX) {
      this.refuseAndQuit(message || '开始游戏失败，请稍后再试!');
    } else if (code === RoomMessageCode.JOIN_ROOM_ERROR_CODEROOM) {
      const { flag, rmData } = readRefusal(data);
      if (rmData.gameid && isFull(message)) {
        this.rooms.updateRoomPlayerCntByGameid(rmData.gameid);
        this.refuseAndQuit('该房间已经人满为患，请稍后再试！');
      } else this.refuseAndQuit(refusalText(flag, message));
    }
  }

  private onPlayerActMessage({ code, data, message }: RoomEvent): void {
    RoomData.setIsJoinRoomIng(false);
    this.leaveRoom();
    const { flag } = readRefusal(data);
    if (code === RoomMessageCode.JOIN_ROOM_ERROR_ACT_DOWN) {
      this.onMessageConnect(message || '坐下失败，请稍后再试!');
    } else if (flag === NO_TABLE) {
      this.leaveTable(1);
      this.onMessageConnect('创建桌子失败，请重新再试!');
    } else this.onMessageConnect(`创建房间失败!(${flag})`);
  }

  private refuse(text: string, ok?: Callback, cancel?: Callback): void {
    this.onMessageConnect(text, ok, cancel);
    RoomData.setIsJoinRoomIng(false);
  }

  private refuseAndQuit(text: string): void {
    const quit = () => this.messageBoxQuitScene();
    this.refuse(text, quit, quit);
  }

  onMessageConnect(text: string, ok?: Callback, cancel?: Callback): void {
    showMessage(text, ok, cancel);
    hideWaiting();
  }

  messageBoxJoinRoom(): void {
    showWaiting('正在进入房间...', RETURN_WAIT);
    this.HandleMsg('autoEnterGame', this.checkSpecialJoinRoom(this._tmpRelinkData ?? ({} as HeldSeat)));
  }

  /** The games of one bundle share their rooms, and only the device knows which of them was played. */
  checkSpecialJoinRoom(seat: HeldSeat): HeldSeat {
    if (seat.gameId !== GameIDList.VQSK) return seat;
    const last = lastJoin();
    if (!last?.gameid || last.appid !== seat.appId || last.gameid === seat.gameId) return seat;
    console.log('relink', seat, last);
    return { ...seat, gameId: last.gameid };
  }

  messageBoxQuitScene(): void {
    if (isGameScene()) this.backHall(0);
  }

  leaveTable(type = 1): void {
    this.rooms.leaveTable(type);
  }

  backHall(type = 1): void {
    RoomData.setJoinRoomData();
    this.rooms.leaveTable(type);
  }

  /** Gold and props at the table, which a purchase has changed. */
  reqSR(mode = 1): void {
    this.rooms.reqSR(mode);
  }

  reqProp(mode = 1): void {
    this.rooms.reqProp(mode);
  }
}

export const lobbyRoomController = new LobbyRoomController();
visitFields(lobbyRoomController, () => ({ _nowSrStep: 0 as const, _tmpRelinkData: undefined }));
