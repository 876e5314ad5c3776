import { GameIDList } from '#lobby/base/data/gameIDList';
import { type ChallengeTask, NO_LIMIT, type WeeklyTask } from '#lobby/features/season/pass/records';
import { monthlyStateOf, weeklyStateOf } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import { charges, type Goal, hands, handsInHighRooms, type Step, wins } from '../../common/goals';
import { gain } from './progress';

export const WEEK_LIMIT = 30_000;

const { VQSK, TPMJ, NXWTB } = GameIDList;
const BIG_BOMB_LINES = 7;

const bigBombs: Goal = {
  hand: ({ bombs }) =>
    Object.entries(bombs).reduce(
      (sum, [lines, count]) => sum + (Number(lines) >= BIG_BOMB_LINES ? count : 0),
      0,
    ),
};
export const signIns: Goal = {};

const task = (type: string, content: string, goal: Goal, target: number, exp: number, limit = 1) => ({
  goal,
  told: { type, content, target, exp, limit },
});

const weekly = [
  task('PlayCount', '任意金币场完成3局', hands(), 3, 500, NO_LIMIT),
  task('WinCount', '任意金币场获胜2局', wins(), 2, 500, 5),
  task('SkWinCount', '双扣金币场获胜3局', wins(VQSK), 3, 800, 5),
  task('GqPlayCount', '麻将金币场完成3局', hands(TPMJ), 3, 600, 5),
  task('VipRoomPlayCount', '高级房及以上完成2局', handsInHighRooms, 2, 800, 5),
  task('SpecialBoom7', '金币场打出<br/>7线及以上炸弹', bigBombs, 1, 1000, 3),
  task('ChargeCount', '任意充值1次', charges, 1, 1500),
  task('WTBPlayCount', '休闲游戏完成3局', hands(NXWTB), 3, 500, 5),
];

const challenges = [
  task('SignCount', '累计签到7天', signIns, 7, 2000),
  task('PlayCount', '金币场累计完成50局', hands(), 50, 3000),
  task('WinCount', '金币场累计获胜20局', wins(), 20, 3000),
  task('SpecialBoom7', '金币场打出3个7线及以上炸弹', bigBombs, 3, 4000),
];

type Task = (typeof weekly)[number];
/** How far the player has come with each type of task, over all its rounds. */
type Counts = Partial<Record<string, number>>;

export const weekOf = weeklyStateOf('battlePassWeek', (_: Player) => ({ exp: 0, counts: {} as Counts }));
const seasonCountsOf = monthlyStateOf('battlePassChallenges', (_: Player): Counts => ({}));

function rounds({ told: { type, target, limit } }: Task, counts: Counts): number {
  const done = Math.floor((counts[type] ?? 0) / target);
  return limit === NO_LIMIT ? done : Math.min(done, limit);
}

/** Answers the experience of the rounds that this step completes. */
function count(tasks: readonly Task[], counts: Counts, step: Step): number {
  const earned = () => tasks.reduce((sum, one) => sum + rounds(one, counts) * one.told.exp, 0);
  const before = earned();
  for (const { told, goal } of tasks) counts[told.type] = (counts[told.type] ?? 0) + step(goal);
  return earned() - before;
}

/** Nothing is claimed: a task pays as soon as it is done. */
export function advance(player: Player, step: Step): void {
  const week = weekOf(player);
  const exp = Math.min(count(weekly, week.counts, step), WEEK_LIMIT - week.exp);
  week.exp += exp;
  gain(player, exp + count(challenges, seasonCountsOf(player), step));
}

export function weeklyTasksOf(player: Player): Record<string, WeeklyTask> {
  const { counts } = weekOf(player);
  return Object.fromEntries(
    weekly.map((one, i) => {
      const { type, target, limit } = one.told;
      const complete = rounds(one, counts);
      return [
        i + 1,
        { ...one.told, complete, progress: complete === limit ? 0 : (counts[type] ?? 0) % target },
      ];
    }),
  );
}

export const challengesOf = (player: Player): ChallengeTask[] =>
  challenges.map(({ told: { limit, ...told } }) => ({
    ...told,
    progress: Math.min(told.target, seasonCountsOf(player)[told.type] ?? 0),
  }));
