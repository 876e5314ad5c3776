import { calls } from '#engine';
import { GameConfig } from '#framework/config/gameConfig';
import { exactAmount } from '#framework/format/amounts';
import { art } from '#kit';
import { HallData } from '#lobby/base/data/hallData';
import { PropConfig } from '#lobby/base/props/propConfig';
import { gamePicture, type TaskFace } from '#lobby/base/tasks/index';
import type { Task } from './task';
import { type DailyTask } from './taskController';
import { TaskStatus } from './taskStatus';

/** The `gameid` of a task that is done by buying. */
export const SHOP = 0;

export const canBeDoneHere = ({ gameid }: DailyTask): boolean =>
  gameid === SHOP || gameid === GameConfig.lobbyid || HallData.getHasLoaclGame(gameid);

const progressText = ({ progress, target }: DailyTask): string =>
  `<color=#1C7664>(</color><color=#FF7800>${exactAmount(Math.min(progress, target))}</color>` +
  `<color=#1C7664>/${exactAmount(target)})</color>`;

/** A row has one place for gold and one for a prop. */
function shownAwards({ awards }: DailyTask) {
  const shown = awards.filter(
    ({ propid }) => propid !== PropConfig.propDebrisId || HallData.getExchangeShowVisivle(),
  );
  return ['gold', 'prop'].flatMap(kind => shown.filter(({ type }) => type === kind).slice(-1));
}

function actionOf({ status, id, gameid }: DailyTask): Partial<TaskFace> {
  if (status === TaskStatus.unfinished) return { state: 'go', on: calls<Task>('onBtnGo'), data: gameid };
  if (status === TaskStatus.claimable) return { state: 'claim', on: calls<Task>('onBtnGetAward'), data: id };
  return status === TaskStatus.claimed ? { state: 'done' } : {};
}

export const taskFace = (task: DailyTask): TaskFace => ({
  title: task.name,
  picture: task.gameid === SHOP ? art('icon-shop') : gamePicture(task.gameid),
  progress: task.progress,
  target: task.target,
  progressText: progressText(task),
  awards: shownAwards(task),
  ...actionOf(task),
});
