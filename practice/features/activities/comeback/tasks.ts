import { GameIDList } from '#lobby/base/data/gameIDList';
import { CHARGE_TYPES, LASTING_TYPE } from '#lobby/features/activities/comeback/wire';
import { dailyStateOf } from '../../../gateway/calendar';
import { counted, diamonds, gold, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { DOUBLE_CARD, ROSE, TEA, WEALTH_FRAME } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';
import { hands, purchases, wins, yuanPaid } from '../../common/goals';
import { noProgress, type Task, TaskBook } from '../tasks/TaskBook';

const { VQSK, TPMJ } = GameIDList;
const PLAY = 3;
const [ANY_CHARGE, CHARGE_SUM] = CHARGE_TYPES;

type ComebackTask = Task & { name: string; type: number; gameid?: number };

const daily: ComebackTask[] = [
  {
    id: 1,
    name: '任意金币场完成3局',
    type: PLAY,
    target: 3,
    goal: hands(),
    items: [gold(5000), counted(TEA, 2)],
  },
  {
    id: 2,
    name: '双扣金币场获胜2局',
    type: PLAY,
    gameid: VQSK,
    target: 2,
    goal: wins(VQSK),
    items: [gold(8000), counted(ROSE, 2)],
  },
  {
    id: 3,
    name: '麻将金币场完成2局',
    type: PLAY,
    gameid: TPMJ,
    target: 2,
    goal: hands(TPMJ),
    items: [gold(4000), diamonds(2)],
  },
];

const lasting: ComebackTask[] = [
  {
    id: 4,
    name: '金币场累计获胜10局',
    type: LASTING_TYPE,
    target: 10,
    goal: wins(),
    items: [gold(30_000), timed(WEALTH_FRAME, 3)],
  },
  {
    id: 5,
    name: '商城任意购买1次',
    type: ANY_CHARGE,
    target: 1,
    goal: purchases,
    items: [gold(20_000), counted(ROSE, 5)],
  },
  {
    id: 6,
    name: '累计充值30元',
    type: CHARGE_SUM,
    target: 30,
    goal: yuanPaid,
    items: [gold(100_000), counted(DOUBLE_CARD, 2)],
  },
];

export const books = [
  new TaskBook(daily, dailyStateOf('comebackDailyTasks', noProgress)),
  new TaskBook(lasting, stateOf('comebackTasks', noProgress)),
];

export const claimableCount = (player: Player): number =>
  books.flatMap(book => book.claimable(player)).length;

export const taskList = (player: Player) =>
  books.flatMap(book =>
    book.tasks.map(task => {
      const { name, type, gameid = 0 } = task;
      return { ...book.told(player, task), name, type, gameid };
    }),
  );

/** Answers the task that was paid, or why none was. */
export function claim(player: Player, id: number): ComebackTask | string {
  const [book] = books.filter(({ tasks }) => tasks.some(task => task.id === id));
  return book?.claim(player, id) ?? '任务不存在';
}
