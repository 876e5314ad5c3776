import { Component, component, fields, Skeleton } from '#engine';
import { hideLayer } from '#games/common/model/layers';
import { Timers } from '#games/common/model/Timers';
import { tell } from '../../model/bus';
import { isSeat, perSeat } from '../../model/config/seats';
import { type GLProtocol2 as GL, HU_ET, KICK_REASON } from '../../model/messages/GLProtocol2';
import { openTotals } from '../../model/presenter/totals';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_SDMFTID } from '../../model/tiles/fanIds';
import { scoreKindArt } from '../seats/scoreKind';
import { seatOfView, viewOfSeat } from '../tiles/seatViews';
import { lightningPuppet, scoresPuppet, winPuppet } from './puppets';
import { Underway } from './Underway';
import { decidingFan, winTitleOf } from './winTitle';

// Seconds after the result has opened.
const GOLD_CHECK_AFTER = 1.5;
const TOTALS_AFTER = 2;
/** The direction of the room that a ruined player would need. */
const DOWNWARDS = -1;

function rescueIfRuined(): void {
  if (TableData2.getKickReason() === KICK_REASON.KICK_REASON_RS_LOW_LIMIT)
    tell('downUpLayer', 'checkEndGame', DOWNWARDS);
}

function showTotals(): void {
  openTotals();
  tell('btnLayer', 'showFlow', false);
  hideLayer('resultLayer');
}

/** From the win to the result screen: the title, the hands laid down, the scores. */
@component('HandEnd_42092')
export class HandEnd extends fields(Component, { title: Skeleton, lightning: Skeleton, scores: Skeleton }) {
  private underway!: Underway;
  private timers!: Timers;

  override onLoad(): void {
    this.underway = new Underway();
    this.timers = new Timers();
  }

  override onDisable(): void {
    this.timers.cancel();
  }

  showWinAni(result: GL.msgResult): void {
    this.drop();
    const { fans } = TableData2.getFanCntData();
    const winner = TableData2.getHuSeat();
    if (result.nEscapeSeat > -1 || !fans.length || !isSeat(winner)) return this.showEndGame(result);
    const view = viewOfSeat(winner);
    const isPlainDraw = result.nEndType === HU_ET.SELF && decidingFan(fans) === ENUM_SDMFTID.MFTID_PING_HU_2;
    this.title.puppet = winPuppet(winTitleOf(fans), view, isPlainDraw);
    this.strike(view);
    this.underway.play(this.title, () => this.showEndGame(result));
  }

  /** Lightning over a seat. */
  strike(view: number): void {
    this.lightning.puppet = lightningPuppet(view);
    this.underway.play(this.lightning);
  }

  skip(): void {
    this.underway.finish();
  }

  drop(): void {
    this.underway.drop();
    this.cancelTimers();
  }

  cancelTimers(): void {
    this.timers.cancel();
  }

  private showEndGame({ nWinLost }: GL.msgResult): void {
    tell('dealCard', 'endGame');
    const amounts = perSeat(view => Number(nWinLost[seatOfView(view)] ?? 0));
    this.scores.puppet = scoresPuppet(amounts, scoreKindArt());
    this.underway.play(this.scores, () => this.showResult());
  }

  private showResult(): void {
    const canStart = TableData2.getShowBtn();
    tell('resultLayer', 'setActive', true);
    tell('resultLayer', 'showBtn', canStart);
    if (!TableData2.getIsBoxMode()) {
      tell('btnLayer', 'showBtn', canStart);
      this.timers.after(GOLD_CHECK_AFTER, rescueIfRuined);
    } else if (TableData2.isBoxLastRound()) this.timers.after(TOTALS_AFTER, showTotals);
  }
}
