import { pfbm } from '#framework/ui/pfbm';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { UserData } from '#session/userData';
import type { PersonalInfo } from '../../common/records';
import { auditionRankController } from '../auditionRankController';
import { announceStanding, refreshBoards } from '../scoreReset';

/** Signs the player up, or changes his details if he has signed up before. */
export function signUp(details: PersonalInfo): void {
  auditionRankController.postApplyInfo(details, ({ code, data, message }) => {
    if (code !== 0) return showToast(message || '报名失败！', 1);
    auditionRankController.getApplyInfo(announceStanding);
    if (data) welcome(data.score);
    else showMessage('修改信息成功！');
  });
}

function welcome(score: number): void {
  UserData.auditionMatchScore = score;
  showMessage(`恭喜您报名成功！初始积分${score}分，月榜需对局一次后开始计算排名`);
  auditionRankController.getAwardRed();
  refreshBoards();
  auditionRankController.getResetScoreInfo(() => {
    announceStanding();
    if (pfbm.isShow('auditionHelpLayer')) pfbm.async().ui('auditionHelpLayer').close();
  });
}
