import { component, fields, Node, ScrollView } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { UIEmit } from '#framework/uibus/uiEmit';
import { adpaterWechatNodeScale } from '#framework/util/menuButton';
import { baseUI } from '#framework/views/baseUI';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { onArrival } from '#lobby/base/purchase/index';
import { openShop } from '#lobby/base/screens/openScreen';
import { showTasks } from '#lobby/base/tasks/index';
import { awardMap, CLAIMING, type TaskAward } from '#lobby/base/tasks/taskAwards';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { onNewDay } from '#session/newDay';
import { taskController, taskData } from './taskController';
import { canBeDoneHere, SHOP, taskFace } from './taskFaces';

/** The day's tasks, as they were fetched before it opened. */
@activeUIEmit
@component('Task')
export class Task extends fields(baseUI, { bg: Node, scrollView: ScrollView, noTasks: Node }) {
  override onLoad(): void {
    super.onLoad();
    adpaterWechatNodeScale(this.bg);
  }

  override onEnable(): void {
    super.onEnable();
    this.onUpdateData();
    onNewDay(this, () => this.reload());
    onArrival(this, () => this.reload());
  }

  onUpdateData(): void {
    const tasks = taskData.tasks.filter(canBeDoneHere);
    showTasks(this.scrollView.content, tasks.map(taskFace));
    this.scrollView.scrollToTop();
    this.noTasks.active = !tasks.length;
    for (const { id } of tasks) reportEvent(TK_ID.ZW_TK_EVENT_TASK_SHOW + id, '当前任务可领奖');
  }

  onBtnGetAward(_touch: unknown, id: number): void {
    playClick();
    showWaiting(CLAIMING);
    taskController.getTaskAwards(id, (code, claim, reply) => {
      hideWaiting();
      if (!this.isValid) return false;
      if (code === 0) this.onClaimed(claim?.index ?? id, claim?.awards ?? []);
      else if (reply?.message) showToast(reply.message, 1);
    });
  }

  onBtnGo(_touch: unknown, gameid: number): void {
    playClick();
    if (gameid === SHOP) return openShop('zuanshi');
    this.emit('hallBottom', 'quickStartGame', gameid === GameConfig.lobbyid ? undefined : gameid);
    this.close();
  }

  private reload(): void {
    taskController.getTaskListInfo(0, () => this.isValid && this.onUpdateData());
  }

  private onClaimed(id: number, awards: TaskAward[]): void {
    showAwards(awardMap(awards));
    if (taskData.updateTaskData(id)) this.onUpdateData();
    else this.reload();
    taskController.getTaskListInfo(1, (code, data) => {
      if (code === 0 && data) UIEmit.emit('hallBottom', 'updateTaskRedPoint', data.red);
    });
    reportEvent(TK_ID.ZW_TK_EVENT_TASK_SHOW + id, '当前任务领奖');
  }
}
