import { Component } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { CefUtil } from '#framework/bridges/cefUtil';
import { type LoadItem, loadDirs } from '#framework/bundles/loadLists';
import { loadScene } from '#framework/bundles/loadScene';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { deleteSpriteFrames } from '#framework/bundles/spriteFrames';
import { GlobalData } from '#framework/config/globalData';
import { SceneName } from '#framework/config/sceneName';
import { Hall } from '#framework/hall';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { canvasOfScene } from '#framework/ui/showUI';
import { UIEmit } from '#framework/uibus/uiEmit';
import { setGameExitCallback } from '#framework/util/gameExit';
import { fixedZ, setNodeZIndex } from '#framework/util/nodes';
import { protocolManager } from '#net/messages/ProtocolManager';
import { UserData } from '#session/userData';
import { forgetWishToLeave } from './TableExit';

const LOADING = TK_ID.ZW_TK_EVENT_GAME_LOAD_RES_COST_TIME;
const ENTERING = TK_ID.ZW_TK_EVENT_GAME_ENTER_TOTAL_COST_TIME;

/** In place of a leave type: the table only says how it will be left. */
const STAY = -1;
/** Above every layer. */
const MARQUEE_HEIGHT = 10_000;

/** The root of a table's scene: it begins afresh, opens the layers and knows the way back to the lobby. */
export abstract class TableScene extends Component {
  /** Names the bundle, the scene and the game's messages. */
  protected abstract readonly gameId: string;
  /** What the desktop shell loads before the table opens; elsewhere the lobby has done it. */
  protected abstract readonly desktopFiles: LoadItem[];

  /** Clears the controllers and the model, when the scene is entered and when it is left. */
  protected abstract reset(): void;
  /** Opens every layer but the presenter. */
  protected abstract openLayers(): Promise<unknown>;

  override hears() {
    return {
      setLayer: (): void => this.setLayer(true),
      backHall: (type?: number): void => this.backHall(type),
      forceBackHall: (): void => this.toLobby(),
    };
  }

  override onLoad(): void {
    analyticsController.timeStart(LOADING);
    // Several games can share a table, and the desktop shell has no lobby to say which one this is.
    protocolManager.setCurGameId(protocolManager.curGameId ?? this.gameId, this.gameId);
    this.reset();
  }

  override start(): void {
    pfbm.async().ui('gameCenter');
    if (!protocolManager.desktopShell) return this.setLayer(false);
    loadDirs(this.desktopFiles, () => {
      reportTime(LOADING, '大厅加载资源耗时');
      UIEmit.emit('game', 'initGame');
    });
  }

  /** Leaves the table with this leave type; the lobby follows once the room has let the player go. */
  backHall(type = 0): void {
    Hall.roomController.backHall(type, () => this.toLobby());
    // The relay tells of no room that was left, and the shell's lobby lies behind the window.
    if (type !== STAY && protocolManager.desktopShell) CefUtil.closeCef();
  }

  protected toLobby(): void {
    sound.stopMusic();
    // A move up that ends here has failed.
    GlobalData.downUpFlag = 0;
    forgetWishToLeave();
    this.reset();
    setGameExitCallback();
    const scene = getSceneName();
    if (scene === SceneName.hall || scene === SceneName.loading) return;
    loadScene(SceneName.hall);
    deleteSpriteFrames(this.gameId);
  }

  private setLayer(onDesktop: boolean): void {
    // The presenter asks for the table, and what it tells a layer that is not there yet is lost.
    void this.openLayers().then(() => this.isValid && this.openPresenter(onDesktop));
    setGameExitCallback(() => UIEmit.emit('exitGame', 'btnExit'));
    this.backHall(STAY);
  }

  private openPresenter(onDesktop: boolean): void {
    // The link may bring the table at once, so the presenter must have started by then.
    const started = () => onDesktop && UIEmit.emit('game', 'loadFinishCallback');
    pfbm
      .async()
      .ui('gameCenter')
      .show(() => {
        reportTime(ENTERING, '进入游戏大厅总耗时');
        const marquee = canvasOfScene().getChildByName('runHorse');
        if (marquee) setNodeZIndex(marquee, fixedZ(MARQUEE_HEIGHT));
      }, started);
  }
}

function reportTime(id: number, label: string): void {
  const time = analyticsController.timeCostOnce(id);
  analyticsController.evt(UserData.userId ?? '', id, { label, time, numid: UserData.numid }, true);
}
