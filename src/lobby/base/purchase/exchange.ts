import { analyticsController } from '#framework/analytics/analyticsController';
import { hideWaiting, showWaiting } from '../boxes/waits';
import { propExchangeController } from './propExchangeController';
import { recountTasks } from './recountTasks';
import { refreshPurse } from './refreshPurse';
import { type TillOptions, takeTill, tellFailure, WAIT_SECONDS } from './till';

export interface ExchangeOptions extends TillOptions {
  /** What the analytics are told was clicked. */
  goods?: Parameters<typeof analyticsController.trackThinkGoods>[1];
  count?: number;
  /** The prop id of a voucher to spend. */
  voucher?: number;
  /** Stands in for a refusal without words, such as a time-out. */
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
  propExchangeController.reqExhcangeProp(id, voucher, count, ({ code, message }) => {
    leave();
    if (code !== 0) return tellFailure(message || defaultFailure, options);
    hideWaiting();
    analyticsController.trackPayThinkGoods(0);
    refreshPurse();
    recountTasks();
    success?.(message || '购买成功');
  });
  return true;
}
