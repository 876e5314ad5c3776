import { isGameScene } from '#framework/bundles/sceneMemory';
import { GameConfig, isOnTestServers } from '#framework/config/gameConfig';
import { RenderUtil } from '#framework/screen/renderUtil';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { exitController } from '#lobby/base/boxes/exitController';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { SoundConfig } from '#lobby/base/data/soundConfig';
import { locationController, playerGameDataController } from '#lobby/base/identity/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { LobbyView } from '#lobby/base/visit/lobbyView';
import { listenToPrizeMatch } from '#lobby/features/contests/index';
import { gameEntry } from '#lobby/features/rooms/index';
import { toolController } from '#net/roomTree/toolController';
import { ImManager } from '#session/im/imModuleIndex';
import { insist } from '#session/links/insist';
import { RoomData } from '#session/rooms/index';
import { logContentController } from '#startup/logs/logContentController';
import { listenToControllers } from './controllerNotices';
import { showFrameStatistics } from './frameStatistics';
import { listenToIm, startMarquee } from './imNotices';
import { linkWatch } from './linkWatch';
import { announceFirstLobby } from './nativeResults';
import { respUIInfo } from './realNameGate';
import { fillLobby } from './replyChain';
import { dealGameSceneBackToLobby } from './returning';
import { startControllers } from './startControllers';
import { preloadDir } from './voicePack';

/** Seconds without touches while the lobby sets up. */
const SETTING_UP = 1.1;
/** What tells the player something has to be there before the line fails. */
const TELLING = ['messageBox1', 'messageSimpleBox', 'awardBox'] as const;
/** Seconds after which the player sees that the lobby waits, and for how many at most. */
const SHOW_WAIT = { after: 3, most: 30 };

/**
 * The lobby, from its controllers to the popups with which it greets the player. It stands on the topmost node of the
 * scene, because it has to start before its panels: it clears the buses on which they listen.
 */
export abstract class LobbyScene extends LobbyView {
  /** 1 once this lobby is filled, and has looked for a seat that the player still holds. */
  joinRoomFromTreeList = 0;
  /** The player's record has come, perhaps before the room tree. */
  private hasRecord = false;
  private isWaiting = false;

  override onLoad(): void {
    pfbm
      .async()
      .ui('forbidLayer')
      .show()
      .callFun('onShortForbid', SETTING_UP)
      .callFun('onResetText', '加载中~', 1);
    lobbyPropController.init();
    playerGameDataController.init();
  }

  override start(): void {
    if (isOnTestServers()) showFrameStatistics();
    logContentController.showLogLayer();
    startControllers();
    hideWaiting();
    linkWatch.initReConnect(() => gameEntry.checkAutoJoinRoom());
    preloadDir();
    const { respLogoutStatus, respTicketActInfo } = lobbyAwardController.reqType;
    lobbyAwardController.onReqLobbyAward({ reqLogoutStatus: 1 }, respLogoutStatus, GameConfig.lobby_old_id);
    lobbyAwardController.onReqLobbyAward({ reqTicketActInfo: 1 }, respTicketActInfo);
    this.updateDressInfoUI();
    lobbyPropController.reqNewProp();
    playerGameDataController.reqNewGameInfo();
    locationController.reqLocationByIP();
    dealGameSceneBackToLobby(this);
    this.listen();
    this.askForData();
    sound.stopMusic();
    sound.playMusic(SoundConfig.hallbg, true, 'hall');
    RenderUtil.grayAll(this.node);
  }

  /** These handlers also serve the tables, until the next lobby takes their place. */
  protected listen(): void {
    listenToIm(this.className);
    if (ImManager.getInstance('im').getIsConnect()) startMarquee();
    listenToControllers(this);
    announceFirstLobby();
    listenToPrizeMatch(this);
  }

  /** The player's wallpaper. */
  updateDressInfoUI(): void {}

  /** Without the player's record and the rooms there is no lobby. */
  private askForData(): void {
    toolController.follow(this, { treeCame: () => this.fill() });
    insist({
      ask: () => {
        if (!this.hasRecord) lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
        if (!Object.keys(toolController.getTreeData()).length) toolController.getTreeList();
      },
      isOver: () => !this.isValid || !!this.joinRoomFromTreeList,
    });
    this.scheduleOnce(this.showWait, SHOW_WAIT.after);
  }

  private showWait(): void {
    this.isWaiting = true;
    showWaiting('请求数据中...', SHOW_WAIT.most);
  }

  onFinishLoginConfig(): void {
    this.hasRecord = true;
    this.fill();
  }

  /**
   * As soon as all has come, and once: a record that was asked for twice would drop the popups that wait, and tells of
   * a visit that is this one.
   */
  private fill(): void {
    if (this.joinRoomFromTreeList || !this.hasRecord || !this.checkIsInLobby() || !fillLobby(this)) return;
    this.joinRoomFromTreeList = 1;
    this.unschedule(this.showWait);
    if (this.isWaiting) hideWaiting();
    pfbm.async().ui('forbidLayer').hide();
    for (const box of TELLING) pfbm.async().ui(box);
    // A room that he has tapped already asks where he sits itself, and would be forgotten.
    if (!isGameScene() && !RoomData.getIsJoinRoomIng()) gameEntry.checkAutoJoinRoom();
  }

  override onListens(event: string, ...args: unknown[]): void {
    if (this.checkIsInLobby()) super.onListens(event, ...args);
  }

  override hears() {
    return {
      ...gameEntry.hears(),
      enterLoadingScene: (): void => enterLoadingScene(),
      respUIInfo: (): void => respUIInfo(this),
      onGameExitTips: (leave: () => void): void => exitController.popTips(leave),
      /** A view has come or gone. Not all tell, so the panel whose button has to make way looks for itself. */
      checkWechatUserInfoButtonShowOrHide: (): void => {},
    };
  }
}
