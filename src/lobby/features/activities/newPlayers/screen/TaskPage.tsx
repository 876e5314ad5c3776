/*
 * Shows the tasks of one chosen day under a row of day tabs and the fortune bar, and handles
 * claims and the jumps to the shop or a game. `open` starts on the player's own day through
 * `showDay`, which fixes the order of that day's tasks and then calls `show` to draw everything.
 * `show` can be called again with newer data: it keeps the chosen day and the fixed order, so a
 * claimed task sinks to its new place only when a day is opened again.
 */
import { Component, calls, component, fields, localStore, Node, Sprite } from '#engine';
import { UIEmit } from '#framework/uibus/uiEmit';
import { art, Row, refill, ScrollBox } from '#kit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { moving } from '#lobby/base/offer/index';
import { openShop } from '#lobby/base/screens/openScreen';
import { gamePicture, showTasks, type TaskFace } from '#lobby/base/tasks/index';
import { UserData } from '#session/userData';
import { newPlayerArt } from '../art';
import { newPlayerAwardController } from '../newPlayerAwardController';
import { amountOf, Status, type Task, type Welfare } from '../welfare';
import { claiming, reportStep } from './claims';
import { Fortunes } from './Fortunes';
import { CodeType, inOrder, targetOf } from './rules';
import { Tab } from './Tab';

/**
 * Keyed by what `targetOf` answers, so a task's picture agrees with where its button leads.
 */
const PICTURES: Record<number, string> = {
  [CodeType.charge]: art('icon-shop'),
  [CodeType.anyGame]: gamePicture(),
  [CodeType.shuangkou]: gamePicture(GameIDList.VQSK),
};

/**
 * The player's number is part of the key, so accounts sharing a device each keep their own mark.
 */
const handKey = (): string => `ZW_NEW_PLAYER_AWARD_FRIST_TASK_${UserData.numid}`;

/**
 * `data` carries what the named handler needs: the task's id for a claim, the target for a jump.
 * Whatever is neither claimable, unfinished nor taken counts as locked.
 */
function actionOf({ id, status, title }: Task): Partial<TaskFace> {
  if (status === Status.canGet)
    return { state: 'claim', on: calls<NewPlayerTasks>('onBtnGetTaskAward'), data: id };
  if (status === Status.noFinish)
    return { state: 'go', caption: '前往', on: calls<NewPlayerTasks>('onBtnTaskGo'), data: targetOf(title) };
  return status === Status.hadGet
    ? { state: 'done' }
    : { state: 'locked', onLocked: calls<NewPlayerTasks>('onBtnTaskSuo') };
}

function faceOf(task: Task): TaskFace {
  // An award that is absent or zero is left out of the face below.
  const [gold, luck] = [amountOf('gold', task.awards), amountOf('luck', task.awards)];
  return {
    title: `<color=#d25d39>${task.title}</color>`,
    picture: task.id === 1 ? art('icon-calendar') : PICTURES[targetOf(task.title)],
    target: task.need,
    progress: task.done,
    awards: [
      ...(gold ? [{ type: 'gold', count: gold, propid: 0 } as const] : []),
      ...(luck ? [{ picture: newPlayerArt('purse-small'), text: `+${luck}` }] : []),
    ],
    ...actionOf(task),
  };
}

/** The tasks of one day after the other, below the fortune bar. */
@component('NewPlayerTasks')
export class NewPlayerTasks extends fields(Component, {
  fortunes: Node,
  days: Node,
  content: Node,
  hand: Node,
}) {
  private welfare?: Welfare;
  /** From 0. */
  private day = 0;
  /** The ids of the day's tasks. A claim doesn't move them under the player's finger. */
  private order: number[] = [];

  open(welfare: Welfare): void {
    this.welfare = welfare;
    // With seven days of tasks, `sort` 3 opens index 2 and `sort` 9 opens index 6. An empty list
    // gives index 0, for which `showDay` falls back to no tasks.
    this.showDay(Math.max(0, Math.min(welfare.sort, welfare.pageTask.taskList.length) - 1));
  }

  show(welfare: Welfare): void {
    const { taskList, taskRedDot } = welfare.pageTask;
    this.welfare = welfare;
    refill(this.fortunes, [<Fortunes {...welfare.pageTask} />]);
    const days = taskList.map((_, day) => (
      <Tab
        size={[122, 64]}
        text={`第${day + 1}天`}
        on={calls<NewPlayerTasks>('onBtnShowDayTask')}
        data={day}
        isChosen={day === this.day}
        isLocked={day >= welfare.sort}
        hasDot={(taskRedDot[day] ?? 0) > 0}
      />
    ));
    refill(this.days, days);
    // The tasks are looked up anew by id, so their status is current while their places hold. An
    // id that is gone from the day is dropped.
    const tasks = this.order.flatMap(id => taskList[this.day]?.find(task => task.id === id) ?? []);
    showTasks(this.content, tasks.map(faceOf));
  }

  onBtnShowDayTask(_touch: unknown, day: number): void {
    playClick();
    this.showDay(day);
  }

  onBtnGetTaskAward(_touch: unknown, id: number): void {
    this.hand.active = false;
    // `day` counts from 0, the request from 1.
    newPlayerAwardController.getTaskAward(claiming(), this.day + 1, id);
    if (id === 1) reportStep('4：福利任务每日登录任务领取点击');
  }

  onBtnGetLuckyAward(_touch: unknown, id: number): void {
    newPlayerAwardController.getExchangeAward(claiming(), id);
    reportStep('9：累计福气值钻石奖励点击');
  }

  onBtnTaskGo(_touch: unknown, target: number): void {
    playClick();
    // `anyGame` is 0, so `||` turns it into undefined and no particular game is named.
    if (target === CodeType.charge) openShop('');
    else UIEmit.emit('hallBottom', 'quickStartGame', target || undefined);
  }

  onBtnTaskSuo(): void {
    playClick();
    showMessage('任务还未解锁，请明日再来~');
  }

  private showDay(day: number): void {
    if (!this.welfare) return;
    const tasks = inOrder(this.welfare.pageTask.taskList[day] ?? []);
    this.day = day;
    // This must be set before `show`, which draws only the tasks listed here.
    this.order = tasks.map(({ id }) => id);
    // Claimable tasks sort first, so the first one tells whether the day has any. The mark is
    // stored as soon as the hand appears, so it is not shown again even if the player ignores it.
    this.hand.active = tasks[0]?.status === Status.canGet && !localStore.getItem(handKey());
    if (this.hand.active) localStore.setItem(handKey(), '1');
    this.show(this.welfare);
  }
}

export const TaskPage = () => (
  <node name="taskPage" component={NewPlayerTasks}>
    <node name="fortunes" at={[0, 175]} />
    <Row name="days" spacing={11} at={[0, 46]} />
    <ScrollBox size={[920, 290]} spacing={6} at={[0, -142]} />
    <node name="hand" scale={0.7} at={[430, -84]} active={false}>
      <Sprite src="hall:res/texture/mail/hand" with={moving('float')} />
    </node>
  </node>
);
