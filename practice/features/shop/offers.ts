import { DAY } from '../../gateway/clock';
import { reply, type Scripts } from '../../gateway/scripts';
import type { Pages } from '../../gateway/web/pages';
import { activityPage } from '../common/activityPage';
import { begunFor, isNewcomer, leftOf } from '../common/offerTimes';

const MYSTERY_GIFT_TIME = 2 * DAY;

export const offerScripts: Scripts = {
  // The mystery gift: 0 when it is offered.
  7821: ({ player }) => reply('respIsBuy_7821', { flag: isNewcomer(player) ? 0 : 1 }),
  // The mascot's chat pack: 0 when it is offered.
  7840: () => reply('respSkXNLayer', { flag: 1 }),
};

export const offerPages: Pages = {
  // The day's special offer.
  'GET /api/1': activityPage(() => null),
  // Cards for a week and a month.
  'GET /api/721': activityPage(() => ({
    showTab: 'week',
    weekCard: { isBuy: 0, redDot: 0 },
    monthCard: { isBuy: 0, redDot: 0 },
  })),
  // The mystery gift.
  'GET /202212/layerpacket/page': activityPage(player => ({
    productid: 1,
    price: 6,
    unit: 10_000,
    rate: 2,
    state: 0,
    lastbuytime: 0,
    cooldowntime: 0,
    seconds: leftOf(player, MYSTERY_GIFT_TIME),
    stime: begunFor(player) - DAY,
    etime: begunFor(player) + MYSTERY_GIFT_TIME,
  })),
};
