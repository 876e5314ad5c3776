import { engineEvents } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { MEvents } from '#framework/events/moduleEvent';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, NO_NETWORK, showWaiting } from '#lobby/base/boxes/waits';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { offerLogin } from '#lobby/base/visit/leaving';
import { daJiangSaiServerController } from '#lobby/features/contests/index';
import { UpdateManager } from '#platform/update/index';
import { imModuleConfig } from '#session/im/imModule';
import { LoginManager, type ReconnectNotice } from '#session/login/index';
import { LOGIN_ELSEWHERE } from '#session/login/refusals';
import { visitTimer } from '#session/visit';

/** Seconds. */
const RECONNECT_PATIENCE = 30;
/** An IM link that fails so soon after the app came back has been cut by the phone, and the lobby's with it. */
const WAKING = 2000;
const RELOGIN_PAUSE = 1000;

/** Runs while the lobby's link is being restored, or until it logs in anew. */
const patience = visitTimer();

/** Counted second by second, for a phone that sleeps restores nothing. */
function limitReconnect(): void {
  let left = RECONNECT_PATIENCE;
  patience.every(1000, () => {
    if (--left) return;
    patience.stop();
    offerLogin();
  });
}

/**
 * Brings the player back after a lost link, in the lobby and at the tables: a table has nobody else who does. One
 * record serves all lobbies of the run, so that a new one ends what an old one has begun.
 */
export const linkWatch = {
  /** When the app came back from the background, in ms; 0 once that no longer matters. */
  srsCloseTime: 0,

  /** `linked` is called after each reconnect: the player may have a seat at a table. */
  initReConnect(linked: () => void): void {
    // The wait for a lost link runs on: a player who has left his table meanwhile is still without one.
    LoginManager.onNew('RE_CONNECT_UI', notice => this.onReConnectUI(notice, linked));
    const im = MEvents.Module(imModuleConfig.ModuleName);
    im.onNew(imModuleConfig.EventName.SOCKET_ERROR, () => this.onImError());
    engineEvents.off('hide', this.onHide, this);
    engineEvents.off('show', this.onShow, this);
    engineEvents.on('hide', this.onHide, this);
    engineEvents.on('show', this.onShow, this);
  },

  clearSrsOverTimer: patience.stop,

  onHide(): void {
    this.srsCloseTime = 0;
  },

  onShow(): void {
    this.srsCloseTime = Date.now();
    // A hidden page may have used up its attempts long before the network was back.
    const { isCutOff, loginComp } = LoginManager.getInstance();
    if (isCutOff && loginComp?.isNeedConnect) loginComp._onReConnect();
  },

  onImError(): void {
    if (Date.now() - this.srsCloseTime >= WAKING) return;
    patience.after(RELOGIN_PAUSE, () => {
      this.srsCloseTime = 0;
      const login = LoginManager.getInstance();
      if (!login.isLogin) login.reLogin();
    });
  },

  onReConnectUI(notice: ReconnectNotice, linked: () => void): void {
    // Whoever has logged out is no longer the lobby's concern.
    if (getSceneName() === SceneName.loading) return;
    this.srsCloseTime = 0;
    if (LoginManager.getInstance().isDisplaced) return offerLogin(LOGIN_ELSEWHERE);
    limitReconnect();
    if (notice.success) this.onLinked(notice, linked);
    else this.onLinkLost(notice);
  },

  onLinked({ rConnetTimes }: ReconnectNotice, linked: () => void): void {
    daJiangSaiServerController.reqDaJiangSai();
    hideWaiting();
    this.clearSrsOverTimer();
    linked();
    if (getSceneName() !== SceneName.hall) return;
    lobbyPropController.reqNewProp();
    playerGameDataController.reqNewGameInfo();
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_RELINK_SUCCESS, `大厅断线重连成功${rConnetTimes}`);
  },

  onLinkLost({ isBackLoginLayer = true, isLast, rConnetTimes, tip }: ReconnectNotice): void {
    if (isLast && rConnetTimes) {
      hideWaiting();
      this.clearSrsOverTimer();
      if (UpdateManager.getInstance().isUpdating()) return;
      if (isBackLoginLayer) offerLogin(tip);
      else showMessage(tip ?? NO_NETWORK);
    } else showWaiting(`尝试第${rConnetTimes + 1}次重连中`, RECONNECT_PATIENCE);
    if (getSceneName() === SceneName.hall)
      reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_RELINK, `大厅断线重连${rConnetTimes}`);
  },
};
