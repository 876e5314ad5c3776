import { fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { GREEN, showSpecialBox, YELLOW } from '#lobby/base/boxes/showSpecialBox';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { AuditionRankConfig, auditionRankController, auditionRankData } from '#lobby/features/contests/index';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { auditionScore, isSignedUp, openSignUp, resetScore } from './auditionOffers';
import { LandlordOffers } from './landlordOffers';
import { hasOnlineMatch } from './matchOffers';
import { RoomFlag } from './rooms';

const { DEFAULT_RANK_SCORE, getOsType } = AuditionRankConfig;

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
    const isHeld = RoomData.getGameRoomFlag(gameId) === RoomFlag.audition;
    this.auditionBtn.active = isHeld && gameId !== GameIDList.DVDDZ;
    this.auditionInfo.active = isHeld && !hasOnlineMatch();
    this.auditionBtnRed.active = false;
    if (!isHeld) return;
    this.updateApplyInfo();
    auditionRankController.getAwardRed(getOsType(), () => this.isValid && this.updateAuditionBtnRed());
    lobbyAwardController.onReqAuditionMatch(gameId, () => this.isValid && this.updateApplyInfo());
  }

  updateApply(): void {
    this.updateAuditionBtnRed();
    this.updateApplyInfo();
  }

  updateAuditionBtnRed(): void {
    this.auditionBtnRed.active = auditionRankData.getRankAwardRed() > 0;
  }

  updateApplyInfo(): void {
    this.auditionScore.text = String(UserData.auditionMatchScore || 0);
  }

  onShowDaJiangSai(): void {
    this.daJiangSai.active = HallData.getDaJiangSaiInfo()?.flag === 0 && this.curRoomId !== GameIDList.DVDDZ;
  }

  onShowXianShangSai(gameId: number): void {
    this.xianShangSai.active = hasOnlineMatch() && RoomData.getGameRoomXianShangSaiFlag(gameId) === 1;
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
    this.onResetScore();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_RADUTION_RULE_RESET, '房间界面/重置按钮点击');
  }

  onResetScore(): void {
    const { lefttimes, score } = auditionScore();
    if (!isSignedUp()) {
      showSpecialBox('您还未报名参与海选赛，还不需要重置比赛积分。', {
        leftType: GREEN,
        leftTxt: '取消',
        rightType: YELLOW,
        rightTxt: '我要报名',
        rightCall: openSignUp,
      });
    } else if (score >= DEFAULT_RANK_SCORE) {
      showMessage('您积分不需要重置，您可以继续参加比赛');
    } else if (lefttimes <= 0) {
      showMessage('您今年的赛季重置积分次数已使用完，下个赛季将自动回复重置次数。');
    } else {
      const text = `您当前的比赛积分：${score}\n剩余可重置次数：${lefttimes}次\n确认重置您当前的比赛积分？`;
      showSpecialBox(text, {
        leftType: GREEN,
        leftTxt: '取消',
        rightType: YELLOW,
        rightTxt: '确认重置',
        rightCall: () => this.resetScore(),
      });
    }
  }

  private resetScore(): void {
    resetScore(this, ({ score }) => {
      UserData.auditionMatchScore = score;
      this.emit(['auditionRankLayer', 'roomList'], 'updateApply');
    });
  }
}
