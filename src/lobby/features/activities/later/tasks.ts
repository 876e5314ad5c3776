import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { ActivityClient } from '#lobby/base/requests/activityClient';
import type { OnReply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';

/** The day's tasks. */
class TaskController extends ActivityClient {
  readonly className = 'TaskController';

  /** With `red` 1 it only counts the awards that wait: `red` of the data. */
  getTaskListInfo(red: 0 | 1, answer: OnReply<{ red: number }>): void {
    const { channelid } = GameConfig;
    const query = { numid: UserData.numid, red, channelid };
    this.ask('skdailytask/gettasklist', query, read.record({ red: read.number }), reply =>
      answer(reply.code, reply.data, reply),
    );
  }
}

export const taskController = new TaskController();
