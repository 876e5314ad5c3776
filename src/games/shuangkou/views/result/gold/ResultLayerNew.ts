import { Component, component, fields, frameAt, Label, Node, type Prefab, Sprite, tween } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { SCENE_STATUS } from '#framework/analytics/marks';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hideLayer } from '#games/common/model/layers';
import { DoubleCard } from '#games/common/views/doubleCard/index';
import { Bubble, resultFigure } from '#games/common/views/result/index';
import { tell, ui } from '../../../model/bus';
import { gameAnalyticsController } from '../../../model/controllers/gameAnalyticsController';
import { EndType } from '../../../model/gameDefine';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';
import { OWN_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { AutoStart } from '../../between/AutoStart';
import { countdown, setAutoStart } from '../../between/countdown';
import { allowsDoubleCard, onDoubleCardTapped } from '../../between/doubleCard';
import { isCutShort } from '../endKinds';
import { arrangeColumns } from './columns';
import { auditionTitle, feeLine } from './explanations';
import { Intro } from './Intro';
import { ResultRow } from './ResultRow';
import { StartClock } from './StartClock';
import { standingsOf } from './standings';

const PROP_TIPS_AFTER = 1;

/** Somebody has run away, or the player himself seems to have. */
function endsAutoStart(): boolean {
  const { sEndType, bTrust } = TableData.winLostResult;
  return !!bTrust[TableData.getSelfSeat()] || sEndType === EndType.EndType_TaoPao;
}

/** The result of a hand for gold. It stays filled while it is hidden, and can be looked at again. */
@activeUIEmit
@component('ResultLayerNew_42038')
export class ResultLayerNew extends fields(Component, {
  intro: Intro,
  itemPlayers: [ResultRow],
  titleNode: Node,
  matchTitleNode: Label,
  girlNode: Sprite,
  payTxt: Label,
  sprAbnormal: Node,
  startClock: StartClock,
  autoStart: AutoStart,
  btnPropDouble: DoubleCard,
  tipsNode: Node,
  tipBubble: Bubble,
}) {
  override hears() {
    return {
      showResult: (): void => this.showResult(),
      gameStart: (): void => this.hide(),
      clock: (seat: number): void => this.startClock.onClock(seat),
      showResultSpr: (_seat: number, _shown: boolean): void => this.showLateNews(),
      gameMatchInfo: (_seat: number): void => this.showLateNews(),
      messageErr: (_text: string): void => this.stampAbnormal(),
      showBtnPropDouble: (shown: boolean): void => this.btnPropDouble.show(shown && allowsDoubleCard()),
      finishMatch: (): void => setAutoStart(false),
    };
  }

  override onLoad(): void {
    this.tipsNode.on('touch-end', this.clearTips, this);
  }

  override onEnable(): void {
    analyticsController.sceneStatus = SCENE_STATUS.SHOW_RESULT_UI;
    tell('marqueePlace', 'resultShown', true);
    this.startClock.onClock(OWN_SEAT);
    // The scene shows every layer for a moment when it loads it.
    if (TableData.getResultFilled()) this.showContinueBtn();
  }

  override onDisable(): void {
    analyticsController.sceneStatus = SCENE_STATUS.PLAY_GAME;
    tell('marqueePlace', 'resultShown', false);
    this.clearTips();
  }

  onReadyCB(): void {
    const click = countdown.isOn ? 'autoStart' : 'continue';
    tell('buttonLayer', 'onReadyCB');
    gameAnalyticsController.sendResultContinueEvent();
    gameAnalyticsController.trackClick(click);
  }

  onAutoReadyCB(): void {
    this.onReadyCB();
  }

  onAutoStartTicked(): void {
    gameAnalyticsController.sendResultAutoStartNextEvent();
  }

  onBackCB(): void {
    playEffect(SoundConfig.click);
    tell('buttonLayer', 'showContinueBtn', true);
    this.hide();
    gameAnalyticsController.sendResultBackEvent();
  }

  onBtnPropDouble(): void {
    onDoubleCardTapped();
  }

  /** One tip shows at a time, until the next touch. */
  openTip(target: Node, content: Prefab): void {
    this.clearTips();
    this.showTipsLayer();
    this.tipBubble.pointAt(target);
    this.tipBubble.show(content);
  }

  showTipsLayer(): void {
    this.tipsNode.active = true;
  }

  private clearTips(): void {
    this.tipsNode.active = this.tipBubble.node.active = false;
    for (const row of this.itemPlayers) row.propTip.showTips(false);
  }

  private showResult(): void {
    const own = TableData.getSelfSeat();
    if (TableData.getIsGameStart() || !TableData.getResultPlayer()[own]) return this.hide();
    const { sEndType, sWinOrder } = TableData.winLostResult;
    const standings = standingsOf(sWinOrder, own);
    ui.async().ui('cardPile').callFun('onReset');
    if (endsAutoStart()) setAutoStart(false);
    this.showContinueBtn();

    this.matchTitleNode.text = auditionTitle();
    arrangeColumns(this.titleNode, !!auditionTitle());
    for (const [i, seat] of standings.rows.entries()) this.itemPlayers[i].show(seat, standings);
    this.girlNode.frame = frameAt(resultFigure(standings.hasWon && !isCutShort(sEndType)));
    this.payTxt.text = feeLine(sEndType);
    this.stampAbnormal();

    this.intro.play(sEndType, standings.hasWon, () => tell('buttonLayer', 'showContinueBtn', true));
    this.scheduleOnce(this.showPropInfo, PROP_TIPS_AFTER);
  }

  private showContinueBtn(): void {
    if (this.autoStart.check()) this.btnPropDouble.show(allowsDoubleCard());
  }

  private showLateNews(): void {
    for (const row of this.itemPlayers) row.showLateNews();
  }

  private showPropInfo(): void {
    for (const row of this.itemPlayers) row.showPropInfo();
  }

  private stampAbnormal(): void {
    const stamp = Object.assign(this.sprAbnormal, {
      active: TableData.getAbnormalFlag(),
      scale: 2,
      opacity: 0,
    });
    if (stamp.active) tween(stamp).delay(0.6).to(0.16, { scale: 1, opacity: 230 }, 'quadIn').start();
  }

  private hide(): void {
    hideLayer('resultLayerNew');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    resultLayerNew_42038: ResultLayerNew;
  }
}
