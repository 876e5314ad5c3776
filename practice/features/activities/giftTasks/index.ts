import { GameIDList } from '#lobby/base/data/gameIDList';
import type { readFlagged } from '#lobby/base/requests/payload';
import type { readClaim, readList } from '#lobby/features/activities/giftTasks/period';
import { GIFT_SCRIPT, GoType } from '#lobby/features/activities/giftTasks/wire';
import type { Feature } from '../../../gateway/Feature';
import { counted, gold, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { DOUBLE_CARD, WEALTH_FRAME } from '../../../gateway/props';
import { reply, type Script } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';
import { hands, purchases, wins } from '../../common/goals';
import { daysFor, isWithinDays } from '../../common/offerTimes';
import { GIFT_BANNER } from '../notices/posters';
import { noProgress, type Task, TaskBook } from '../tasks/TaskBook';

const DAYS = 14;
const { VQSK, TPMJ, NXWTB } = GameIDList;
const ORDINARY_ROOM = 1;
/** The shop says that this table cloth is had only here. */
const LANDSCAPE_CLOTH = 120402;

type GiftTask = Task & {
  name: string;
  type: number;
  cycle?: number;
  room?: { gameid: number };
};

const played = (gameid: number) => ({ type: GoType.game, room: { gameid } });

const steps: GiftTask[] = [
  {
    id: 1,
    name: '登录游戏',
    type: GoType.nowhere,
    target: 1,
    goal: {},
    reached: () => 1,
    items: [gold(1000)],
  },
  { id: 2, name: '双扣金币场完成5局', ...played(VQSK), target: 5, goal: hands(VQSK), items: [gold(5000)] },
  {
    id: 3,
    name: 'Fenka双扣普通房及以上完成3局',
    ...played(VQSK),
    target: 3,
    goal: { hand: ({ game, level }) => game === VQSK && level >= ORDINARY_ROOM },
    items: [timed(LANDSCAPE_CLOTH, 30), gold(12_000)],
  },
  {
    id: 4,
    name: '麻将金币场获胜3局',
    ...played(TPMJ),
    target: 3,
    goal: wins(TPMJ),
    items: [timed(WEALTH_FRAME, 3)],
  },
  { id: 5, name: '商城任意购买1次', type: GoType.shop, target: 1, goal: purchases, items: [gold(20_000)] },
];

/** One store has no mahjong, and its players can win the grand prize, too. */
const ENOUGH = steps.length - 1;

const book: TaskBook<GiftTask> = new TaskBook(
  [
    {
      id: 9,
      name: `完成以下任意${ENOUGH}项任务`,
      type: GoType.nowhere,
      cycle: 0,
      target: ENOUGH,
      goal: {},
      reached: player => steps.filter(step => book.progress(player, step) >= step.target).length,
      items: [timed(WEALTH_FRAME, 1095), counted(DOUBLE_CARD, 5)],
    },
    ...steps,
    // Its game has no tables here, so the grand prize does without it.
    { id: 6, name: '休闲游戏完成3局', ...played(NXWTB), target: 3, goal: hands(NXWTB), items: [gold(3000)] },
  ],
  stateOf('giftTasks', noProgress),
);

export const giftTasksRun = (player: Player): boolean => isWithinDays(player, DAYS);

const period = (player: Player) => ({
  starttime: daysFor(player, DAYS).stime,
  endtime: daysFor(player, DAYS).etime,
  url: player.world.webUrl + GIFT_BANNER,
  tasklist: book.tasks.map((task, sort) => {
    const { name, type, cycle = 1, room } = task;
    const where = { gameid: room?.gameid ?? 0, type2: JSON.stringify(room ?? {}) };
    return { ...book.told(player, task), name, type, cycle, sort, ...where };
  }),
});

function claim(player: Player, id: number) {
  const paid = giftTasksRun(player) ? book.claim(player, id) : '活动已结束';
  return typeof paid === 'string'
    ? { code: 1, msg: paid }
    : { code: 0, msg: '', awards: book.told(player, paid).awards };
}

const script: Script = ({ parameters, player }) => {
  const runs = giftTasksRun(player);
  if (parameters.reqIsHaveTask)
    return reply<typeof readFlagged>('respSkIsHaveTask', { flag: 0, info: Number(runs) });
  if (parameters.reqFetchTaskList)
    return reply<typeof readList>(
      'respSkFetchTaskList',
      runs ? { flag: 0, info: period(player) } : { flag: 1 },
    );
  if (parameters.reqReceiveTaskAwardeFromTaskId)
    return reply<typeof readClaim>('respSkReceiveTaskAwardeFromTaskId', {
      flag: 0,
      info: claim(player, Number(parameters.taskid)),
    });
  return reply<typeof readFlagged>('respSkFetchTaskRedcnt', {
    flag: 0,
    info: runs ? book.claimable(player).length : 0,
  });
};

/** Two weeks of tasks, which together win a grand prize. */
export const giftTasks: Feature = {
  scripts: { [GIFT_SCRIPT]: script },
  start: world => book.count(world, giftTasksRun),
};
