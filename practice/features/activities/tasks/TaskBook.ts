import { TaskStatus } from '#lobby/features/activities/tasks/taskStatus';
import { grant, type Item } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';
import { type Goal, onSteps } from '../../common/goals';
import { awardList } from './awardList';

export interface Task {
  id: number;
  target: number;
  goal: Goal;
  /** For a task that no notice counts, such as a login: how far the player has come. */
  reached?(player: Player): number;
  items: readonly Item[];
}

export const noProgress = (_: Player) => ({
  /** By task. */
  counts: {} as Partial<Record<number, number>>,
  claimed: [] as number[],
});

/** Tasks, and how far each player has come with them. Where that is kept decides when they begin anew. */
export class TaskBook<T extends Task> {
  constructor(
    readonly tasks: readonly T[],
    private readonly progressOf: (player: Player) => ReturnType<typeof noProgress>,
  ) {}

  /** Counts from now on, for those who take part. `finished` hears whose task has just reached its target. */
  count(
    world: World,
    takesPart: (player: Player) => unknown = () => true,
    finished?: (player: Player) => void,
  ): void {
    onSteps(world, (player, step) => {
      if (!takesPart(player)) return;
      const before = this.claimable(player).length;
      const { counts } = this.progressOf(player);
      for (const { id, goal } of this.tasks) counts[id] = (counts[id] ?? 0) + step(goal);
      if (this.claimable(player).length > before) finished?.(player);
    });
  }

  progress(player: Player, { id, target, reached }: T): number {
    return Math.min(target, reached?.(player) ?? this.progressOf(player).counts[id] ?? 0);
  }

  status(player: Player, task: T): number {
    if (this.progressOf(player).claimed.includes(task.id)) return TaskStatus.claimed;
    return this.progress(player, task) < task.target ? TaskStatus.unfinished : TaskStatus.claimable;
  }

  /** What every list of tasks tells of one. */
  told(player: Player, task: T) {
    const { id, target, items } = task;
    const awards = JSON.stringify(awardList(items));
    return { id, target, awards, progress: this.progress(player, task), status: this.status(player, task) };
  }

  claimable(player: Player): T[] {
    return this.tasks.filter(task => this.status(player, task) === TaskStatus.claimable);
  }

  /** Pays a finished task. Answers that task, or why it was not paid. */
  claim(player: Player, id: number): T | string {
    const task = this.tasks.find(one => one.id === id);
    if (!task) return '任务不存在';
    const status = this.status(player, task);
    if (status !== TaskStatus.claimable) return status === TaskStatus.claimed ? '奖励已领取' : '任务还未完成';
    this.progressOf(player).claimed.push(id);
    grant(player, task.items);
    return task;
  }
}
