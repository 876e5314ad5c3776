import { Component, later } from '#engine';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { type Answer, lobbyGameUpdateController } from '../lobbyGameUpdateController';

type GameId = number | string;

/** What the player was about to do when he was sent to a game, such as to enter a certain room. */
export type GoOn = () => void;

/** A game that can be tapped. It is brought up to date first, and the button shows how far that is. */
export abstract class GameButton extends Component {
  gameid = 0;

  abstract initProgressUI(): void;
  abstract updateProgressUI(percent: number, isDecompressing?: boolean): void;
  abstract closeProgressUI(): void;

  /** The progress of every game comes to every button. */
  override hears() {
    return {
      initProgressUI: (gameid: GameId): void => {
        if (this.isOf(gameid)) this.initProgressUI();
      },
      updateProgressUI: (gameid: GameId, percent = 0, isDecompressing = false): void => {
        if (this.isOf(gameid)) this.updateProgressUI(percent, isDecompressing);
      },
      closeProgressUI: (gameid: GameId): void => {
        if (this.isOf(gameid)) this.closeProgressUI();
      },
    };
  }

  private isOf(gameid: GameId): boolean {
    return !!this.gameid && Number(gameid) === this.gameid;
  }

  /** What covers the button during a download was tapped. */
  onShowTipBtn(): void {
    showToast('游戏下载中，请稍后...', 2.5);
  }

  protected checkUpdate(answer: Answer): void {
    lobbyGameUpdateController.checkUpdate(this.gameid, answer);
  }

  /** Lets the player in when the game is ready. One tap leads in once, however often the check answers. */
  protected letIn(enter: () => void, goOn?: GoOn): void {
    let isIn = false;
    this.checkUpdate((needUpdate, hasFailed) => {
      if (!this.isValid) return;
      if (needUpdate) return this.initProgressUI();
      if (hasFailed) return showMessage('游戏下载失败，请检查您的网络后重试！');
      if (isIn) return;
      isIn = true;
      if (!goOn) return enter();
      this.closeProgressUI();
      later(() => this.isValid && goOn());
    });
  }

  /** The rooms of the game have a tab that shows the same. */
  protected tellRooms(percent: number): void {
    this.emit('roomList', 'updateInfo', this.gameid, percent);
  }
}

/** Labels show whole percentages. */
export const shownPercent = (percent: number): number => Math.min(100, Math.round(percent));
