import { type Amounts, GOODS, Line } from '#lobby/features/activities/feedback/lines';
import { dailyStateOf, today } from '../../../gateway/calendar';
import { counted, gold, type Item } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { type Goal, yuanPaid } from '../../common/goals';
import { isNewcomer } from '../../common/kinds';
import { daysFor, isWithinDays } from '../../common/offerTimes';
import { noProgress, type Task, TaskBook } from '../tasks/TaskBook';

const DAYS = 7;

export const periodOf = (player: Player) => daysFor(player, DAYS);

export const takesPart = (player: Player): boolean => !isNewcomer(player) && isWithinDays(player, DAYS);

const visitsOf = stateOf('feedbackVisits', (_: Player): number[] => []);

export function countVisit(player: Player): void {
  const days = visitsOf(player);
  if (takesPart(player) && !days.includes(today(player.world))) days.push(today(player.world));
}

export interface Award extends Task {
  amounts: Partial<Amounts>;
}

const itemOf = ([name, count]: [string, number]): Item =>
  name === 'coin' ? gold(count) : counted(GOODS[name as keyof typeof GOODS], count);

const award = (id: number, target: number, goal: Goal, amounts: Partial<Amounts>): Award => ({
  id,
  target,
  goal,
  amounts,
  items: Object.entries(amounts).map(itemOf),
});

const loginDay = (day: number): Award => ({
  ...award(day, day, {}, { fuka: 5 * day, coin: 1000 * day, [day % 2 ? 'xianhua' : 'jidan']: day }),
  reached: player => visitsOf(player).length,
});

const tier = (yuan: number, i: number): Award =>
  award(yuan, yuan, yuanPaid, { fuka: 5 * yuan, coin: 2000 * yuan, tuoxie: i + 1 });

const bombTask = (lines: number, target: number, fuka: number): Award =>
  award(
    lines,
    target,
    { hand: ({ bombs }) => bombs[lines] ?? 0 },
    { fuka, coin: 200 * fuka, xianhua: fuka / 10 },
  );

/** Each tier counts all that is paid. */
export const chargesOf = stateOf('feedbackCharges', noProgress);

export const books = {
  [Line.login]: new TaskBook(
    Array.from({ length: DAYS }, (_, i) => loginDay(i + 1)),
    stateOf('feedbackLogins', noProgress),
  ),
  [Line.charge]: new TaskBook([6, 30, 68, 128, 328].map(tier), chargesOf),
  [Line.task]: new TaskBook(
    [bombTask(4, 6, 10), bombTask(5, 3, 20), bombTask(7, 1, 50)],
    dailyStateOf('feedbackTasks', noProgress),
  ),
};
