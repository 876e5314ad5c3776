import { isSoldOut, TASK_STATUS } from '#lobby/features/season/treasure/define';
import type { readInfo, readLog, readOutcome } from '#lobby/features/season/treasure/records';
import { untilMidnight } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import type { Player } from '../../../gateway/Player';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { TOKEN_NAME } from './awards';
import { box, buyBoxes, draw } from './draws';
import { huntOf, huntTodayOf, isOpenFor, type Outcome, timesFor } from './hunt';
import { pool } from './pool';
import { claimTask, countTasks, tasksOf } from './tasks';
import { claimThreshold, thresholdsOf } from './thresholds';
import { exchange, shopOf } from './tokenShop';

function recordOf(player: Player) {
  const { beads, draws, tokens } = huntOf(player);
  const { free } = huntTodayOf(player);
  const [task_list, acc_list, exchange_list] = [tasksOf(player), thresholdsOf(player), shopOf(player)];
  const page1 = {
    red_dot: Number(free > 0),
    box_info: box,
    bead_num: beads,
    free_num: free,
    free_countdown: free ? 0 : untilMidnight(player.world),
    prize_list: pool,
  };
  const canClaim = [...task_list, ...acc_list].some(({ status }) => status === TASK_STATUS.AVAILABLE);
  const page2 = { red_dot: Number(canClaim), acc_num: draws, task_list, acc_list };
  const canBuy = exchange_list.some(entry => !isSoldOut(entry) && entry.need <= tokens);
  const page3 = { red_dot: Number(canBuy), token_num: tokens, exchange_list };
  const red_dot = page1.red_dot + page2.red_dot + page3.red_dot;
  return { ...timesFor(player), red_dot, token_name: TOKEN_NAME, page1, page2, page3 };
}

/** A request with one number. What it leads to answers its data, or why nothing was done. */
const action = (field: string, act: (player: Player, value: number) => Outcome) =>
  forSession((player, fields) => {
    const outcome = isOpenFor(player) ? act(player, Number(fields[field])) : '活动已结束';
    return typeof outcome === 'string' ? refused(outcome) : accepted<typeof readOutcome>(outcome);
  });

/** The treasure hunt. Its record is told also after the end, so that the lobby takes its button away. */
export const treasure: Feature = {
  start: countTasks,
  pages: {
    'GET /202211/sktb/info': forSession(player => accepted<typeof readInfo>(recordOf(player))),
    'GET /202211/sktb/lotterylog': forSession(player =>
      accepted<typeof readLog>({ list: huntOf(player).log }),
    ),
    'POST /202211/sktb/buybox': action('count', buyBoxes),
    'POST /202211/sktb/lottery': action('count', draw),
    'POST /202211/sktb/gettaskaward': action('id', claimTask),
    'POST /202211/sktb/getaccaward': action('num', claimThreshold),
    'POST /202211/sktb/exchange': action('id', exchange),
  },
};
