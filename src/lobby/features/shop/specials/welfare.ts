import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { reportEvent } from '#lobby/base/tools/reportEvent';

export const readWelfare = read.record({
  /** Claims left today, of so many. */
  awardCnt: read.number,
  totalCnt: read.number,
  /** What a claim has brought: gold, and a prop's id with its count. */
  award_dou: read.number,
  award_prop: read.list(read.number),
});
export type Welfare = read.Read<typeof readWelfare>;

const VIDEO_GOLD = 1000;
/** In seconds since the registration. */
const NEWCOMER = 8 * 86_400;
const OFF = -1;

export function askWelfare(reqType: 'getInfo' | 'getAward'): void {
  lobbyAwardController.onReqLobbyAward(
    { awardType: 1, reqType },
    lobbyAwardController.reqType.respShopAwardInfo,
  );
}

/** Members and newcomers are spared the videos. */
function offersVideo(): boolean {
  const isOn = read.code(HallData.getUIInfo().videoAd) !== OFF;
  const age = Math.floor(Date.now() / 1000) - HallData.getUserRegisterTime();
  return isOn && HallData.getLobbyVipLv() === 0 && age > NEWCOMER;
}

export function showWelfare({ award_dou, award_prop: [prop, count] }: Welfare): void {
  const awards = { isOrder: true, 0: { key: 'gold', value: award_dou }, 1: { key: prop, value: count } };
  const hasVideo = offersVideo();
  const watched = () => reportEvent(TK_ID.ZW_TK_EVENT_AD_DAYLYFULI_CLICK, '每日福利广告点击');
  if (hasVideo) reportEvent(TK_ID.ZW_TK_EVENT_AD_DAYLYFULI_SHOW, '每日福利广告曝光');
  pfbm
    .async()
    .ui('awardBox')
    .show()
    .callFun('onUpdateData', hasVideo ? { ...awards, adAward: VIDEO_GOLD } : awards)
    .callFun('onAddBtnADCallFunc', hasVideo ? watched : null)
    .autoTop();
}
