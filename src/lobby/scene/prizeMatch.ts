/*
 * Decides when to show a tip about the grand prize match. An invitation comes from the server's
 * answer on connecting or from a push of the IM service, and both end in the same check for one a
 * day. A report on the player's rank can bring a tip about a lost place or a lower award. Tips
 * appear only in the hall scene.
 */
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { formatDateString } from '#framework/format/dateTexts';
import { pfbm } from '#framework/ui/pfbm';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { UserData } from '#session/userData';
import { GameIDList } from '../data/gameIDList';
import { HallData } from '../data/hallData';
import { daJiangSaiController, daJiangSaiServerController } from '../later';
import type { LobbyView } from './lobbyView';

const HOUR = 3600;
const RANK_TIP = 'ZW_BIGMATCH_TIPS';

interface MatchReport {
  state: number;
  rank: number;
  /** 0 for a player who had none. */
  oldrank: number;
}

/** Shows the player when the grand prize match of the day begins, and when he loses ground in it. */
export function listenToPrizeMatch(lobby: LobbyView): void {
  daJiangSaiServerController.onHandleMsgNew(
    (event, answer) => {
      if (event === 'reportMatchInfo' && answer) onReportMatchInfo(answer);
      if (event !== 'respConnectMatch' || answer.flag !== 0 || !lobby.checkIsInLobby()) return;
      lobby.emit('hallLeftPanel', 'onShowDaJiangSai', true);
      const { begin, end } = answer.data ?? {};
      const now = Math.ceil(Date.now() / 1000);
      // The last hour is left out: with begin 1000 and end 10000, the seconds 1001 to 6399 invite.
      // Without a begin or an end nothing is shown.
      if (begin && now > begin && now < end - HOUR) onBigMatchIMMessage();
    },
    null,
    lobby.className,
  );
}

/** Invites the player once a day. An invitation that he couldn't see doesn't count. */
export function onBigMatchIMMessage(): void {
  // Without any sign-up data the comparison is with undefined and gives false, so the player
  // counts as not signed up.
  const hasSignedUp = HallData.getDaJiangSaiSignUpInfo()?.register > 0;
  if (hasSignedUp || HallData.getDaJiangSaiStartTimeIsCur()) return;
  if (getSceneName() !== SceneName.hall || !HallData.getHasLoaclGame(GameIDList.VQSK)) return;
  // The day is marked only after every check has passed, just before the tip.
  HallData.setDaJiangSaiStartTime();
  showTip('<color=#ab5025>今日大奖赛已开启，快来报名赢取千万大奖</color>');
}

function onReportMatchInfo({ oldrank, rank, state }: MatchReport): void {
  // Written as a negation so that a missing old rank is turned away along with 0.
  if (getSceneName() !== SceneName.hall || state !== 0 || !(oldrank > 0)) return;
  // Rank 0 stands for a place outside the first hundred. This tip has no daily limit, unlike the
  // one below.
  if (rank === 0) {
    showTip(
      '<color=#ab5025>您的排名已降至</color><color=#ff0000>100名外，</color><color=#ab5025>再次报名获取排名奖励</color>',
    );
    return;
  }
  const today = formatDateString();
  const { numid } = UserData;
  // Asked before the day is noted, so a drop that costs no award leaves the day's one tip unspent.
  if (!daJiangSaiController.isDownRankAward(rank, oldrank)) return;
  if (readLocalDataByNumid(numid, RANK_TIP) === today) return;
  // The date is kept under the player's number, so another account on the same device still gets
  // its own tip.
  saveLocalDataByNumid(numid, RANK_TIP, today);
  showTip(
    '<color=#ab5025>您的奖励因</color><color=#ff0000>排名降低而降档</color><color=#ab5025>，是否再次\n报名比赛获取更高排名？</color>',
  );
}

function showTip(text: string): void {
  pfbm.async().ui('topMatchTips').show().playAnimation().callFun('showMsg', text).autoTop();
}
