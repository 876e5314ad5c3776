import { component, fields, Label, Node, type Toggle } from '#engine';
import { adpaterWechatNodeScale } from '#framework/util/menuButton';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { RankBoardView } from '#lobby/base/ranks/index';
import { keepAsking } from '#session/links/keepAsking';
import { NO_SCORE } from '../../common/places';
import { auditionRankController } from '../auditionRankController';
import { auditionRankData } from '../auditionRankData';
import { AuditionRankConfig, PERIODS, type Period, RANK_TYPE, SELECT_TYPE } from '../config';
import { periodOf } from '../parts/BoardTabs';
import { ownRankText, periodWord, rowsOf } from '../parts/boards';
import { EMPTY_BOARD } from '../records';

/** Last year's and last month's board. */
@component('HistoryRankLayer')
export class HistoryRankLayer extends fields(Closable, {
  rankNode: Node,
  board: RankBoardView,
  txtRank: Label,
  txtTitle: Label,
  txtOwnScore: Label,
  txtLastTitle: Label,
  txtLeftDay: Label,
}) {
  /** It remembers its tab, and when it has asked. */
  override isKept = true;
  private curType: Period = SELECT_TYPE.TYPE_YEAR;
  private lastTime = Number.NEGATIVE_INFINITY;
  /** The boards whose request has ended, well or not. */
  private answered: Period[] = [];

  override start(): void {
    adpaterWechatNodeScale(this.rankNode);
  }

  onRestData(): void {
    if (Date.now() - this.lastTime > AuditionRankConfig.RANK_INTERVAL)
      keepAsking(this, () => this.fetchBoards());
    this.showBoard();
  }

  onBoardTab(tab: Toggle): void {
    playClick();
    this.curType = periodOf(tab);
    this.showBoard();
  }

  private fetchBoards(): void {
    this.lastTime = Date.now();
    this.answered = [];
    for (const period of PERIODS) {
      auditionRankController.getRank(period, RANK_TYPE.HIS_TYPE, () => {
        this.answered.push(period);
        if (this.isValid && period === this.curType) this.showBoard();
      });
    }
  }

  private showBoard(): void {
    const { board, curType } = this;
    const known = auditionRankData.getBoard(curType, RANK_TYPE.HIS_TYPE);
    const { rank, count } = (known ?? EMPTY_BOARD).person;
    board.show(rowsOf(known ?? EMPTY_BOARD), (row, { rank, texts, realvalue }) =>
      row.show(rank, { ...texts, txtAward: `价值${realvalue}元礼包` }),
    );
    if (!known && !this.answered.includes(curType)) board.clear();
    board.scrollToTop();
    this.txtTitle.text = `${periodWord(curType)}榜积分`;
    this.txtLastTitle.text = `上${periodWord(curType)}榜单`;
    this.txtLeftDay.text = curType === SELECT_TYPE.TYPE_YEAR ? '90天后过期' : '30天后过期';
    this.txtRank.text = ownRankText(rank, curType, auditionRankData.isSignedUp);
    this.txtOwnScore.text = count || NO_SCORE;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    historyRankLayer: HistoryRankLayer;
  }
}
