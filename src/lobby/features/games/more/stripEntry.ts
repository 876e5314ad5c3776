import { fields, Label, Node, Progress } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { GameButton, type GoOn, shownPercent } from '../grid/gameButton';

const { DVDDZ, GorvaMah, MWSK, NXWTB, TPMJ, Tresmo, Zelofish } = GameIDList;

const visits: Readonly<Record<number, number>> = {
  [MWSK]: TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME_MWSK,
  [DVDDZ]: TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME_DVDDZ,
  [NXWTB]: TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME_WTB,
  [TPMJ]: TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME_TPMJ,
  [GorvaMah]: TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME_GVRM,
  [Zelofish]: TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME_ZLFH,
  [Tresmo]: TK_ID.ZW_TK_EVENT_LOBBY_MORE_GAME_TRS,
};

/** A game in one of the strips beside the grid. */
export abstract class StripEntry extends fields(GameButton, {
  mask: Node,
  progressBar: Progress,
  progressLabel: Label,
}) {
  protected abstract showGame(): void;

  initData(gameid: number): void {
    this.gameid = gameid;
    this.showGame();
  }

  onEnterGameBtn(button?: unknown, goOn?: GoOn): void {
    const { gameid } = this;
    if (button) playClick();
    reportEvent(visits[gameid] ?? 0, '点击更多中的游戏入口');
    this.letIn(() => this.emit('hallGameInfoLayer', 'onBtnGame', this.node, gameid), goOn);
  }

  initProgressUI(): void {
    this.mask.active = true;
    this.showProgress(0);
  }

  updateProgressUI(percent: number): void {
    if (!this.mask.active) this.initProgressUI();
    this.showProgress(percent);
    this.tellRooms(percent);
  }

  closeProgressUI(): void {
    this.mask.active = false;
    this.tellRooms(100);
  }

  private showProgress(percent: number): void {
    this.progressBar.progress = percent / 100;
    this.progressLabel.text = String(shownPercent(percent));
  }
}
