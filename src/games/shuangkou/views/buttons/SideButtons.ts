import { Button, Component, component, fields, Label, Node } from '#engine';
import { toggleLayer } from '#games/common/model/layers';
import { hasNewTab } from '#games/common/model/talk/talkMarks';
import { DoubleCard } from '#games/common/views/doubleCard/index';
import { tell } from '../../model/bus';
import { isBoxMode, tableGameId } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { gameController } from '../../model/controllers/gameController';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { TableData } from '../../model/table/TableData';
import { allowsDoubleCard, onDoubleCardTapped } from '../between/doubleCard';

/** Seconds after a hand. The cut costs gold, and a finger may still mean the sort button that was in its place. */
const CUT_AFTER = 0.5;

/** The round buttons at the right: chat, sort and arrange during a hand, cut and double card after it. */
@component('SideButtons_42038')
export class SideButtons extends fields(Component, {
  talkBtn: Node,
  Sprite_red: Node,
  sortCardNode: Node,
  liPaiBtn: Button,
  huiFuBtn: Node,
  qieCardBtn: Node,
  qieCardTipSpr: Node,
  qieCardCostNode: Node,
  qieCardCost: Label,
  btnPropDouble: DoubleCard,
}) {
  /** The button layer hears these for them. */
  readonly events = {
    showSort: (): void => this.showSort(true),
    showLiPai: (isRaised: boolean, hidesBoth = false, hasGroups = false): void =>
      this.showLiPai(isRaised, hidesBoth, hasGroups),
    checkTalkRed: (): void => this.checkTalkRed(),
    showBtnQieCard: (_shown?: boolean): void => this.showBtnQieCard(),
    showBtnPropDouble: (shown: boolean): void => this.showBtnPropDouble(shown),
  };

  showSort(isShown: boolean): void {
    this.sortCardNode.active = isShown;
  }

  /** Raised cards can be made a group; otherwise the groups can be given up. */
  showLiPai(isRaised: boolean, hidesBoth: boolean, hasGroups: boolean): void {
    const isShown = TableData.isSelfPlaying() && !hidesBoth;
    const restores = !isRaised && hasGroups;
    this.huiFuBtn.active = isShown && restores;
    this.liPaiBtn.node.active = isShown && !restores;
    this.liPaiBtn.interactable = isRaised;
  }

  checkTalkRed(): void {
    this.Sprite_red.active = hasNewTab(tableGameId());
  }

  /** At a hand's start and at its end. */
  showExtras(isOver: boolean): void {
    this.talkBtn.active = TableData.getTalkBtnFlag();
    if (isOver) this.scheduleOnce(() => this.showBtnQieCard(), CUT_AFTER);
    else this.showBtnQieCard();
    this.showBtnPropDouble(isOver);
  }

  onSortHandCards(): void {
    playEffect(SoundConfig.sortCard);
    tell('dealCardLayer', 'changeSortHandCards');
  }

  onLiPaiCB(): void {
    playEffect(SoundConfig.liCard);
    tell('dealCardLayer', 'reqLiPai');
  }

  onHuiFuCB(): void {
    playEffect(SoundConfig.sortCard);
    tell('dealCardLayer', 'reqHuiFu');
  }

  onQieCardBtnCB(): void {
    playEffect(SoundConfig.click);
    gameController.sendMixCards();
  }

  onBtnPropDouble(): void {
    onDoubleCardTapped();
  }

  onBtnTalkLayer(): void {
    playEffect(SoundConfig.click);
    toggleLayer('talkLayer');
    gameAnalyticsController.sendTalkEvent();
    gameAnalyticsController.trackClick('talk');
  }

  private showBtnPropDouble(isWanted: boolean): void {
    this.btnPropDouble.show(isWanted && allowsDoubleCard());
  }

  private showBtnQieCard(): void {
    const isFree = TableData.getFreeMixCardCount() > 0;
    this.qieCardBtn.active = TableData.getQiePaiBtnFlag() && TableData.getCanMix() !== 0 && !isBoxMode();
    this.qieCardTipSpr.active = isFree;
    this.qieCardCostNode.active = !isFree;
    this.qieCardCost.text = String(TableData.getMixFee());
  }
}
