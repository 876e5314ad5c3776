import { component, fields, type Touch } from '#engine';
import * as read from '#framework/format/read';
import { Closable } from '#framework/views/closable';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { askForGuide, GUIDE_SCRIPT, type GuideInfo, readGuide } from './guideInfo';
import { GuideTask } from './guideTask';

type TaskKey = Exclude<keyof GuideInfo, 'alive'>;

export const readClaim = read.record({ flag: read.code, award: read.maybe(read.number) });
type Claim = read.Read<typeof readClaim>;

const PAID = 1;
/** Why a claim was refused, by its flag. */
const refusals: Record<number, string> = { 0: '不在活动期间内！', 2: '未满足任务条件！' };

/** Leads players to a game by tasks that are paid in gold. */
@component('guideGame42205')
export class guideGame42205 extends fields(Closable, {
  taskPlayCntItem: GuideTask,
  taskWinCntItem: GuideTask,
  taskCartTypeItem: GuideTask,
}) {
  override start(): void {
    lobbyAwardController.follow(this, {
      respSkGuideGame42205_getInfo: reply => this.onGetInfo(readGuide(reply)),
      respSkGuideGame42205_getAward: reply => this.onGetAward(readClaim(reply)),
    });
  }

  override onEnable(): void {
    this.reqGetInfo();
  }

  reqGetInfo(): void {
    askForGuide();
  }

  reqGetAward(key: TaskKey): void {
    lobbyAwardController.claim({ cmdid: 2, key }, GUIDE_SCRIPT);
  }

  onGetInfo({ alive, play, win, ctcnt }: GuideInfo): void {
    if (alive !== 1 || !this.node.activeInHierarchy) return;
    this.taskPlayCntItem.show('在游戏中对局', play);
    this.taskWinCntItem.show('在游戏中胜利', win);
    this.taskCartTypeItem.show('和1600倍及以上牌型', ctcnt);
  }

  onGetAward({ flag, award }: Claim): void {
    hideWaiting();
    if (flag === PAID) {
      showAwards({ gold: award }, () => {
        lobbyPropController.reqNewProp();
        playerGameDataController.reqNewGameInfo();
      });
      this.reqGetInfo();
    } else if (refusals[flag]) showToast(refusals[flag], 2.5);
  }

  onBtnGetAward(_touch: Touch | null, key: TaskKey): void {
    playClick();
    showWaiting('正在领取奖励~');
    this.reqGetAward(key);
  }

  onBtnGotoGame(): void {
    lobbyToolUtil.jumpOtherLayer({ gameid: GameIDList.NXWTB });
    this.onBtnClose();
  }
}
