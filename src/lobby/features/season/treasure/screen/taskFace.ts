import { calls } from '#engine';
import { exactAmount } from '#framework/format/amounts';
import { colored } from '#framework/format/colored';
import type { TaskFace } from '#lobby/base/tasks/index';
import { TASK_CYCLE, TASK_STATUS } from '../define';
import { TOKEN } from '../items/parts';
import type { Task } from '../records';
import type { TreasureTaskPage } from './TaskPage';

function actionOf({ status, task_type }: Task): Pick<TaskFace, 'state' | 'caption' | 'on'> {
  if (status === TASK_STATUS.AVAILABLE) return { state: 'claim', on: calls<TreasureTaskPage>('onBtnClaim') };
  if (status === TASK_STATUS.RECEIVED) return { state: 'done' };
  return task_type === 'login'
    ? {}
    : { state: 'go', caption: '前往', on: calls<TreasureTaskPage>('onBtnGo') };
}

export function taskFace(task: Task): TaskFace {
  const { title, done, need, cycle, left_times, awards } = task;
  const progress = colored(done < need ? '#f36464' : '#8053c4', exactAmount(Math.min(done, need)));
  const period = cycle === TASK_CYCLE.CYCLE_1 ? '今日还可完成' : '活动期间 还可完成';
  return {
    title: `${title}（${progress}/${exactAmount(need)}）`,
    target: need,
    progress: done,
    progressText: colored('#6B4A2E', `${period}${Math.max(0, left_times)}次`),
    awards: [{ picture: TOKEN, text: `×${exactAmount(awards[0]?.count ?? 0)}` }],
    data: task,
    ...actionOf(task),
  };
}
