import { fields, Label, Node, Progress, Sprite } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { type GameInfo, GameInfoList } from '#lobby/base/data/gameInfoList';
import { HallData } from '#lobby/base/data/hallData';
import { GameButton, type GoOn, shownPercent } from './gameButton';

/** A tile of the grid. The editions draw it in their own ways. */
export abstract class GridTile extends fields(GameButton, {
  /** The game counts for the audition, or for the online match. */
  matchTag: Node,
  xianShangTag: Node,
  updateMask: Node,
  updateProgressNode: Progress,
  updateText: Label,
  updateIng: Node,
  updateFinish: Node,
  decompressNode: Node,
}) {
  /** The game's place in the lobby's list. */
  index = 0;

  protected abstract showGame(game: GameInfo): void;
  /** Says which contest the game counts for; the rooms that know it can come later than the games. */
  abstract showContest(): void;

  setItem(index: number): void {
    const row = HallData.getGameListConfig()[index];
    if (!row) return;
    const gameid = Number(row.gameid);
    if (gameid !== this.gameid) this.updateMask.active = false;
    this.gameid = gameid;
    this.index = index;
    this.showGame(GameInfoList[gameid]!);
    this.showContest();
  }

  onEnterGameBtn(_button?: unknown, goOn?: GoOn): void {
    const { gameid, index } = this;
    analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.CLICK_HALLGAME_CLICK, {
      game_name: GameInfoList[gameid]?.name || gameid,
    });
    this.letIn(() => this.emit('hallGameInfoLayer', 'onEnterGameBtn', this.node, index + 1), goOn);
  }

  getTicketActGameIsOpen(gameid: number | string): boolean {
    const { gamelist = [] } = HallData.getTicketActConfig().LobbyConfig ?? {};
    return HallData.getTicketActIsOpen() && gamelist.some(id => Number(id) === Number(gameid));
  }

  protected hasTickets({ gameid, showTicketAct }: GameInfo): boolean {
    return !!showTicketAct && this.getTicketActGameIsOpen(gameid);
  }

  initProgressUI(): void {
    this.showProgress(0);
  }

  updateProgressUI(percent: number, isDecompressing = false): void {
    this.showProgress(percent, isDecompressing);
    this.tellRooms(percent);
  }

  closeProgressUI(): void {
    this.updateMask.active = false;
    this.tellRooms(100);
  }

  private showProgress(percent: number, isDecompressing = false): void {
    const isThere = percent >= 100;
    this.updateMask.active = true;
    this.updateProgressNode.progress = percent / 100;
    this.updateText.text = `${shownPercent(percent)}%`;
    this.updateIng.active = !isThere;
    this.decompressNode.active = isThere && isDecompressing;
    this.updateFinish.active = isThere && !isDecompressing;
  }
}

/** The mark in the corner of a tile, such as "new". A game without one has none. */
export function showTip(tip: Sprite, { rightTopTips: name }: GameInfo, bundle: string): void {
  tip.node.active = !!name;
  if (name) loadRemoteImage(tip, `res/texture/gameIcon/${name}`, bundle, true);
}
