import * as read from '#framework/format/read';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readAwards } from '#lobby/base/tasks/taskAwards';
import { COMEBACK_SCRIPT, type Command } from './wire';

type Claim = (typeof Command)['takeGift' | 'claimTask'];
type Question = Exclude<(typeof Command)[keyof typeof Command], Claim>;

/** The answer comes to whoever follows `lobbyAwardController`. */
export const askComeback = (cmdid: Question): void =>
  lobbyAwardController.onReqLobbyAward({ cmdid }, COMEBACK_SCRIPT);
export const claimComeback = (cmdid: Claim, more?: { taskid: number }): void =>
  lobbyAwardController.claim({ cmdid, ...more }, COMEBACK_SCRIPT);

/** The gift is keyed by "gold" and by prop id. */
export const readGift = read.record({
  flag: read.code,
  day: read.maybe(read.number),
  award: read.maybe(read.table(read.number)),
});

const readTask = read.record({
  id: read.number,
  /** 0 or the lobby's own id for any game. */
  gameid: read.number,
  type: read.number,
  status: read.code,
  progress: read.number,
  target: read.number,
  name: read.text,
  awards: readAwards('gold', 'prop', 'proptime', 'yb'),
});
export type ComebackTask = read.Read<typeof readTask>;

export const readTaskInfo = read.record({
  flag: read.code,
  leftTime: read.number,
  buycnt: read.number,
  gift: read.record({ id: read.number }),
  info: read.record({ redcnt: read.number }),
  task: read.list(readTask),
});

export const readTaskAward = read.record({
  code: read.code,
  message: read.maybe(read.text),
  awards: read.maybe(readAwards('gold', 'prop')),
});
