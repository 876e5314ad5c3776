import { analyticsController } from '#framework/analytics/analyticsController';
import { pfbm } from '#framework/ui/pfbm';
import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { zhiFuType } from '#platform/payment/zhiFuType';
import { showMessage } from '../boxes/openBoxes';
import { hideWaiting, showWaiting } from '../boxes/waits';
import { whenDelivered } from './deliveries';
import { refreshLobbyPurse, refreshPurse } from './refreshPurse';
import { type TillOptions, TOO_FAST, takeTill, tellFailure, WAIT_SECONDS } from './till';

const PAYING = '正在支付中...';

export interface BuyOptions extends TillOptions {
  /** 1 money, 2 diamonds; the goods' own when absent. */
  paymode?: number;
  /** The screen shows the reward itself, so the delivery of this order gets no popup. */
  ownReward?: boolean;
  /** Goes into the order's `ext`. */
  extra?: object;
  /** The money was taken. */
  success?: () => void;
  /** The goods are there. No other purchase begins before, unless they take more than a minute. */
  delivered?: () => void;
}

/** Orders goods and pays them. False when nothing was begun: another purchase runs, or the goods are not there yet. */
export function buy(goods: Product | null | undefined, options: BuyOptions = {}): boolean {
  if (!goods) showMessage(TOO_FAST);
  const leave = goods && takeTill();
  if (!leave) return false;
  const { name, waitText = PAYING, waitSeconds = WAIT_SECONDS, paymode = goods.paymode, ownReward } = options;
  const copy = { ...goods, paymode, ownReward };
  if (waitText) showWaiting(waitText, waitSeconds);
  if (name) analyticsController.trackThinkGoods(name, copy);
  const ended = (isPaid: boolean, _code: unknown, text: string, order = '') => {
    const { delivered } = options;
    if (!isPaid || !delivered) leave();
    if (!isPaid) return tellFailure(text, options);
    succeed(options);
    if (!delivered) return;
    whenDelivered(order, () => {
      leave();
      hideWaiting();
      refreshPurse();
      delivered();
    });
  };
  sanFangFuManager.getInstance().startPay(zhiFuType.appstore, copy, ended, options.extra, leave);
  return true;
}

function succeed(options: BuyOptions): void {
  const { ownReward, waitText = PAYING, waitSeconds = WAIT_SECONDS, delivered, success } = options;
  // The delivery ends the wait. Should it not come, the minute that the store was given is too long.
  if (!waitText || (ownReward && !delivered)) hideWaiting();
  else if (pfbm.isShow('waitingLayer')) showWaiting(waitText, waitSeconds);
  refreshLobbyPurse();
  success?.();
}
