import { Component, component, fields, Node } from '#engine';
import { Hall } from '#framework/hall';
import { openBox } from '#framework/ui/boxes';
import { hideWaiting, showWaiting } from '#framework/ui/waiting';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import type { DaJiangSaiSignUp, MatchReport } from '#lobby/base/data/daJiangSai';
import { imChannel } from '#session/im/imChannel';
import { ReportState } from '#session/matchReports';
import { tell } from '../../model/bus';
import { roomLevel } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { TableData } from '../../model/table/TableData';
import { setAutoStart } from '../between/countdown';
import { FinishedPanelView } from './FinishedPanel';
import { PlateView } from './Plate';
import { SlideTipView } from './SlideTip';
import { dropText, INVITATION } from './texts';

/** Seconds in which a finger still means the cards that the finished panel has covered, and not its price. */
const UNSEEN = 0.5;
/** Seconds until a price that didn't come is asked for again: nobody enters without it. */
const ASK_AGAIN = 5;

const matchRecord = (): DaJiangSaiSignUp | null => Hall.HallData.getDaJiangSaiSignUpInfo();

const countsHere = ({ base }: DaJiangSaiSignUp): boolean => !!base?.[roomLevel()];

/** The player's record, while the match is on for this table. */
function runningMatch(): DaJiangSaiSignUp | undefined {
  const record = matchRecord();
  const now = Date.now() / 1000;
  if (!record || TableData.isFupanMode()) return undefined;
  return countsHere(record) && record.begin <= now && now <= record.end ? record : undefined;
}

/** The grand prize match at the table. */
@activeUIEmit
@component('bigMatchLayer_42038')
export class BigMatchLayer extends fields(Component, {
  miniTips: PlateView,
  signUpTips: SlideTipView,
  finishedPanel: FinishedPanelView,
  recordPanel: Node,
}) {
  override start(): void {
    Hall.daJiangSaiServerController.follow(this, {
      respConnectMatch: () => this.showRecord(),
      reportMatchInfo: report => this.onReport(report),
    });
    imChannel.follow(this, { skdajiangsai: () => this.invite() });
    this.showRecord();
  }

  override hears() {
    return {
      gameStart: (): void => {
        this.signUpTips.handBegins();
        if (runningMatch()) Hall.daJiangSaiServerController.reqDaJiangSai();
      },
      txtBombNonusShow: (isShown: boolean): void => {
        this.miniTips.node.opacity = isShown ? 0 : 255;
      },
    };
  }

  onBtnSignUp(): void {
    playEffect(SoundConfig.click);
    gameAnalyticsController.sendMatchSignUpEvent();
    // Else the next hand would begin behind the dialog.
    setAutoStart(false);
    Hall.openFeature('daJiangSai');
    this.finishedPanel.node.active = false;
    this.signUpTips.slideOut();
  }

  onBtnReSignUp(): void {
    playEffect(SoundConfig.click);
    gameAnalyticsController.sendMatchReSignUpEvent();
    showWaiting('正在报名中~', 5);
    Hall.daJiangSaiController.signUp(({ code, message }) => {
      hideWaiting();
      Hall.lobbyPropController.reqNewProp();
      openBox('messageBox1', { text: code === 0 ? '报名成功！' : message || '报名失败！' });
      if (code !== 0) return;
      if (this.isValid) this.finishedPanel.node.active = false;
      Hall.daJiangSaiServerController.reqDaJiangSai();
    });
  }

  onBtnCloseFinishedPanel(): void {
    this.turn(this.finishedPanel.node, false);
  }

  onBtnShowRecord(): void {
    this.turn(this.recordPanel, true);
  }

  onBtnCloseRecord(): void {
    this.turn(this.recordPanel, false);
  }

  private turn(panel: Node, isOn: boolean): void {
    playEffect(SoundConfig.click);
    panel.active = isOn;
  }

  private showRecord(): void {
    const record = runningMatch();
    this.miniTips.hide();
    if (!record?.register) return;
    if (record.index < record.total) this.miniTips.showEntry(record);
    else this.miniTips.showRank(record);
  }

  private onReport(report: MatchReport): void {
    const record = runningMatch();
    if (!record) return;
    const { state, data, ...standing } = report;
    if (state === ReportState.standing) this.showStanding(report, (data ?? record).register > 0);
    else if (state === ReportState.finished) this.finish(report);
    else if (data) this.miniTips.showEntry(data);
    else this.miniTips.hide();
    Object.assign(record, standing);
  }

  private showStanding(report: MatchReport, hasSignedUp: boolean): void {
    const { rank, oldrank, data } = report;
    if (data?.register === 0) this.invite();
    else if (
      Hall.daJiangSaiController.isDownRankAward(rank, oldrank) &&
      Hall.HallData.takeDaJiangSaiRankTip()
    )
      this.signUpTips.slideIn(dropText(rank), false);
    if (hasSignedUp) this.miniTips.showRank(report);
  }

  private finish(report: MatchReport): void {
    this.miniTips.hide();
    this.miniTips.showRank(report);
    this.finishedPanel.show(report);
    tell('resultLayerNew', 'finishMatch');
    this.scheduleOnce(() => this.fetchFee(), UNSEEN);
  }

  private fetchFee(): void {
    Hall.daJiangSaiController.getInfo(({ code, data }) => {
      if (!this.isValid || !this.finishedPanel.node.active) return;
      if (code === 0 && data?.person) this.finishedPanel.showFee(data.person);
      else this.scheduleOnce(() => this.fetchFee(), ASK_AGAIN);
    });
  }

  private invite(): void {
    const record = matchRecord();
    if (TableData.isFupanMode()) return;
    if (!record || record.register > 0) return this.showRecord();
    const isHere = countsHere(record);
    this.signUpTips.slideIn(isHere ? INVITATION.here : INVITATION.elsewhere, isHere);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    bigMatchLayer_42038: BigMatchLayer;
  }
}
