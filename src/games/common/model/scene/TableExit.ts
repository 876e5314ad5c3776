import { Component } from '#engine';
import { shellPage } from '#framework/bridges/shell';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { GameProtocol } from '#net/game/GameProtocol';
import { showNotice, showQuestion } from '../boxes';
import { isReplay } from '../replay/isReplay';

export const PLAYER_LEAVE_TYPE = GameProtocol.ReqPlayerLeave.TYPE;

export const askToEscape = (ok: () => void): void => showQuestion('强制离开会扣除金币，确定要退出？', { ok });

export const refuseToLeave = (ok?: () => void): void =>
  showNotice('亲爱的牌友，对局中无法退出游戏哦', { ok, okText: '回到对局' });

/** Leaves table and room, and goes to the lobby without waiting for the server's answer. */
export function leaveAtOnce(type: number = PLAYER_LEAVE_TYPE.kWillLeave): void {
  const { roomController } = Hall;
  roomController.leaveTable(type);
  roomController.leaveRoom();
  roomController.quitRoom();
}

/** Every way out of a table ends here: its buttons, the back key, the desktop shell's close button, the server. */
export abstract class TableExit extends Component {
  /** The player wishes to go. Asks him, refuses him, or lets him. */
  protected abstract onClose(): void;
  /** Sends the requests to leave, with one of `PLAYER_LEAVE_TYPE`. */
  protected abstract leaveGame(type: number): void;
  /** He has to go, whatever the hand. */
  protected abstract leaveForced(): void;
  /** Turns the model's replay flag off and has the scene's root go to the lobby. */
  protected abstract leaveReplay(): void;

  override hears() {
    return {
      exitGame: (): void => this.takeCloseButton(),
      btnExit: (forced = false): void => this.onBtnExit(forced),
      leaveGame: (type: number = PLAYER_LEAVE_TYPE.kWillLeave): void => this.leaveGame(type),
    };
  }

  private takeCloseButton(): void {
    shellPage.callToolBalClose = () => this.onClose();
  }

  private onBtnExit(forced: boolean): void {
    if (isReplay()) {
      GlobalData.clearFupanData();
      this.leaveReplay();
    } else if (forced) this.leaveForced();
    else this.onClose();
  }
}
