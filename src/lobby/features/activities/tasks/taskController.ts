import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { refreshPurse } from '#lobby/base/purchase/index';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { readAwards } from '#lobby/base/tasks/taskAwards';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { TaskStatus } from './taskStatus';

const awards = readAwards('gold', 'prop');
const readFields = read.record({
  id: read.number,
  name: read.text,
  target: read.number,
  progress: read.number,
  status: read.code,
  /** Where it is done: 0 in the shop, the lobby's id in any game. */
  gameid: read.number,
  awards: read.optional(awards),
  /** In place of `awards`. */
  awardsStr: read.optional(awards),
});
const readTask = read.made(readFields, ({ awards, awardsStr = [], ...task }) => ({
  ...task,
  awards: awards ?? awardsStr,
}));
export const readList = read.record({
  red: read.maybe(read.number),
  task: read.optional(read.list(readTask)),
});
export const readClaim = read.record({ index: read.number, awards });

export type DailyTask = read.Read<typeof readTask>;

/** The list that was fetched last. */
export const taskData = visitState(() => ({
  tasks: [] as DailyTask[],

  /** Marks a task as claimed. False when the list doesn't have it. */
  updateTaskData(id: number): boolean {
    const task = this.tasks.find(one => one.id === id);
    if (task) task.status = TaskStatus.claimed;
    return !!task;
  },
}));

/** The day's tasks. */
class TaskController extends ActivityClient {
  readonly className = 'TaskController';
  protected override readonly service = 'activitySeries';

  /** With `red` 1 it only counts the awards that wait: `red` of the data. */
  getTaskListInfo(red: 0 | 1, answer: OnReply<{ red: number }>): void {
    const query = { numid: UserData.numid, red, channelid: GameConfig.channelid };
    this.ask('skdailytask/gettasklist', query, readList, reply => {
      if (reply.code === 0 && !red && reply.data?.task) taskData.tasks = reply.data.task;
      answer(reply.code, reply.data, reply);
    });
  }

  getTaskAwards(index: number, answer: OnReply<read.Read<typeof readClaim>>): void {
    const form = { numid: UserData.numid, index, channelid: GameConfig.channelid };
    this.claim('skdailytask/gettaskawards', form, readClaim, reply => {
      if (reply.code === 0) refreshPurse();
      return answer(reply.code, reply.data, reply);
    });
  }
}

export const taskController = new TaskController();
