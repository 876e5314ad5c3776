import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { visitState } from '#session/visit';
import { isTopPrize, TASK_STATUS, TaskBindGameids } from './define';
import type { Award, BoxOffer, LogEntry, Task, TreasureInfo } from './records';

const isShowTaskType = (type: string): boolean =>
  TaskBindGameids[type]?.some(game => lobbyGameListController.getIsLiveGameid(game)) ?? true;

/** What the service has told of the treasure hunt. */
export class TreasureData {
  static new = (): TreasureData => treasureData;

  baseInfo: TreasureInfo | null = null;
  boxInfo: BoxOffer | null = null;
  beadNum = 0;
  freeNum = 0;
  drawNum = 0;
  tokenNum = 0;
  log: LogEntry[] = [];
  /** When the next free draw is due, in ms; 0 while none is awaited. */
  freeAt = 0;

  get openAct(): boolean {
    const now = Math.ceil(Date.now() / 1000);
    return !!this.baseInfo && this.baseInfo.stime <= now && now <= this.baseInfo.etime;
  }

  /** The counters of a page that the record lacks stay as they are. */
  store(info: TreasureInfo): void {
    const { page1, page2, page3 } = info;
    this.baseInfo = info;
    this.drawNum = page2?.acc_num ?? this.drawNum;
    this.tokenNum = page3?.token_num ?? this.tokenNum;
    if (!page1) return;
    this.boxInfo = page1.box_info ?? null;
    this.beadNum = page1.bead_num;
    this.freeNum = page1.free_num;
    this.freeAt = page1.free_countdown > 0 ? Date.now() + page1.free_countdown * 1000 : 0;
  }

  setTaskStatus(id: number): void {
    for (const task of this.baseInfo?.page2?.task_list ?? []) {
      if (task.id !== id) continue;
      task.status = TASK_STATUS.RECEIVED;
      task.left_times = Math.max(0, task.left_times - 1);
    }
  }

  setBoxStatus(num: number): void {
    for (const box of this.baseInfo?.page2?.acc_list ?? [])
      if (box.num === num) box.status = TASK_STATUS.RECEIVED;
  }

  setExchangeStatus(id: number): void {
    for (const entry of this.baseInfo?.page3?.exchange_list ?? []) if (entry.id === id) entry.current_times++;
  }

  getShowTaskList(): Task[] {
    return this.baseInfo?.page2?.task_list.filter(task => isShowTaskType(task.task_type)) ?? [];
  }

  /** Pages count from 1. */
  getPageRed(page: number): boolean {
    const { page1, page2, page3 } = this.baseInfo ?? {};
    return [page1, page2, page3][page - 1]?.red_dot ?? false;
  }

  getShowAwards(): Award[] {
    return this.baseInfo?.page1?.prize_list.filter(isTopPrize) ?? [];
  }
}

export const treasureData = visitState(() => new TreasureData());
