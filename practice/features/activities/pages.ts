import { DAY } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import type { Pages } from '../../gateway/web/pages';
import { activityPage } from '../common/activityPage';
import { begunFor, isNewcomer, leftOf } from '../common/offerTimes';

const NEWCOMER_TIME = 5 * DAY;

const hasComeBack = (player: Player): boolean => !isNewcomer(player);

const newcomer = (player: Player) => ({
  isGet: 0,
  redDot: 1,
  sTime: begunFor(player),
  eTime: begunFor(player) + NEWCOMER_TIME,
  countdown: leftOf(player, NEWCOMER_TIME),
});

/** What the lobby shows of the activities: whether they are open, until when, and what waits there. */
export const pages: Pages = {
  // The shaking game.
  'GET /api/696': activityPage(() => ({
    isBuy: 0,
    freeLeft: 1,
    taskLeft: 0,
    taskNum: 1,
    taskMax: 5,
    countdown: 0,
  })),
  'GET /api/700': activityPage(newcomer, isNewcomer),
  // Awards for visits, purchases and tasks.
  'GET /y22/q2/fb/red': activityPage(
    () => [
      { amid: 692, red: 1 },
      { amid: 694, red: 0 },
    ],
    hasComeBack,
  ),
  // The lucky box.
  'GET /202303/skluckybox/show': activityPage(() => null),
  // The day's tasks: how many rewards wait.
  'GET /skdailytask/gettasklist': activityPage(() => ({ red: 2, task: [] })),
};
