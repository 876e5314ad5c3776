import { colored } from '#framework/format/colored';
import { GameIDList } from '#lobby/base/data/gameIDList';
import type { PassEvent } from '../events';
import { NO_LIMIT, type PassPage, type WeeklyTask } from '../records';

/** Where the button of a task leads. */
export interface TaskWay {
  to: GameIDList | 'shop' | 'audition';
  event: PassEvent;
}

const { VQSK, TPMJ, GorvaMah, NXWTB } = GameIDList;

export const weeklyWays: Partial<Record<string, TaskWay>> = {
  PlayCount: { to: VQSK, event: 'TASK_1' },
  ChargeCount: { to: 'shop', event: 'TASK_2' },
  SpecialBoom7: { to: VQSK, event: 'TASK_3' },
  VipRoomPlayCount: { to: VQSK, event: 'TASK_4' },
  WinCount: { to: VQSK, event: 'TASK_5' },
  SkWinCount: { to: VQSK, event: 'TASK_6' },
  GqPlayCount: { to: TPMJ, event: 'TASK_7' },
  HxsEntry: { to: 'audition', event: 'TASK_8' },
  GVPlayCount: { to: GorvaMah, event: 'TASK_9' },
  WTBPlayCount: { to: NXWTB, event: 'TASK_10' },
};

/** In the order of their cards, behind that of "SignCount", which leads nowhere. */
export const challengeWays: Partial<Record<string, TaskWay>> = {
  WinCount: { to: VQSK, event: 'TASK_CHALLENGE_3' },
  PlayCount: { to: VQSK, event: 'TASK_CHALLENGE_2' },
  SpecialBoom7: { to: VQSK, event: 'TASK_CHALLENGE_4' },
};

/** Without those of the other games that the lobby lacks. */
export const weeklyTasksOf = ({ tasks_week }: PassPage, isLive: (game: number) => boolean): WeeklyTask[] =>
  Object.values(tasks_week)
    .filter(task => !!task)
    .filter(({ type }) => {
      const to = weeklyWays[type]?.to;
      return typeof to !== 'number' || to === VQSK || isLive(to);
    });

export const isDoneThisWeek = ({ limit, complete }: WeeklyTask): boolean =>
  limit !== NO_LIMIT && complete >= limit;

export function roundsText(task: WeeklyTask): string {
  const red = (count: number) => colored('#f55757', count);
  if (task.limit === NO_LIMIT) return `总计完成(${red(task.complete)})`;
  return isDoneThisWeek(task) ? '本周已完成' : `本周还可完成${red(task.limit - task.complete)}次`;
}
