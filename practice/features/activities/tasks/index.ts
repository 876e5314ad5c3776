import { GameIDList } from '#lobby/base/data/gameIDList';
import type { readClaim, readList } from '#lobby/features/activities/tasks/taskController';
import { dailyStateOf } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import { counted, gold } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { ROSE, TEA, WELFARE_COUPON } from '../../../gateway/props';
import { reply } from '../../../gateway/scripts';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { hands, purchases, wins } from '../../common/goals';
import { awardList } from './awardList';
import { noProgress, TaskBook } from './TaskBook';

const { VQSK, TPMJ } = GameIDList;
const SHOP = 0;
const ANY_GAME = 42108;
/** It has no tables here, so the client leaves its task out. */
const ABSENT_GAME = 42205;

const book = new TaskBook(
  [
    {
      name: '任意金币场完成3局',
      gameid: ANY_GAME,
      target: 3,
      goal: hands(),
      items: [gold(3000), counted(WELFARE_COUPON, 2)],
    },
    {
      name: '双扣金币场获胜2局',
      gameid: VQSK,
      target: 2,
      goal: wins(VQSK),
      items: [gold(5000), counted(ROSE, 2)],
    },
    {
      name: '麻将金币场完成2局',
      gameid: TPMJ,
      target: 2,
      goal: hands(TPMJ),
      items: [gold(2000), counted(TEA, 2)],
    },
    { name: '商城任意购买1次', gameid: SHOP, target: 1, goal: purchases, items: [gold(12_000)] },
    {
      name: '休闲游戏完成1局',
      gameid: ABSENT_GAME,
      target: 1,
      goal: hands(ABSENT_GAME),
      items: [gold(1000)],
    },
  ].map((task, i) => ({ id: i + 1, ...task })),
  dailyStateOf('dailyTasks', noProgress),
);

const listFor = (player: Player) =>
  book.tasks.map(task => ({ ...book.told(player, task), name: task.name, gameid: task.gameid }));

/** The tasks of each day. */
export const dailyTasks: Feature = {
  start: world => book.count(world),
  // The lobby asks this beside the list, and doesn't look at the answer.
  scripts: { 7761: () => reply('respSkNone') },
  pages: {
    'GET /skdailytask/gettasklist': forSession((player, { red }) =>
      accepted<typeof readList>(
        Number(red) ? { red: book.claimable(player).length } : { task: listFor(player) },
      ),
    ),
    'POST /skdailytask/gettaskawards': forSession((player, { index }) => {
      const paid = book.claim(player, Number(index));
      return typeof paid === 'string'
        ? refused(paid)
        : accepted<typeof readClaim>({ index: paid.id, awards: awardList(paid.items) });
    }),
  },
};
