import { Component, component, fields, type Touch } from '#engine';
import { showToast } from '../boxes/openBoxes';
import { showAwards } from '../boxes/showAwards';
import { GameIDList } from '../data/gameIDList';
import { playClick } from '../data/soundConfig';
import { lobbyPropController } from '../inventory/lobbyPropController';
import { playerGameDataController } from '../profile/playerGameDataController';
import { lobbyAwardController } from '../requests/lobbyAwardController';
import { hideWaiting, showWaiting } from '../scene/notices';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';
import { GuideTask, type TaskState } from './guideTask';

/** The tasks, as the script names them: games played, games won, and wins with a high combination. */
type TaskKey = 'play' | 'win' | 'ctcnt';

/** `alive` is 1 while the tasks are offered. */
type GuideInfo = Record<TaskKey, TaskState> & { alive: number };

interface Claim {
  flag: number;
  award?: number;
}

const SCRIPT = 7827;
const PAID = 1;
/** Why a claim was refused, by its flag. */
const refusals: Record<number, string> = { 0: '不在活动期间内！', 2: '未满足任务条件！' };

/** Leads players to a game by tasks that are paid in gold. */
@component('guideGame42205')
export class guideGame42205 extends fields(Component, {
  taskPlayCntItem: GuideTask,
  taskWinCntItem: GuideTask,
  taskCartTypeItem: GuideTask,
}) {
  start(): void {
    lobbyAwardController.onHandleMsgNew(
      (reply, data) => {
        if (!this.isValid) return;
        if (reply === 'respSkGuideGame42205_getInfo') this.onGetInfo(data);
        if (reply === 'respSkGuideGame42205_getAward') this.onGetAward(data);
      },
      null,
      this.className,
    );
  }

  onEnable(): void {
    this.reqGetInfo();
  }

  reqGetInfo(): void {
    lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, SCRIPT);
  }

  reqGetAward(key: TaskKey): void {
    lobbyAwardController.onReqLobbyAward({ cmdid: 2, key }, SCRIPT);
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

  onBtnClose(): void {
    playClick();
    this.node.active = false;
  }
}
