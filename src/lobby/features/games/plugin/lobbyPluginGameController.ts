import { getSceneName, gotoEnterRoomList } from '#framework/bundles/sceneMemory';
import { GlobalData } from '#framework/config/globalData';
import { SceneName } from '#framework/config/sceneName';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { BLUE, showSpecialBox } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { pluginCodes as codes } from '#platform/plugins/pluginCodes';
import { RePluginSdk } from '#platform/plugins/rePluginSdk';
import { UpdateManager } from '#platform/update/index';
import { LoginManager, UserType } from '#session/login/index';
import { lobbyGameUpdateController } from '../lobbyGameUpdateController';
import { downloadFailure } from './downloadFailure';
import { launchTextOf } from './launchText';
import { isPluginGame, pluginIdOf } from './pluginGames';

/** A start that hears nothing for so long, in ms, is given up. */
const PATIENCE = 60_000;
const INSTALL_TRIES = 3;
const FAILED = '游戏下载失败，请检查您的网络后重试！';

/** What to do about each result of the plug-in framework, by its code. */
type Results = Readonly<Record<string, (gameId: number, message: string) => void>>;

const inLobby = (): boolean => getSceneName() === SceneName.hall;

/**
 * Starts games that are apps of their own, one at a time. New versions of the client's app do it all by themselves and
 * only ask whether the player may go in; with older ones each step, from the download on, is taken here.
 */
class LobbyPluginGameController extends ControllerChannel {
  readonly className = 'LobbyPluginGameController';
  readonly isPluginGame = isPluginGame;
  /** The game that is being started; 0 when there is none. */
  private gameId = 0;
  /** What the framework has told of its version, as JSON. */
  private status = '';
  private installFailures = 0;
  private patience?: ReturnType<typeof setTimeout>;

  init(): void {
    this.clear();
  }

  startPluginGame(gameId: number): void {
    if (this.gameId) return showMessage('当前已有游戏在下载中，请稍后再试~');
    this.gameId = gameId;
    this.installFailures = 0;
    this.begin();
    this.updateRePluginProcess(gameId, 0);
    if (RePluginSdk.isSupportOpenPluginApk()) {
      RePluginSdk.addRepluginSDKListener(this.newVkrBackPluginGame);
      this.newGotoPluginGame(gameId);
    } else {
      RePluginSdk.addRepluginSDKListener(this.vkrBackPluginGame);
      this.checkPluginGameState(gameId);
    }
  }

  /** What all tiles of the game show. */
  updateRePluginProcess(gameId: number, percent: number | string): void {
    lobbyGameUpdateController.HandleMsg(
      'updateProgressUI',
      gameId,
      Number.parseInt(String(percent), 10) || 0,
    );
  }

  /** The start is over, whether the game runs or not. */
  clearPluginProcess(gameId: number): void {
    clearTimeout(this.patience);
    this.gameId = 0;
    UpdateManager.getInstance().setUpdatePlugin(false);
    lobbyGameUpdateController.HandleMsg('closeProgressUI', gameId);
  }

  newGotoPluginGame(gameId: number): void {
    gotoEnterRoomList(gameId);
    if (!inLobby()) return this.clearPluginProcess(gameId);
    RePluginSdk.openPlugin(pluginIdOf(gameId), launchTextOf(gameId));
    RePluginSdk.postToTollerquinaPlugin();
  }

  readonly newVkrBackPluginGame = (code: string, message: string): void =>
    this.hear(this.openingResults, code, message);

  private readonly openingResults: Results = {
    [codes.RePluginSdk_installPlugin_downloading]: (id, percent) => this.updateRePluginProcess(id, percent),
    [codes.RePluginSdk_installPlugin_success]: id => this.allowStart(id),
    // Only the app knows whether it can do without what it could not install.
    [codes.RePluginSdk_installPlugin_failure]: id => this.allowStart(id),
    [codes.RePluginSdk_plugin_open_fail]: id => this.clearPluginProcess(id),
    [codes.RePluginSdk_plugin_exit]: id => this.clearPluginProcess(id),
  };

  private allowStart(gameId: number): void {
    this.renewLogin(gameId, () => {
      this.clearPluginProcess(gameId);
      RePluginSdk.allowStartPlugin(pluginIdOf(gameId), launchTextOf(gameId), '1');
      RePluginSdk.postToTollerquinaIsAllow('1');
      gotoEnterRoomList(gameId);
    });
  }

  checkPluginGameState(gameId: number): void {
    RePluginSdk.queryPluginStatus(pluginIdOf(gameId));
  }

  installPluginGame(gameId: number): void {
    RePluginSdk.installPlugin2(pluginIdOf(gameId));
  }

  gotoPluginGame(gameId: number): void {
    gotoEnterRoomList(gameId);
    if (inLobby()) {
      if (gameId === GameIDList.PZBY) showWaiting('加载中');
      RePluginSdk.startApk(pluginIdOf(gameId), launchTextOf(gameId));
    }
    this.clearPluginProcess(gameId);
  }

  readonly vkrBackPluginGame = (code: string, message: string): void =>
    this.hear(this.installingResults, code, message);

  private readonly installingResults: Results = {
    [codes.RePluginSdk_queryPluginStatus_available]: (id, status) => {
      this.status = status;
      RePluginSdk.isInstallPlugin(pluginIdOf(id));
    },
    [codes.RePluginSdk_queryPluginStatus_unAvailable]: () => this.giveUp('游戏维护中，您可以体验其他游戏~'),
    [codes.RePluginSdk_queryPluginStatus_failure]: () => this.giveUp('游戏状态获取失败，请稍后再试~'),
    [codes.RePluginSdk_isInstallPlugin_notInstall]: id => this.installPluginGame(id),
    [codes.RePluginSdk_isInstallPlugin_installed]: id => {
      // A game whose update can't be installed is played as it is.
      if (!this.installFailures && isOutdated(this.status)) this.installPluginGame(id);
      else this.launch(id);
    },
    [codes.RePluginSdk_installPlugin_downloading]: (id, percent) => this.updateRePluginProcess(id, percent),
    [codes.RePluginSdk_installPlugin_success]: id => this.launch(id),
    [codes.RePluginSdk_installPlugin_failure]: id => {
      if (++this.installFailures < INSTALL_TRIES) RePluginSdk.isInstallPlugin(pluginIdOf(id));
      else this.giveUp(FAILED);
    },
    [codes.RePluginSdk_installPlugin_downloadFailure]: (id, message) => this.onDownloadFailure(id, message),
  };

  private launch(gameId: number): void {
    this.renewLogin(gameId, () => this.gotoPluginGame(gameId));
  }

  private onDownloadFailure(gameId: number, message: string): void {
    const { text, next } = downloadFailure(message);
    if (next === 'end') return this.giveUp(text);
    // Other games can be downloaded again.
    UpdateManager.getInstance().setUpdatePlugin(false);
    if (next === 'wait') return showToast(text, 2.5);
    // The player may think about it for as long as he likes.
    clearTimeout(this.patience);
    const retry = () => {
      this.begin();
      this.installPluginGame(gameId);
    };
    const end = () => this.clearPluginProcess(gameId);
    showSpecialBox(text, { leftType: BLUE, leftTxt: '确定', leftCall: retry, closeCall: end });
  }

  /** Keeps other games from being downloaded meanwhile. */
  private begin(): void {
    UpdateManager.getInstance().setUpdatePlugin(true);
    this.awaitResult();
  }

  private awaitResult(): void {
    clearTimeout(this.patience);
    this.patience = setTimeout(() => this.giveUp(FAILED), PATIENCE);
  }

  private hear(results: Results, code: string, message: string): void {
    if (code === codes.RePluginSdk_plugin_exit) hideWaiting();
    // What comes late belongs to a start that was given up.
    if (!this.gameId) return;
    this.awaitResult();
    results[code]?.(this.gameId, message);
  }

  private giveUp(text: string): void {
    this.clearPluginProcess(this.gameId);
    showMessage(text);
  }

  /** The game logs in with the player's session, which has to be fresh. */
  private renewLogin(gameId: number, done: () => void): void {
    LoginManager.getInstance().reLogin(UserType.session, success => {
      if (gameId !== this.gameId) return;
      if (success) done();
      else this.giveUp('游戏启动验证失败，请重新登录后再试！');
    });
  }
}

function isOutdated(status: string): boolean {
  try {
    const { plugin_current_version, plugin_last_version } = JSON.parse(status);
    return plugin_current_version !== plugin_last_version;
  } catch {
    return false;
  }
}

export const lobbyPluginGameController = new LobbyPluginGameController();

declare module '#framework/hall' {
  interface HallServices {
    lobbyPluginGameController: LobbyPluginGameController;
  }
}

Hall.add('lobbyPluginGameController', lobbyPluginGameController);
GlobalData.addData('PluginGameController', lobbyPluginGameController);
