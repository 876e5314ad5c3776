import { analyticsController } from '#framework/analytics/analyticsController';
import { hideWaiting, showWaiting } from '../boxes/waits';
import { propExchangeController } from './propExchangeController';
import { recountTasks } from './recountTasks';
import { refreshPurse } from './refreshPurse';
import { type TillOptions, takeTill, tellFailure, WAIT_SECONDS } from './till';

/** The purchase may have gone through all the same, and must not be made twice. */
const NO_ANSWER = '没有收到购买结果，请查看余额后再试';

export interface ExchangeOptions extends TillOptions {
  /** What the analytics are told was clicked. */
  goods?: Parameters<typeof analyticsController.trackThinkGoods>[1];
  count?: number;
  /** The prop id of a voucher to spend. */
  voucher?: number;
  /** Stands in for a refusal without words. */
  defaultFailure?: string;
  /** Gets the service's words. No delivery follows, so showing something is up to the screen. */
  success?: (message: string) => void;
}

/** Buys at the exchange, by a prop's `exchangeid` or the `ext.exchange` of goods. False while another purchase runs. */
export function exchange(id: number, options: ExchangeOptions = {}): boolean {
  const leave = takeTill();
  if (!leave) return false;
  const { name, goods = { id }, waitText = '正在购买中...', waitSeconds = WAIT_SECONDS } = options;
  const { count = 1, voucher, defaultFailure = '购买失败，请稍后再试！', success } = options;
  if (waitText) showWaiting(waitText, waitSeconds);
  if (name) analyticsController.trackThinkGoods(name, goods);
  propExchangeController.reqExhcangeProp(id, voucher, count, ({ code, message, describe }) => {
    leave();
    refreshPurse();
    if (code !== 0) return tellFailure(message || (describe ? NO_ANSWER : defaultFailure), options);
    hideWaiting();
    analyticsController.trackPayThinkGoods(0);
    recountTasks();
    success?.(message || '购买成功');
  });
  return true;
}
