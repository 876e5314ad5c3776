import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { formatDateString } from '#framework/format/dateTexts';
import { pfbm } from '#framework/ui/pfbm';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import type { LobbyView } from '#lobby/base/visit/lobbyView';
import {
  daJiangSaiController,
  daJiangSaiServerController,
  type MatchReport,
} from '#lobby/features/contests/index';
import { UserData } from '#session/userData';

const HOUR = 3600;
const RANK_TIP = 'ZW_BIGMATCH_TIPS';

/** Shows the player when the grand prize match of the day begins, and when he loses ground in it. */
export function listenToPrizeMatch(lobby: LobbyView): void {
  daJiangSaiServerController.follow(lobby, {
    reportMatchInfo: onReportMatchInfo,
    respConnectMatch({ flag, data }) {
      if (flag !== 0) return;
      lobby.emit('hallLeftPanel', 'onShowDaJiangSai');
      const now = Math.ceil(Date.now() / 1000);
      if (data?.begin && now > data.begin && now < data.end - HOUR) onBigMatchIMMessage();
    },
  });
}

/** Invites the player once a day. An invitation that he couldn't see doesn't count. */
export function onBigMatchIMMessage(): void {
  const hasSignedUp = !!HallData.getDaJiangSaiSignUpInfo()?.register;
  if (hasSignedUp || HallData.getDaJiangSaiStartTimeIsCur()) return;
  if (getSceneName() !== SceneName.hall || !HallData.getHasLoaclGame(GameIDList.VQSK)) return;
  HallData.setDaJiangSaiStartTime();
  showTip('<color=#ab5025>今日大奖赛已开启，快来报名赢取千万大奖</color>');
}

function onReportMatchInfo({ oldrank, rank, state }: MatchReport): void {
  if (getSceneName() !== SceneName.hall || state !== 0 || !(oldrank > 0)) return;
  if (rank === 0) {
    showTip(
      '<color=#ab5025>您的排名已降至</color><color=#ff0000>100名外，</color><color=#ab5025>再次报名获取排名奖励</color>',
    );
    return;
  }
  const today = formatDateString();
  const { numid } = UserData;
  if (!daJiangSaiController.isDownRankAward(rank, oldrank)) return;
  if (readLocalDataByNumid(numid, RANK_TIP) === today) return;
  saveLocalDataByNumid(numid, RANK_TIP, today);
  showTip(
    '<color=#ab5025>您的奖励因</color><color=#ff0000>排名降低而降档</color><color=#ab5025>，是否再次\n报名比赛获取更高排名？</color>',
  );
}

function showTip(text: string): void {
  pfbm.async().ui('topMatchTips').show().playAnimation().callFun('showMsg', text).autoTop();
}
