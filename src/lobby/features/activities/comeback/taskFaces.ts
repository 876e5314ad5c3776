import { calls } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { DAY, daysAndHours } from '#framework/format/times';
import { art } from '#kit';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { getHasLoaclGame } from '#lobby/base/data/gameList';
import { gamePicture, type TaskFace } from '#lobby/base/tasks/index';
import { TaskStatus } from '../tasks/taskStatus';
import type { NatureBackGift } from './natureBackGift';
import type { NatureBackTask } from './natureBackTask';
import type { ComebackTask } from './replies';
import { CHARGE_TYPES, LASTING_TYPE } from './wire';

export const isCharge = ({ type }: ComebackTask): boolean => CHARGE_TYPES.includes(type);

/** 0 where any game will do. */
export function gameOf({ gameid }: ComebackTask): number {
  if (gameid === GameConfig.lobbyid) return 0;
  return gameid === GameIDList.DVDDZ_SK ? GameIDList.DVDDZ : gameid;
}

export const canBeDone = (task: ComebackTask): boolean => gameOf(task) <= 0 || getHasLoaclGame(gameOf(task));

export const timeLeftText = (seconds: number): string => `剩余时间：${daysAndHours(seconds)}`;

function actionOf(task: ComebackTask, leftTime: number): Pick<TaskFace, 'state' | 'caption' | 'on'> {
  const isLasting = task.type === LASTING_TYPE;
  if (task.status === TaskStatus.claimable)
    return { state: 'claim', on: calls<NatureBackGift | NatureBackTask>('onBtnGetAward') };
  if (task.status !== TaskStatus.claimed)
    return isLasting
      ? { state: 'locked', caption: '未达成' }
      : { state: 'go', on: calls<NatureBackTask>('onBtnGo') };
  const comesAgain = leftTime > DAY && !isCharge(task) && !isLasting;
  return { state: 'done', caption: comesAgain ? '明日再来' : '已完成' };
}

/** What can be claimed comes first, the last one foremost; what takes no tap comes last. */
export function facesOf(tasks: readonly ComebackTask[], leftTime: number): TaskFace[] {
  const faces = tasks.map(
    (task): TaskFace => ({
      title: task.name,
      picture: isCharge(task) ? art('icon-shop') : gamePicture(task.gameid),
      progress: task.progress,
      target: task.target,
      awards: task.awards.slice(0, 2),
      data: task,
      ...actionOf(task, leftTime),
    }),
  );
  const inState = (wanted: TaskFace['state']) => faces.filter(({ state }) => state === wanted);
  return [...inState('claim').reverse(), ...inState('go'), ...faces.filter(({ on }) => !on)];
}
