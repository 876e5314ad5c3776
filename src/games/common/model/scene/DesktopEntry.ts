import { Component, fields, Node } from '#engine';
import { CefUtil } from '#framework/bridges/cefUtil';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { getPargamsFromUrl } from '#framework/util/pageAddress';
import { UserData } from '#session/userData';
import { showToast } from '../boxes';
import { loginCefController } from '../link/loginCefController';

/** Seconds for which the window outlives its link. */
const CLOSE_AFTER = 10;

/** Other tables know from the lobby which cloth the player has chosen. Here that is another program. */
function layCloth(): void {
  const { HallData, lobbyPropController } = Hall;
  const cloth = HallData.getGameBgId() ?? GlobalData.gameBgPropId;
  HallData.setGameBgId(cloth);
  lobbyPropController.HandleMsg('GameBgPropId', cloth);
}

/** Starts a table inside the desktop shell, which names player and room in the page's address. */
export abstract class DesktopEntry extends fields(Component, { gameLayer: Node }) {
  /** Gives the title bar's help, settings and report buttons their work. */
  protected abstract takeToolBar(): void;
  /** Has the scene's root open the layers. `UserData` knows the player and the room by now. */
  protected abstract openTable(): void;

  override hears() {
    return {
      initGame: (): void => this.initGame(),
      loadFinishCallback: (): void => this.link(),
    };
  }

  private initGame(): void {
    this.takeToolBar();
    // These hold the player's login key, and so are never logged.
    const parameters = getPargamsFromUrl();
    UserData.setUrlData(parameters);
    GlobalData.setUrlData(parameters);
    layCloth();
    pfbm.setRoot(this.gameLayer);
    this.openTable();
    UIEmit.emit('exitGame', 'exitGame');
  }

  private link(): void {
    loginCefController.init();
    loginCefController.follow(this, {
      connectClose: () => {
        showToast('与服务器的连接已断开，窗口即将关闭', CLOSE_AFTER);
        this.scheduleOnce(CefUtil.closeCef, CLOSE_AFTER);
      },
    });
    loginCefController.connectPC();
  }
}
