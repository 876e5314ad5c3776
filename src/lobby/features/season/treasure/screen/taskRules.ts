import { isTPMJ, isXiaoMi } from '#framework/util/builds';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { TASK_STATUS, TaskBindGameids } from '../define';
import type { Task, Threshold } from '../records';

const { NO, AVAILABLE, RECEIVED } = TASK_STATUS;

const rank = ({ status, left_times }: Task): number => (status === AVAILABLE ? -1 : Number(left_times <= 0));

/** What can be claimed first, what is used up last. */
export const inOrder = (tasks: readonly Task[]): Task[] => [...tasks].sort((a, b) => rank(a) - rank(b));

/** The thresholds as they are after so many draws, which the record may not know of yet. */
export const afterDraws = (thresholds: readonly Threshold[], draws: number): Threshold[] =>
  thresholds.map(one => (one.status === NO && draws >= one.num ? { ...one, status: AVAILABLE } : one));

/** The threshold to point at: none while one waits to be claimed, or when all have been. */
export function nextTarget(thresholds: readonly Threshold[], draws: number): Threshold | undefined {
  const isIdle = thresholds.every(one => one.status === RECEIVED);
  if (isIdle || thresholds.some(one => one.status === AVAILABLE)) return undefined;
  return thresholds.find(one => draws < one.num) ?? thresholds.at(-1);
}

/** Where a task is done. */
export function jumpFor(type: string): { classfunc?: string; funcargs?: string; gameid?: number } {
  if (type === 'charge') return { classfunc: 'StoreLayer', funcargs: 'gold' };
  if (type === 'ddzgame') return { gameid: GameIDList.DVDDZ };
  const games = TaskBindGameids[type] ?? [];
  const isForMahjong = isXiaoMi() && isTPMJ() && games.includes(GameIDList.TPMJ);
  return { gameid: isForMahjong ? GameIDList.TPMJ : games[0] };
}
