import { DAY, now } from '../clock';
import { begunFor, isNewcomer } from '../offerTimes';
import type { Player } from '../Player';
import { refused, sessionIn } from './forPlayer';
import type { Page } from './startWeb';

/** These pages know the player by the session in the address alone. */
const page =
  (data: (since: number) => unknown, isOpen = (_: Player) => true): Page =>
  (query, { players }) => {
    const player = players.withSession(sessionIn(query.get('ssid') ?? ''));
    if (!player) return refused('登录信息已失效');
    return isOpen(player) ? { code: 0, data: data(begunFor(player)) } : refused('活动未开放');
  };

const hasComeBack = (player: Player): boolean => !isNewcomer(player);

const newcomer = (since: number) => ({
  ...{ isGet: 0, redDot: 1, sTime: since, eTime: since + 5 * DAY },
  countdown: since + 5 * DAY - now(),
});

/** What the lobby shows of the activities: whether they are open, until when, and what waits there. */
export const activities: Readonly<Record<string, Page>> = {
  // The day's special offer.
  'GET /api/1': page(() => null),
  // The shaking game.
  'GET /api/696': page(() => ({
    ...{ isBuy: 0, freeLeft: 1, taskLeft: 0, taskNum: 1, taskMax: 5, countdown: 0 },
  })),
  'GET /api/700': page(newcomer, isNewcomer),
  // Cards for a week and a month.
  'GET /api/721': page(() => ({
    showTab: 'week',
    weekCard: { isBuy: 0, redDot: 0 },
    monthCard: { isBuy: 0, redDot: 0 },
  })),
  // Awards for visits, purchases and tasks.
  'GET /y22/q2/fb/red': page(
    () => [
      { amid: 692, red: 1 },
      { amid: 694, red: 0 },
    ],
    hasComeBack,
  ),
  // The battle pass.
  'GET /202209/skksl/reddot': page(() => ({ season: 3, status: 1, reddot: 1 })),
  // The treasure hunt.
  'GET /202211/sktb/info': page(since => ({
    ...{ stime: since - DAY, etime: since + 7 * DAY, red_dot: 1, token_name: '福签' },
  })),
  // The lucky box.
  'GET /202303/skluckybox/show': page(() => null),
  // The mystery gift.
  'GET /202212/layerpacket/page': page(since => ({
    ...{ productid: 1, price: 6, unit: 10_000, rate: 2, state: 0, lastbuytime: 0, cooldowntime: 0 },
    ...{ seconds: since + 2 * DAY - now(), stime: since - DAY, etime: since + 2 * DAY },
  })),
  // The day's tasks: how many rewards wait.
  'GET /skdailytask/gettasklist': page(() => ({ red: 2, task: [] })),
};
