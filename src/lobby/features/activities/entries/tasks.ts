import { TK_ID } from '#framework/analytics/ids';
import { isAndroidGW, isTPMJ, isXiaoMi } from '#framework/util/builds';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { type Entry, picture } from '#lobby/base/entries/entry';
import type { EntryTile } from '#lobby/base/entries/entryTile';
import { LOADING, open, tap, type Way } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { keepFresh, onArrival } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readFlagged } from '#lobby/base/requests/payload';
import { eachDay } from '#session/newDay';
import { huiKuiActController } from '../feedback/huiKuiActController';
import { GIFT_SCRIPT } from '../giftTasks/wire';
import { taskController } from '../tasks/taskController';

const TASK_SCRIPT = 7761;

const tasks = {
  screen: 'Task',
  event: [TK_ID.ZW_TK_EVENT_BTN_HALL_TASK, '点击任务ICON'],
  click: '4：点击任务ICON',
  sells: true,
  wait: LOADING,
  moves: true,
} satisfies Way;

/** The day's tasks. */
export const taskEntry = {
  name: 'taskBtn',
  text: '任务',
  icon: 'task',
  isAlways: true,
  dot: 'taskRedPointNode',
  counts: true,
  opens(tile) {
    tap(tasks);
    showWaiting(tasks.wait);
    taskController.getTaskListInfo(0, () => {
      if (!tile.isValid) return;
      hideWaiting();
      open(tasks);
    });
  },
  start(tile) {
    keepFresh(tile, () => countTasks(tile));
    lobbyAwardController.onReqLobbyAward({ reqType: 'getInfo' }, TASK_SCRIPT);
  },
  hears: tile => ({ updateTaskRedPoint: (count = 0): void => tile.showCount(count) }),
} satisfies Entry;

function countTasks(tile: EntryTile): void {
  taskController.getTaskListInfo(1, (_, data) => data && tile.showCount(data.red));
}

/** Tasks for a large gift. */
export const giftTaskEntry = {
  name: 'attractTaskBtn',
  text: '礼包',
  icon: picture('envelope'),
  dot: 'attractTaskRed',
  calls: true,
  opens: { screen: 'attractTask' },
  start(tile) {
    lobbyAwardController.follow(tile, {
      respSkIsHaveTask(reply) {
        const { flag, info } = readFlagged(reply);
        const isOffered = flag === 0 && info === 1;
        tile.show(isOffered);
        if (isOffered) tile.offerOnce(() => lobbyPopUpController.addPopLayer('attractTask'));
      },
      respSkFetchTaskRedcnt(reply) {
        const { flag, info } = readFlagged(reply);
        tile.showDot(flag === 0 && info >= 1);
      },
    });
    if (isTPMJ() && isXiaoMi()) return;
    eachDay(tile, () => {
      lobbyAwardController.onReqLobbyAward({ reqIsHaveTask: 1 }, GIFT_SCRIPT);
      countGiftTasks();
    });
    onArrival(tile, countGiftTasks);
  },
} satisfies Entry;

function countGiftTasks(): void {
  lobbyAwardController.onReqLobbyAward({ reqFetchTaskRedcnt: 1 }, GIFT_SCRIPT);
}

/** Awards for visits, purchases and tasks. */
export const feedbackAwardEntry = {
  name: 'huiKuiActNode',
  text: '回馈',
  icon: picture('heart'),
  dot: 'huiKuiActRedNode',
  opens: { screen: 'huiKuiAct' },
  start(tile) {
    huiKuiActController.follow(tile, {
      getAllActInfo(awards) {
        tile.show(awards.length > 0);
        tile.showDot(awards.some(({ red }) => red > 0));
        if (!awards.length) lobbyPopUpController.withdraw('huiKuiAct');
      },
    });
    if (!isAndroidGW()) return;
    eachDay(tile, () =>
      huiKuiActController.getAllActInfo(({ code, data }) => {
        if (code === 0 && data?.length) tile.offerOnce(() => lobbyPopUpController.addPopLayer('huiKuiAct'));
      }),
    );
    // For the dot alone: nothing opens after a purchase.
    onArrival(tile, () => huiKuiActController.getAllActInfo());
  },
} satisfies Entry;
