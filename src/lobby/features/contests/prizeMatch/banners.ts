import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { HOUR } from '#framework/format/times';
import { pfbm } from '#framework/ui/pfbm';
import type { MatchReport } from '#lobby/base/data/daJiangSai';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import type { LobbyView } from '#lobby/base/visit/lobbyView';
import { ReportState } from '#session/matchReports';
import { daJiangSaiController } from './daJiangSaiController';
import { daJiangSaiServerController } from './daJiangSaiServerController';

const plain = (text: string): string => `<color=#ab5025>${text}</color>`;
const red = (text: string): string => `<color=#ff0000>${text}</color>`;

export const BANNERS = {
  begun: plain('今日大奖赛已开启，快来报名赢取千万大奖'),
  unranked: plain('您的排名已降至') + red('100名外，') + plain('再次报名获取排名奖励'),
  lowerTier: plain('您的奖励因') + red('排名降低而降档') + plain('，是否再次\n报名比赛获取更高排名？'),
};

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
  showBanner(BANNERS.begun);
}

function onReportMatchInfo({ oldrank, rank, state }: MatchReport): void {
  if (getSceneName() !== SceneName.hall || state !== ReportState.standing || oldrank <= 0) return;
  if (rank === 0) showBanner(BANNERS.unranked);
  else if (daJiangSaiController.isDownRankAward(rank, oldrank) && HallData.takeDaJiangSaiRankTip())
    showBanner(BANNERS.lowerTier);
}

function showBanner(text: string): void {
  pfbm.async().ui('topMatchTips').show().playAnimation().callFun('showMsg', text).autoTop();
}
