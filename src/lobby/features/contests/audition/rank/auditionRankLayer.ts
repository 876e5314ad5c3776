import { Button, component, fields, Label, Node, RichText, type Toggle } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { adpaterWechatNodePos } from '#framework/util/menuButton';
import { Closable } from '#framework/views/closable';
import { art } from '#kit';
import { playClick } from '#lobby/base/data/soundConfig';
import { RankBoardView, type RankRowView } from '#lobby/base/ranks/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { UserData } from '#session/userData';
import { NO_SCORE } from '../../common/places';
import { auditionRankController } from '../auditionRankController';
import { auditionRankData } from '../auditionRankData';
import { ITEM_TYPE, PERIODS, type Period, RANK_TYPE, SELECT_TYPE } from '../config';
import { periodOf } from '../parts/BoardTabs';
import { type BoardRow, daysLeftText, ownRankText, periodWord, rowsOf } from '../parts/boards';
import { PrizeTipView } from '../parts/PrizeTip';
import { EMPTY_BOARD } from '../records';
import { onResetScore, openAuditionHelp } from '../scoreReset';
import { claimPrizes, goAuditionMatchRoom } from './actions';
import { playEntrance } from './entrance';
import { PrizeStageView } from './PrizeStage';
import { packContent, packTitle } from './prizeTexts';

const NOT_JSON = 1001;

/** The audition's stage: the running boards, the player's own standing, and the one thing that he can do next. */
@activeUIEmit
@component('AuditionRankLayer')
export class AuditionRankLayer extends fields(Closable, {
  infoNode: Node,
  txtSelfScore: Label,
  sprRedYear: Node,
  sprRedMonth: Node,
  stage: PrizeStageView,
  board: RankBoardView,
  txtRank: Label,
  txtTitle: Label,
  txtOwnScore: Label,
  txtLeftDay: Label,
  btnGetAward: Node,
  btnApply: Node,
  btnGoMatch: Node,
  nodeTips: PrizeTipView,
  nodeTipsTitle: RichText,
}) {
  private curType: Period = SELECT_TYPE.TYPE_YEAR;
  /** The entrance has come to the action button. */
  private bInitAct = false;
  /** The boards whose request has ended, well or not. */
  private answered: Period[] = [];

  override hears() {
    return { updateApply: (): void => this.updateApply() };
  }

  override start(): void {
    adpaterWechatNodePos(this.infoNode);
  }

  onRestData(): void {
    const redraw = () => this.isValid && this.updateBtnAward(true);
    this.showBoard();
    this.updateScore();
    // The boards wait, so that they don't hold up the entrance.
    for (const period of PERIODS)
      this.scheduleOnce(() => this.fetchBoard(period), period === this.curType ? 1 : 3);
    if (!auditionRankData.isSignedUp) auditionRankController.getApplyInfo(redraw);
    auditionRankController.getAwardRed(redraw);
    auditionRankController.getResetScoreInfo(() => {
      if (!this.isValid) return;
      this.emit('roomList', 'updateApply');
      this.updateScore();
    });
    playEntrance(this.node, () => {
      this.bInitAct = true;
      redraw();
    });
  }

  onBoardTab(tab: Toggle): void {
    playClick();
    this.curType = periodOf(tab);
    this.redDotOf(this.curType).active = false;
    this.showBoard();
    this.board.scrollToTop();
    this.updateBtnAward();
  }

  onBtnRuleCB(): void {
    playClick();
    openAuditionHelp(ITEM_TYPE.TYPE_RULE);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_RULE, '主界面／规则ICON点击');
  }

  onBtnRankHistoryCB(): void {
    playClick();
    openFeature('historyRankLayer').callFun('onRestData');
  }

  onBtnResetScoreCB(): void {
    playClick();
    onResetScore(this);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_ROOM_RESET, '主界面/重置按钮点击');
  }

  onBtnGetAwardCB(): void {
    playClick();
    claimPrizes(this, this.curType, () => this.updateBtnAward(true));
  }

  onBtnApplyCB(): void {
    playClick();
    openAuditionHelp(ITEM_TYPE.TYPE_APPLY);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_APPLY, '主界面／我要报名按钮点击');
  }

  onBtnGoMatchCB(): void {
    playClick();
    goAuditionMatchRoom();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_MATCH, '主界面／去比赛按钮点击');
  }

  private fetchBoard(period: Period, mayRetry = true): void {
    auditionRankController.getRank(period, RANK_TYPE.CUR_TYPE, code => {
      if (!this.isValid) return;
      if (code === NOT_JSON && mayRetry)
        return void this.scheduleOnce(() => this.fetchBoard(period, false), 0.1);
      this.answered.push(period);
      if (period === this.curType) this.showStandings();
    });
  }

  /** The boards that a sign-up or a reset has asked for have a second to come. */
  private updateApply(): void {
    this.scheduleOnce(this.showOwnChanges, 1);
  }

  private showOwnChanges(): void {
    this.updateScore();
    this.updateBtnAward();
    this.showStandings();
  }

  private updateScore(): void {
    this.txtSelfScore.text = UserData.auditionMatchScore;
  }

  private showBoard(): void {
    this.stage.show(this.curType);
    this.showStandings();
  }

  private showStandings(): void {
    const { curType } = this;
    const known = auditionRankData.getBoard(curType);
    const isAwaited = !known && !this.answered.includes(curType);
    const board = known ?? EMPTY_BOARD;
    const { rank, count } = board.person;
    if (isAwaited) this.board.clear();
    else this.board.show(rowsOf(board), (row, standing) => this.fillRow(row, standing));
    this.txtTitle.text = `${periodWord(curType)}榜积分`;
    this.txtRank.text = isAwaited ? '…' : ownRankText(rank, curType, auditionRankData.isSignedUp);
    this.txtOwnScore.text = isAwaited ? '…' : rank ? count : NO_SCORE;
    this.txtLeftDay.text = isAwaited ? '…' : daysLeftText(board);
  }

  private fillRow(row: RankRowView, { rank, texts, awards, realvalue }: BoardRow): void {
    const button = row.node.find('btnAward')!;
    row.show(rank, texts);
    button.find('richTxtAward')!.getComponent(RichText)!.text = packTitle(realvalue);
    button.getComponent(Button)!.on = () => {
      playClick();
      this.nodeTipsTitle.text = packTitle(realvalue);
      this.nodeTips.show(button, art('icon-gift'), packContent(awards));
    };
  }

  /** With `marksOther` the other board's tab gets a dot if prizes wait there. */
  private updateBtnAward(marksOther = false): void {
    if (!this.bInitAct) return;
    const canClaim = auditionRankData.hasPrizes(this.curType);
    this.btnGetAward.active = canClaim;
    this.btnGoMatch.active = !canClaim && auditionRankData.isSignedUp;
    this.btnApply.active = !canClaim && !auditionRankData.isSignedUp;
    const other = PERIODS.find(period => period !== this.curType)!;
    if (marksOther && auditionRankData.hasPrizes(other)) this.redDotOf(other).active = true;
  }

  private redDotOf(period: Period): Node {
    return period === SELECT_TYPE.TYPE_YEAR ? this.sprRedYear : this.sprRedMonth;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    auditionRankLayer: AuditionRankLayer;
  }
}
