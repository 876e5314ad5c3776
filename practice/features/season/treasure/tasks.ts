import { GameIDList } from '#lobby/base/data/gameIDList';
import { TASK_CYCLE, TASK_STATUS } from '#lobby/features/season/treasure/define';
import type { Task } from '#lobby/features/season/treasure/records';
import { dailyStateOf } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { type Goal, hands, handsInHighRooms, onSteps, purchases } from '../../common/goals';
import { pay, tokens } from './awards';
import { huntOf, isOpenFor, type Outcome } from './hunt';

const { CYCLE_1: DAILY, CYCLE_2: ONCE } = TASK_CYCLE;
const { NO, AVAILABLE, RECEIVED } = TASK_STATUS;

interface Rule {
  task_type: string;
  title: string;
  need: number;
  times: number;
  cycle: number;
  token: number;
  /** Without one, being here is enough. */
  goal?: Goal;
}

const goldWon: Goal = { hand: hand => Math.max(0, hand.goldWon) };

// biome-ignore format: a table
const rules: readonly Rule[] = [
  { task_type: 'login', title: '每日登录', need: 1, times: 1, cycle: DAILY, token: 10 },
  { task_type: 'game', title: '双扣金币场完成3局', need: 3, times: 2, cycle: DAILY, token: 15, goal: hands(GameIDList.VQSK) },
  { task_type: 'goldwin', title: '对局累计赢取金币', need: 50_000, times: 1, cycle: DAILY, token: 20, goal: goldWon },
  { task_type: 'supergame', title: '高级房及以上完成2局', need: 2, times: 1, cycle: DAILY, token: 25, goal: handsInHighRooms },
  { task_type: 'charge', title: '商城任意购买1次', need: 1, times: 3, cycle: ONCE, token: 50, goal: purchases },
  // It has no tables here, so the client leaves it out.
  { task_type: 'mjgame', title: '麻将完成3局', need: 3, times: 1, cycle: DAILY, token: 15, goal: hands(GameIDList.GorvaMah) },
];

const nothingDone = (_: Player): Record<string, { done: number; claims: number }> => ({});
const todayOf = dailyStateOf('treasureDailyTasks', nothingDone);
const overallOf = stateOf('treasureTasks', nothingDone);

function progressOf(player: Player, { cycle, task_type, goal, need }: Rule) {
  const all = (cycle === DAILY ? todayOf : overallOf)(player);
  all[task_type] ??= { done: goal ? 0 : need, claims: 0 };
  return all[task_type];
}

export function countTasks(world: World): void {
  onSteps(world, (player, step) => {
    if (!isOpenFor(player)) return;
    for (const rule of rules) if (rule.goal) progressOf(player, rule).done += step(rule.goal);
  });
}

export const tasksOf = (player: Player): Task[] =>
  rules.map((rule, i) => {
    const { task_type, title, need, cycle, times, token } = rule;
    const { done, claims } = progressOf(player, rule);
    const left_times = times - claims;
    const status = left_times ? (done >= need ? AVAILABLE : NO) : RECEIVED;
    return { id: i + 1, task_type, title, need, cycle, done, left_times, status, awards: [tokens(token)] };
  });

export function claimTask(player: Player, id: number): Outcome {
  const task = tasksOf(player).find(one => one.id === id);
  if (!task) return '任务不存在';
  if (task.status !== AVAILABLE) return task.status === RECEIVED ? '奖励已领取' : '任务还未完成';
  const progress = progressOf(player, rules[id - 1]);
  progress.claims++;
  if (task.left_times > 1) progress.done -= task.need;
  pay(player, task.awards);
  return { token_num: huntOf(player).tokens, awards: task.awards };
}
