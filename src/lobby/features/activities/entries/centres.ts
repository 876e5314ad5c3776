import { TK_ID } from '#framework/analytics/ids';
import { type Entry, picture } from '#lobby/base/entries/entry';
import { activityController } from '../notices/activityController';

export const activityEntry = {
  name: 'actNode',
  text: '活动',
  icon: picture('lantern'),
  isAlways: true,
  dot: 'actRedPointNode',
  opens: { screen: 'activityLayer', sells: true, moves: true },
  start(tile) {
    activityController.follow(tile, { activityRedPoint: (count = 0) => tile.showDot(count !== 0) });
  },
} satisfies Entry;

export const welfareEntry = {
  name: 'fuliBtn',
  text: '福利',
  icon: 'gift',
  isAlways: true,
  opens: {
    screen: 'fuLiLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_AWARD, '点击福利ICON'],
    click: '5：点击福利ICON',
    moves: true,
  },
} satisfies Entry;

/** No build shows it. */
export const noticeEntry = {
  name: 'updateNoticeNode',
  text: '公告',
  icon: 'sound',
  opens: { screen: 'updateNotice', moves: true },
} satisfies Entry;
