import { Component, component, fields, Node, Skeleton } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { SCENE_STATUS } from '#framework/analytics/marks';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { askToUseDoubleCard, DoubleCard } from '#games/common/views/doubleCard/index';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell } from '../../model/bus';
import type { GLProtocol2 as GL } from '../../model/messages/GLProtocol2';
import { openTotals } from '../../model/presenter/totals';
import { playPress } from '../../model/sounds/play';
import { TableData2 } from '../../model/table/TableData2';
import { allowsDoubleCard, isBetweenHands } from '../between/standing';
import { noWinPuppets } from '../effects/noWinPuppets';
import { playOnce } from '../tiles/playOnce';
import { type Ending, endingOf } from './outcome';
import { ResultPanel } from './ResultPanel';
import { playResultSounds } from './resultSounds';

/** The end of a hand. It is filled when the result comes, and revealed when the animations are over. */
@activeUIEmit
@component('ResultLayer_42092')
export class ResultLayer extends fields(Component, {
  NodeActive: Node,
  panel: ResultPanel,
  Node_LiuJu: Skeleton,
  Node_Normal: Node,
  Node_BoxModeTotal: Node,
  Btn_Start: Node,
  Btn_Change: Node,
  btnClose: Node,
  btnPropDouble: DoubleCard,
  tipsNode: Node,
}) {
  private ending: Ending = 'drawn';

  override hears() {
    return {
      onUpdateResult: (result: GL.msgResult): void => this.onUpdateResult(result),
      setActive: (isShown: boolean): void => this.setActive(isShown),
      showBtn: (_canStart?: boolean): void => this.showBtn(),
      updateExtraBonus: (): void => this.panel.bonus.updateExtraBonus(),
      showBtnPropDouble: (isShown: boolean): void => this.btnPropDouble.show(isShown && allowsDoubleCard()),
    };
  }

  override onEnable(): void {
    analyticsController.sceneStatus = SCENE_STATUS.SHOW_RESULT_UI;
  }

  override onDisable(): void {
    analyticsController.sceneStatus = SCENE_STATUS.PLAY_GAME;
  }

  onBtnClose(): void {
    playPress();
    this.backToTable();
  }

  onBtnStart(): void {
    this.leaveByButton();
    if (isBetweenHands()) tell('downUpLayer', 'checkContinueGame');
  }

  onBtnChangeTable(): void {
    if (!isBetweenHands()) return playPress();
    this.leaveByButton();
    tell('downUpLayer', 'checkContinueGame', false, undefined, true);
  }

  onBtnTotalResult(): void {
    this.leaveByButton();
    openTotals();
  }

  onBtnBackMain(): void {
    this.leaveByButton();
    tell('exitGame', 'btnExit');
  }

  onBtnPropDouble(): void {
    playPress();
    askToUseDoubleCard();
  }

  showTipsLayer(): void {
    this.tipsNode.active = true;
  }

  onTouchTipsLayer(): void {
    this.tipsNode.active = false;
    this.panel.closeTips();
  }

  private onUpdateResult({ nWinLost, nEscapeSeat }: GL.msgResult): void {
    this.ending = endingOf(TableData2.getFanCntData().fans, nEscapeSeat);
    if (this.ending === 'won') this.panel.fill(nWinLost);
    this.btnClose.active = !TableData2.isFupanMode();
    playResultSounds(this.ending);
  }

  /** A hand without a winner has no panel, only a word that goes by itself. */
  private setActive(isShown: boolean): void {
    const { ending, Node_LiuJu } = this;
    this.NodeActive.active = isShown && ending === 'won';
    Node_LiuJu.node.active = this.tipsNode.active = false;
    if (!isShown) return;
    tell(['resultLayer', 'btnLayer'], 'showBtnPropDouble', true);
    if (ending === 'won') return this.panel.unfold();
    Node_LiuJu.puppet = noWinPuppets[ending];
    playOnce(Node_LiuJu, 'animation', () => this.backToTable());
  }

  private showBtn(): void {
    const isLive = !TableData2.isFupanMode();
    this.Btn_Start.active = isLive && TableData2.getShowBtn();
    this.Btn_Change.active =
      this.Btn_Start.active && protocolManager.desktopShell && !TableData2.getIsBoxMode();
    this.Node_BoxModeTotal.active = TableData2.isBoxLastRound();
    this.Node_Normal.active = !TableData2.isBoxLastRound();
  }

  private backToTable(): void {
    this.onClose();
    if (TableData2.isBoxLastRound()) openTotals();
    else tell('btnLayer', 'showBtn', TableData2.getShowBtn());
  }

  private leaveByButton(): void {
    playPress();
    this.onClose();
  }

  private onClose(): void {
    tell('btnLayer', 'clickResultLayerCloseBtn');
    this.NodeActive.active = this.node.active = false;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    resultLayer_42092: ResultLayer;
  }
}
