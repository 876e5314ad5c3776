import { fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { auditionRankController, auditionRankData, onResetScore } from '#lobby/features/contests/index';
import { UserData } from '#session/userData';
import { isAuditionRankRoom, isXianShangSaiRoom } from './contestRooms';
import { LandlordOffers } from './landlordOffers';
import { hasOnlineMatch } from './matchOffers';

/** What the rooms show of the contests: the audition with the player's score, the grand prize and the online match. */
export abstract class ContestEntries extends fields(LandlordOffers, {
  auditionBtn: Node,
  auditionBtnRed: Node,
  auditionInfo: Node,
  auditionScore: Label,
  daJiangSai: Node,
  xianShangSai: Node,
}) {
  updateAudition(gameId: number): void {
    const isHeld = isAuditionRankRoom(gameId);
    this.auditionBtn.active = isHeld && gameId !== GameIDList.DVDDZ;
    this.auditionInfo.active = isHeld && !hasOnlineMatch();
    this.auditionBtnRed.active = false;
    if (!isHeld) return;
    this.updateApplyInfo();
    auditionRankController.getAwardRed(() => this.isValid && this.updateAuditionBtnRed());
    lobbyAwardController.onReqAuditionMatch(gameId, () => this.isValid && this.updateApplyInfo());
  }

  updateApply(): void {
    this.updateAuditionBtnRed();
    this.updateApplyInfo();
  }

  updateAuditionBtnRed(): void {
    this.auditionBtnRed.active = auditionRankData.red > 0;
  }

  updateApplyInfo(): void {
    this.auditionScore.text = String(UserData.auditionMatchScore || 0);
  }

  onShowDaJiangSai(): void {
    this.daJiangSai.active = HallData.getDaJiangSaiInfo()?.flag === 0 && this.curRoomId !== GameIDList.DVDDZ;
  }

  onShowXianShangSai(gameId: number): void {
    this.xianShangSai.active = isXianShangSaiRoom(gameId);
  }

  onBtnAudition(): void {
    playClick();
    openFeature('auditionRankLayer').callFun('onRestData');
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_ICON, '点击海选赛ICON');
  }

  onBtnDaJiangSai(): void {
    playClick();
    openFeature('daJiangSai');
  }

  onBtnShuangKouSai(): void {
    playClick();
    openFeature('shuangKouRankLayer');
  }

  onBtnResetScoreCB(): void {
    playClick();
    onResetScore(this);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_RULE_RESET, '房间界面/重置按钮点击');
  }
}
