import { GameIDList } from '#lobby/base/data/gameIDList';
import { type readClaim, Status } from '#lobby/features/activities/newPlayers/welfare';
import { diamonds, gold, grant, type Item, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { WEEK_CARD } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { accepted, refused } from '../../../gateway/web/forPlayer';
import { type Goal, hands, yuanPaid } from '../../common/goals';
import { noProgress, TaskBook } from '../tasks/TaskBook';
import { countClaimable, DAYS, dayOf, timeLeft } from './programme';

const LUCK = 10;
const CHARGE_DAYS = [3, 6];

/** On the wire a task has its day and its place in that day; in the book one number. */
const idOf = (day: number, place: number): number => 100 * day + place;

/** A task counts from its day on, so that a missed day can be made up for. */
const from = (day: number, { hand, order }: Goal): Goal => ({
  hand: ended => dayOf(ended.player) >= day && (hand?.(ended) ?? 0),
  order: paid => dayOf(paid.player) >= day && (order?.(paid) ?? 0),
});

/** The client reads from a title where its "go" button leads. */
const tasksOn = (day: number) =>
  [
    {
      title: '每日登录',
      target: 1,
      goal: {},
      pay: 1000,
      reached: (player: Player) => Number(dayOf(player) >= day),
    },
    { title: `双扣金币场完成${day}局`, target: day, goal: hands(GameIDList.VQSK), pay: 1000 + 1000 * day },
    CHARGE_DAYS.includes(day)
      ? { title: '任意充值1次', target: 1, goal: yuanPaid, pay: 20_000 }
      : { title: `任意金币场完成${day + 2}局`, target: day + 2, goal: hands(), pay: 2000 + 1000 * day },
  ].map((task, i) => ({
    ...task,
    id: idOf(day, i + 1),
    goal: from(day, task.goal),
    items: [gold(task.pay)],
  }));

const days = Array.from({ length: DAYS }, (_, i) => tasksOn(i + 1));
const progressOf = stateOf('newPlayerTasks', noProgress);
const book = new TaskBook(days.flat(), progressOf);

const inDiamonds = (need: number, count: number) => ({
  need,
  award: { type: 'diamond', count },
  item: diamonds(count),
});

const fortunes: readonly {
  need: number;
  award: { type: string; count: number; name?: string };
  item: Item;
}[] = [
  inDiamonds(10, 2),
  inDiamonds(30, 5),
  inDiamonds(60, 10),
  inDiamonds(100, 20),
  { need: 150, award: { type: 'card', count: 1, name: '周卡' }, item: timed(WEEK_CARD, 7) },
];

const fortunesOf = stateOf('newPlayerFortunes', (_: Player) => ({ claimed: [] as number[] }));

export const countTasks = (world: World): void => book.count(world, timeLeft);

const awardsOf = ({ pay }: { pay: number }) => [
  { type: 'gold', count: pay },
  { type: 'luck', count: LUCK },
];

export function taskPage(player: Player) {
  const luckyVal = LUCK * progressOf(player).claimed.length;
  const taskList = days.map((tasks, day) =>
    tasks.map((task, i) => ({
      id: i + 1,
      sort: day + 1,
      title: task.title,
      done: book.progress(player, task),
      need: task.target,
      awards: awardsOf(task),
      status: day < dayOf(player) ? book.status(player, task) : Status.locked,
    })),
  );
  const exchangeList = fortunes.map(({ need, award }, i) => {
    const reached = fortunesOf(player).claimed.includes(i + 1) ? Status.hadGet : Status.canGet;
    return { id: i + 1, need, award, status: luckyVal < need ? Status.noFinish : reached };
  });
  return { luckyVal, exchangeList, taskList, taskRedDot: taskList.map(countClaimable) };
}

export function claimTask(player: Player, sort: number, id: number) {
  const task = book.claim(player, idOf(sort, id));
  return typeof task === 'string'
    ? refused(task)
    : accepted<typeof readClaim>({ sort, id, awards: awardsOf(task) });
}

export function claimFortune(player: Player, id: number) {
  const entry = taskPage(player).exchangeList[id - 1];
  if (entry?.status !== Status.canGet)
    return refused(entry?.status === Status.hadGet ? '奖励已领取' : '福气值不足');
  fortunesOf(player).claimed.push(id);
  grant(player, [fortunes[id - 1].item]);
  return accepted<typeof readClaim>({ id, award: entry.award });
}
