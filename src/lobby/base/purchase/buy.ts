import { analyticsController } from '#framework/analytics/analyticsController';
import { type Product, paysWithDiamonds } from '#platform/payment/product';
import { UNANSWERED } from '#platform/payment/reqOrderComp';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { zhiFuType } from '#platform/payment/zhiFuType';
import { inThisVisit } from '#session/visit';
import { showMessage, showToast } from '../boxes/openBoxes';
import { hideWaiting, showWaiting } from '../boxes/waits';
import { HallData } from '../data/hallData';
import { yuanPrice } from './goods';
import { isOnItsWay, noteOrder, noteWord, type Order, type Ware } from './orders';
import { refreshPurse } from './refreshPurse';
import { canPay, NO_ANSWER, type TillOptions, TOO_FAST, takeTill, tellFailure, WAIT_SECONDS } from './till';

const PAYING = '正在支付中...';
const ARRIVING = '正在发放中...';
/** He has paid, and the goods have not come yet. */
export const ON_ITS_WAY = '您购买的商品正在发放中，请稍候~';

export interface BuyOptions extends TillOptions {
  /** The screen's name in the analytics of goods. Without it no click is recorded. */
  name?: string;
  /** 1 money, 2 diamonds; the goods' own when absent. */
  paymode?: number;
  /** Goes into the order's `ext`. */
  extra?: object;
  /**
   * The goods are there, and the purse is fresh. The lobby's reward popup follows, unless the answer is true: then the
   * screen has shown the reward itself. One that has gone answers nothing.
   */
  arrived?: () => unknown;
}

/** False when the goods, or others that exclude them, are on their way to the player. He is told. */
export function canBuy(...goods: Ware[]): boolean {
  const isSold = isOnItsWay(...goods);
  if (isSold) showToast(ON_ITS_WAY);
  return !isSold;
}

/** Orders goods and pays them. False when nothing was begun: another payment runs, or he can't buy them now. */
export function buy(goods: Product | null | undefined, options: BuyOptions = {}): boolean {
  if (!goods) showMessage(TOO_FAST);
  if (!goods || !canBuy(goods) || !canPay()) return false;
  const { name, waitText = PAYING, waitSeconds = WAIT_SECONDS, paymode = goods.paymode, extra } = options;
  const copy = { ...goods, paymode };
  if (name) analyticsController.trackThinkGoods(name, copy);

  const order: Order = {
    goods: String(goods.id),
    time: Date.now(),
    word: 'placed',
    arrived: () => arrive(copy, options),
  };
  const steps = {
    starts() {
      order.leave = takeTill(() => tellUnanswered(order));
      if (!order.leave) return false;
      noteOrder(order);
      if (waitText) order.endWait = showWaiting(waitText, waitSeconds);
      return true;
    },
    placed: (number: string) => noteWord(order, 'placed', number),
    atStore: (endWait: () => void) => Object.assign(order, { endWait }),
    abandoned() {
      order.leave?.();
      noteWord(order, 'refused');
    },
  };
  const ended = inThisVisit((isPaid: boolean, code: unknown, text: string) => {
    if (!isPaid && code === UNANSWERED && paysWithDiamonds(copy)) return tellUnanswered(order);
    order.leave?.();
    noteWord(order, isPaid ? 'paid' : 'refused');
    if (!isPaid) return tellFailure(text, options);
    refreshPurse();
    if (waitText && isOnItsWay(copy)) order.endWait = showWaiting(ARRIVING, waitSeconds);
    else hideWaiting();
  });
  sanFangFuManager.getInstance().startPay(zhiFuType.appstore, copy, ended, extra, steps);
  return true;
}

function arrive(goods: Product, { arrived }: BuyOptions): unknown {
  if (!paysWithDiamonds(goods)) HallData.updateLobbyUserCharge(yuanPrice(goods));
  return arrived?.();
}

/** Nothing can be bought before the purse shows what was taken. */
function tellUnanswered(order: Order): void {
  noteWord(order, 'unknown');
  refreshPurse(() => {
    order.leave?.();
    // The goods may have come meanwhile.
    if (order.word === 'unknown') tellFailure(NO_ANSWER, {});
  });
}
