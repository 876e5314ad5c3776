import type { Component } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { GREEN, showSpecialBox, YELLOW } from '#lobby/base/boxes/showSpecialBox';
import { openFeature } from '#lobby/base/screens/openFeature';
import { auditionRankController } from './auditionRankController';
import { auditionRankData } from './auditionRankData';
import { AuditionRankConfig, type HelpPage, ITEM_TYPE, PERIODS, RANK_TYPE } from './config';

export const openAuditionHelp = (page: HelpPage = ITEM_TYPE.TYPE_APPLY): void =>
  void openFeature('auditionHelpLayer').callFun('onCheckPanel', page);

/** Tells the screens that show the player's score or standing that these have changed. */
export const announceStanding = (): void => UIEmit.emit(['auditionRankLayer', 'roomList'], 'updateApply');

/** After a sign-up or a reset, which move the player on the boards. */
export function refreshBoards(): void {
  for (const period of PERIODS) auditionRankController.getRank(period, RANK_TYPE.CUR_TYPE, announceStanding);
}

const offer = (text: string, rightTxt: string, rightCall: () => void): void =>
  showSpecialBox(text, { leftType: GREEN, leftTxt: '取消', rightType: YELLOW, rightTxt, rightCall });

/** What follows a tap on a reset button of this view. */
export function onResetScore(view: Component): void {
  const { lefttimes, score } = auditionRankData.scoreInfo;
  if (!auditionRankData.isSignedUp) {
    offer('您还未报名参与海选赛，还不需要重置比赛积分。', '我要报名', () => openAuditionHelp());
  } else if (score >= AuditionRankConfig.DEFAULT_RANK_SCORE) {
    showMessage('您积分不需要重置，您可以继续参加比赛');
  } else if (lefttimes <= 0) {
    showMessage('您今年的赛季重置积分次数已使用完，下个赛季将自动回复重置次数。');
  } else {
    const text = `您当前的比赛积分：${score}\n剩余可重置次数：${lefttimes}次\n确认重置您当前的比赛积分？`;
    offer(text, '确认重置', () => resetScore(view, announceStanding));
  }
}

/** Puts the score back. `done` comes when the new one is known, if the view is still there. */
export function resetScore(view: Component, done: () => void): void {
  auditionRankController.postResetScore(({ code, message }) => {
    if (code !== 0) return void (view.isValid && showToast(message || '重置积分失败！', 1));
    if (view.isValid) showMessage(message || '重置积分成功！');
    refreshBoards();
    auditionRankController.getResetScoreInfo(() => view.isValid && done());
  });
}
