import { getScene, restartClient } from '#engine';
import { page } from '#engine/assets/importChunk';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { SCENE_STATUS } from '#framework/analytics/marks';
import { loadScene } from '#framework/bundles/loadScene';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { GlobalData, type ReplayInfo } from '#framework/config/globalData';
import { RealNameGameId } from '#framework/config/realNameGameId';
import { SceneName } from '#framework/config/sceneName';
import { sound } from '#framework/sound/sound';
import { isVeltrano } from '#framework/util/builds';
import { askPlayer, showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { wasHereToday } from '#lobby/base/data/accountTimes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UpdateManager } from '#platform/update/index';
import { insist } from '#session/links/insist';
import { RealNameManager } from '#session/realName/realNameModuleIndex';
import { RoomData } from '#session/rooms/index';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { visitFields, visitTimer } from '#session/visit';
import { logContentController } from '#startup/logs/logContentController';
import { lastJoin } from '../controllers/lastJoin';
import { type HeldSeat, lobbyRoomController } from '../controllers/lobbyRoomController';
import { roomController } from '../controllers/roomController';
import { loadGame } from './loadGame';
import { enterRoomMinscore } from './lowMoney';

const PROBE_AFTER = 1000;
/** Seconds in which a player who has lost his link must be back at his table. */
const RETURN_WITHIN = 20;
const LOAD_PAUSE = 1000;
/** The waiting layer has to be there before the scene goes. */
const SWITCH_AFTER = 500;
/** Seconds. On a slow line a game that is opened for the first time loads for long. */
const LONGEST_LOAD = 60;

const bundleOf = (gameId: number | string): string | undefined => GameInfoList[gameId]?.resPath;

/** Only the newest way into a game goes on once that has loaded, and none after a logout. */
const ways = { begun: 0 };
visitFields(ways, () => ({ begun: ways.begun + 1 }));

/** The way from the lobby into a game: to a table, back to a seat, or into a replay. At the tables it goes on from there. */
class GameEntry {
  private readonly probe = visitTimer();
  private stopFinding = () => {};
  /** When the latest game began to load. */
  private joinRoomOldTime = 0;

  /** What the lobby's views and the room controller send. */
  hears() {
    return {
      enterRoomMinscore,
      checkJoinRoom: this.joinRoom.bind(this),
      enterGame: this.enterGame.bind(this),
      autoEnterGame: this.autoEnterGame.bind(this),
      enterGameScene: this.enterGameScene.bind(this),
      playFupan: this.playFupan.bind(this),
    };
  }

  checkAutoJoinRoom(): void {
    this.clearJoinRoomOverTimer();
    if (UserData.firstLogin) {
      UserData.firstLogin = false;
      this.joinRoom();
    } else this.probe.after(PROBE_AFTER, () => this.findTable());
  }

  /** On a new link a table's scene hears nothing more, so there this goes on until he has another one. */
  private findTable(): void {
    this.stopFinding();
    if (getSceneName() === SceneName.hall) return this.joinRoom();
    // A replay needs no seat, and would end without one.
    if (GlobalData.fpFile) return;
    const scene = getScene();
    this.stopFinding = insist({
      ask: () => this.joinRoom(),
      isOver: () => getScene() !== scene,
      every: RETURN_WITHIN,
      patience: Infinity,
    });
  }

  clearJoinRoomOverTimer(): void {
    this.probe.stop();
  }

  /** Enters a room, or without `direct` only asks where the player sits. */
  joinRoom(room?: RoomItem | null, direct = false): void {
    if (UpdateManager.getInstance().isUpdating()) showMessage('请等待游戏安装队列全部安装完毕再进行操作哦~');
    else if (room && direct) this.enterGame(room);
    else lobbyRoomController.tryToJoinRoom();
  }

  enterGame(room: RoomItem): void {
    this.clearJoinRoomOverTimer();
    this.loadBundlesEnterGame(room);
  }

  /** Back to the seat that the player still holds. */
  autoEnterGame(seat?: HeldSeat): void {
    const room = seat && roomOf(seat);
    if (!room) return hideWaiting();
    this.clearJoinRoomOverTimer();
    const gameid = seat.gameId;
    const updates = UpdateManager.getInstance();
    // The tiles that fetch a game are in the lobby; a table has its game already.
    const isAtTable = getSceneName() !== SceneName.hall;
    if (isAtTable || !updates.isSupportUpdate(gameid) || updates.isLocalUpdate(gameid)) {
      this.loadBundlesEnterGame(room, true);
      return;
    }
    const callAfterSuccess = () => {
      showWaiting('加载中~');
      this.loadBundlesEnterGame(room, true);
    };
    lobbyToolUtil.jumpOtherLayer({ gameid, callAfterSuccess });
  }

  async loadBundlesEnterGame(room: RoomItem, isConnect = false): Promise<void> {
    const now = Date.now();
    // Of a double tap. The way back to a seat can follow a tap at once, and is never tapped twice.
    if (!isConnect && Math.abs(now - this.joinRoomOldTime) <= LOAD_PAUSE) {
      console.log('loadBundlesEnterGame: a game is being loaded');
      return;
    }
    this.joinRoomOldTime = now;
    const way = ++ways.begun;
    showWaiting('加载中...', LONGEST_LOAD);
    lobbyPopUpController.interruptPop();
    RoomData.startEnterGameTime = now;
    const failure = await loadGame(bundleOf(room.gameId!) ?? '').catch(error => ({ error }));
    if (way !== ways.begun) return;
    // He may stay in the lobby after all.
    lobbyPopUpController.continuePop();
    if (!failure) {
      // Over a long load the first wait has ended, and an offer would open before he has his seat.
      showWaiting('加载中...', 30);
      return this.tryEnterGame(room, isConnect);
    }
    showLoadFailure(failure.error);
    reportFailure(room, failure.error);
  }

  tryEnterGame({ boxRoomIndex, gameId = 0, roomId, vrRoomLv }: RoomItem, isConnect = false): void {
    // The lobby may have been filled while the game loaded.
    this.clearJoinRoomOverTimer();
    // A replay that a lost link has ended would open again in the table's place.
    GlobalData.clearFupanData();
    RoomData.setBoxRoomIndex(boxRoomIndex);
    RoomData.setBoxRoomJoinInfo({ ...RoomData.getBoxRoomJoinInfo(), roomindex: boxRoomIndex ?? -1 });
    RoomData.setCurGameId(gameId);
    lobbyRoomController.startJoinRoom(gameId, roomId[0], isConnect, vrRoomLv);
  }

  /** The player is seated, or has his replay: now the scene changes. */
  enterGameScene(scene?: string): void {
    if (!scene) {
      hideWaiting();
      showMessage('游戏不存在');
      return;
    }
    showWaiting('正在进入游戏');
    RealNameManager.getInstance().throwRealNameByGameID(RealNameGameId.QX_VELTRANO);
    sound.stopMusic();
    lobbyPopUpController.interruptPop();
    this.clearJoinRoomOverTimer();
    const from = getScene();
    setTimeout(() => {
      // He has left the table meanwhile, or the lobby.
      if (getScene() !== from) return;
      roomController.setIsChangeRoom(false);
      this.clearJoinRoomOverTimer();
      if (isVeltrano()) analyticsController.sceneStatus = SCENE_STATUS.PLAY_GAME;
      loadScene(scene, error => {
        if (error) return showLoadFailure(error);
        logContentController.showLogLayer();
        if (isVeltrano()) offerInfiniteGold();
      });
    }, SWITCH_AFTER);
  }

  playFupan(file: number[] | null, info: ReplayInfo, index = 0): void {
    // Without a file the scene would take itself for a live table, at which the player has no seat.
    if (!file?.length) return showToast('该局没有录像');
    const { areaid, numid } = UserData;
    Object.assign(GlobalData, { areaid, numid });
    GlobalData.setFupanData(file, info, index);
    const gameId = Number(info.gameid);
    const bundle = bundleOf(gameId) ?? '';
    protocolManager.setCurGameId(gameId, bundle);
    this.fupanEnterGameScene(bundle);
  }

  /** A replay can do without some of the pictures. */
  async fupanEnterGameScene(bundle: string): Promise<void> {
    const way = ++ways.begun;
    showWaiting('加载中...', LONGEST_LOAD);
    this.clearJoinRoomOverTimer();
    await loadGame(bundle).catch(error => console.warn(error));
    if (way === ways.begun) this.enterGameScene(bundle);
  }
}

/** The room of a seat. Rooms of several levels share a server: the device knows at which one the player sat down. */
function roomOf({ appId, gameId, roomId }: HeldSeat): RoomItem | null {
  const last = lastJoin();
  const isLast = last?.appid === appId && last.roomid === roomId && last.gameid === gameId;
  const room = RoomData.getRoomInfoByRoomId(gameId, roomId, isLast ? last.hardware_flag : 0);
  return room && { ...room, roomId: [roomId], appId: [appId] };
}

function showLoadFailure(error: unknown): void {
  console.error(error);
  hideWaiting();
  if (page.isOutdated) askPlayer('游戏已更新，是否立即重启？', restartClient);
  else showMessage('游戏加载失败，请检查网络后重试');
}

function reportFailure({ gameId = 0, roomId, vrRoomLv }: RoomItem, error: unknown): void {
  const { startEnterGameTime } = RoomData;
  analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.ROOM_LOAD_FAIL, {
    game_id: gameId,
    room_id: roomId[0],
    room_name: RoomData.getRoomInfoByRoomId(gameId, roomId[0], vrRoomLv)?.name,
    game_loading_duration: Date.now() - startEnterGameTime,
    game_loading_result: `加载场景:${bundleOf(gameId)},失败：${JSON.stringify(String(error))}`,
  });
}

/** For those who come back on the day after their first one, or later. */
function offerInfiniteGold(): void {
  const cameToday = wasHereToday();
  const isOffered = HallData.getHasLoaclGame(GameIDList.DVDDZ) && HallData.getUserRegisterDay() !== 0;
  if (isOffered && cameToday) lobbyPopUpController.addPopLayer('infiniteGold');
}

export const gameEntry = new GameEntry();
