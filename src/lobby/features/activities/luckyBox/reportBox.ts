import { TK_ID } from '#framework/analytics/ids';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { BOX_PRICES, openBoxOf } from './box';
import { luckyBoxController } from './luckyBoxController';

const events = {
  show: [TK_ID.ZW_TK_EVENT_LUCKBOX_SHOW, '幸运宝盒 展示'],
  buy: [TK_ID.ZW_TK_EVENT_LUCKBOX_BUY, '幸运宝盒 购买'],
  again: [TK_ID.ZW_TK_EVENT_LUCKBOX_AGAIN, '幸运宝盒 再摇一次'],
  close: [TK_ID.ZW_TK_EVENT_LUCKBOX_CLOSE, '幸运宝盒 关闭'],
  goBuy: [TK_ID.ZW_TK_EVENT_LUCKBOX_GOBUY, '幸运宝盒 去购买'],
  think: [TK_ID.ZW_TK_EVENT_LUCKBOX_THINK, '幸运宝盒 我再想想'],
} as const;

/** Each price has an event id of its own. */
export function reportBox(what: keyof typeof events): void {
  const [id, label] = events[what];
  const { page } = luckyBoxController.known;
  const box = openBoxOf(page);
  if (box) {
    const { pid, price, discount, gold, ext } = box;
    const awards = JSON.stringify(ext.awards);
    reportEvent(id + BOX_PRICES.indexOf(price) + 1, label + pid, { discount, gold, awards });
  } else if (page) reportEvent(id, `${label}未摇奖 关闭`);
}
