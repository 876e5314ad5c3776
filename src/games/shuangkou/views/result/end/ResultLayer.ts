import { Component, component, fields, Label, Node, Skeleton, stopTweens, tween } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell, ui } from '../../../model/bus';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';
import { OWN_SEAT, PARTNER_SEAT, SEATS } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { isBoxReplay, replayedScore } from '../../seats/head/coins';
import { isCutShort } from '../endKinds';
import { endLabel } from './endLabel';
import { VERDICT_SECONDS } from './puppets';

const WON = {
  sound: SoundConfig.win,
  animation: 'shengli',
  ink: { color: ['#FFFBE0', '#FFB72E'], outline: '#7A1520' },
};
const LOST = {
  sound: SoundConfig.lose,
  animation: 'shibai',
  ink: { color: ['#FFFFFF', '#AFC6E6'], outline: '#1D2F56' },
};

const scoreAt = (seat: number): number =>
  isBoxReplay() ? replayedScore(seat) : (TableData.winLostResult.iScore[TableData.localToSeatEx(seat)] ?? 0);

/** The side of who was out first. A hand that was cut short may have nobody, and is won by whom it pays. */
const hasWon = (): boolean =>
  isCutShort(TableData.winLostResult.sEndType)
    ? scoreAt(OWN_SEAT) > 0
    : [OWN_SEAT, PARTNER_SEAT].some(seat => TableData.getSeatOrder(seat) === 0);

/** The end of a private or replayed hand: won or lost, and then the scores at the seats. */
@activeUIEmit
@component('ResultLayer_42038')
export class ResultLayer extends fields(Component, {
  verdict: Skeleton,
  fanTypeNode: Label,
  scoreNode: Node,
}) {
  override hears() {
    return { showDefualtEnd: (): void => this.showDefaultEnd() };
  }

  private showDefaultEnd(): void {
    const result = TableData.winLostResult;
    const { sound, animation, ink } = hasWon() ? WON : LOST;
    this.scoreNode.active = false;
    playEffect(sound);
    this.verdict.setAnimation(0, animation);
    this.verdict.setCompleteListener(() => this.showScores());
    Object.assign(this.fanTypeNode, ink, { text: endLabel(result) });
    this.stampLabel();
    ui.async().ui('cardPile').callFun('onReset');
  }

  private stampLabel(): void {
    const label = Object.assign(this.fanTypeNode.node, { scale: 2.2, opacity: 0 });
    stopTweens(label);
    tween(label)
      .delay(0.16)
      .to(0.24, { scale: 1, opacity: 255 }, 'quadIn')
      .delay(VERDICT_SECONDS - 0.6)
      .to(0.2, { opacity: 0 })
      .start();
  }

  private showScores(): void {
    this.scoreNode.active = true;
    tell('buttonLayer', 'showContinueBtn', true);
    for (const seat of SEATS) tell('playerScorePanel', 'showScore', seat, scoreAt(seat));
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    resultLayer_42038: ResultLayer;
  }
}
