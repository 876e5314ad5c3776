import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { showAwardsWithBonus } from '#lobby/base/boxes/videoBonus';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';

export const readWelfare = read.record({
  /** Claims left today, of so many. */
  awardCnt: read.number,
  totalCnt: read.number,
  /** What a claim has brought: gold, and a prop's id with its count. */
  award_dou: read.maybe(read.number),
  award_prop: read.maybe(read.list(read.number)),
});
export type Welfare = read.Read<typeof readWelfare>;

export function askWelfare(reqType: 'getInfo' | 'getAward', answered?: () => void): void {
  const send = reqType === 'getAward' ? 'claim' : 'onReqLobbyAward';
  const { respShopAwardInfo } = lobbyAwardController.reqType;
  lobbyAwardController[send]({ awardType: 1, reqType }, respShopAwardInfo, undefined, answered);
}

export function showWelfare({ award_dou, award_prop: [prop, count] }: Welfare): void {
  const awards = { isOrder: true, 0: { key: 'gold', value: award_dou }, 1: { key: prop, value: count } };
  showAwardsWithBonus(awards, {
    shown: [TK_ID.ZW_TK_EVENT_AD_DAYLYFULI_SHOW, '每日福利广告曝光'],
    tapped: [TK_ID.ZW_TK_EVENT_AD_DAYLYFULI_CLICK, '每日福利广告点击'],
  });
}
