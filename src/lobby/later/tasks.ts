import { GameConfig } from '#framework/config/gameConfig';
import { UserData } from '#session/userData';
import { ActivityClient } from './activityClient';
import type { OnReply } from './answers';

/** The day's tasks. */
class TaskController extends ActivityClient {
  readonly className = 'TaskController';

  /** With `red` 1 it only counts the awards that wait: `red` of the data. */
  getTaskListInfo(red: 0 | 1, answer: OnReply<{ red?: number }>): void {
    const { channelid } = GameConfig;
    const query = { numid: UserData.numid, red, channelid };
    this.ask<{ red?: number }>('skdailytask/gettasklist', query, reply =>
      answer(reply.code, reply.data, reply),
    );
  }
}

export const taskController = new TaskController();
