import { UpdateCode } from '#engine/update/assetManager';
import { gotoEnterRoomList, isAlreadyEnterRoomList } from '#framework/bundles/sceneMemory';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { Hall } from '#framework/hall';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { CheckCode, UpdateManager } from '#platform/update/index';
import { isPluginGame } from './plugin/pluginGames';

type GameId = number | string;

/**
 * True: a download has begun. False: the game can be entered, unless `failed` says that the download has failed. One
 * check can answer true first and false later.
 */
export type Answer = (needUpdate: boolean, failed?: boolean, code?: CheckCode) => void;

/** What every tile of the game hears. */
type ProgressMessages = {
  initProgressUI: [gameId: GameId];
  updateProgressUI: [gameId: GameId, percent: number, isDecompressing?: boolean];
  closeProgressUI: [gameId: GameId];
};

/** A check that has said nothing by then is given up. */
const PATIENCE = 30_000;

/** Brings a game up to date before its rooms are shown: one game at a time, and each game once a run. */
class LobbyGameUpdateController extends ControllerChannel<ProgressMessages> {
  readonly className = 'LobbyGameUpdateController';
  private patience?: ReturnType<typeof setTimeout>;

  init(): void {
    this.clear();
    this.endCheck();
  }

  checkUpdate(gameId: GameId, answer: Answer): void {
    if (HallData.isCheckUpdate) return;
    const manager = UpdateManager.getInstance();
    if (manager.isUpdating()) return showMessage('当前有游戏在下载中，请稍后再试~');
    if (isAlreadyEnterRoomList(gameId)) return answer(false);
    const isPlugin = isPluginGame(gameId);
    if (!isPlugin && !manager.isSupportUpdate(gameId)) {
      gotoEnterRoomList(gameId);
      return answer(false);
    }
    this.HandleMsg('initProgressUI', gameId);
    // The plug-in framework downloads it when it is started.
    if (isPlugin) return answer(false);
    gotoEnterRoomList(gameId, false);
    this.beginCheck(gameId);
    this.startUpdate(gameId, answer);
  }

  startUpdate(gameId: GameId, answer: Answer): void {
    let hasStarted = false;
    const enter = () => {
      if (hasStarted) this.HandleMsg('updateProgressUI', gameId, 100);
      answer(false);
    };
    const checked: Partial<Record<CheckCode, () => void>> = {
      [CheckCode.success]() {
        gotoEnterRoomList(gameId);
        enter();
      },
      [CheckCode.needUpdate]: () => answer(true),
      [CheckCode.startToUpdata]: () => {
        hasStarted = true;
        this.HandleMsg('initProgressUI', gameId);
      },
      [CheckCode.downloadFail]: () => {
        this.HandleMsg('closeProgressUI', gameId);
        gotoEnterRoomList(gameId, false);
        answer(false, true, CheckCode.downloadFail);
      },
      [CheckCode.noHaveRemoteManifestFile]: () => {
        this.HandleMsg('closeProgressUI', gameId);
        gotoEnterRoomList(gameId, false);
        showMessage('网络波动，请重新再试~');
      },
      [CheckCode.testTip]() {},
      [CheckCode.checkTip]() {},
    };
    UpdateManager.getInstance().start(
      gameId,
      false,
      code => {
        this.endCheck();
        // A check that failed keeps nobody from the game that he has.
        (checked[code] ?? enter)();
      },
      (code, _text, _event, bytes, _files, isDecompressing) => {
        if (code === UpdateCode.progress) {
          this.HandleMsg('updateProgressUI', gameId, 100 * bytes, ...(isDecompressing ? [true] : []));
        } else if (code === UpdateCode.finished) {
          this.endCheck();
          gotoEnterRoomList(gameId);
          answer(false);
        }
      },
    );
  }

  private beginCheck(gameId: GameId): void {
    HallData.isCheckUpdate = true;
    this.patience = setTimeout(() => {
      HallData.isCheckUpdate = false;
      this.HandleMsg('closeProgressUI', gameId);
    }, PATIENCE);
  }

  private endCheck(): void {
    clearTimeout(this.patience);
    HallData.isCheckUpdate = false;
  }
}

export const lobbyGameUpdateController = new LobbyGameUpdateController();

declare module '#framework/hall' {
  interface HallServices {
    LobbyGameUpdateController: LobbyGameUpdateController;
  }
}

Hall.add('LobbyGameUpdateController', lobbyGameUpdateController);
