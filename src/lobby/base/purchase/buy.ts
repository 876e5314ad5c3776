import { getScene } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { PayCode } from '#platform/payment/payResults';
import { type Product, paysWithDiamonds } from '#platform/payment/product';
import { type PayCallback, sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { type ZhiFuType, zhiFuType } from '#platform/payment/zhiFuType';
import { inThisVisit } from '#session/visit';
import { askPlayer, showMessage, showToast } from '../boxes/openBoxes';
import { hideWaiting, showWaiting } from '../boxes/waits';
import { HallData } from '../data/hallData';
import { yuanPrice } from './goods';
import {
  giveUp,
  isAnythingOnItsWay,
  isOnItsWay,
  isOrdered,
  isPerhapsPaid,
  noteOrder,
  type Order,
  type Ware,
} from './orders';
import { refreshPurse } from './refreshPurse';
import {
  refusesWhileCutOff,
  refusesWhilePaying,
  type TillOptions,
  TOO_FAST,
  takeTill,
  tellFailure,
  WAIT_SECONDS,
} from './till';

const PAYING = '正在支付中...';
const ARRIVING = '正在发放中...';
/** He has ordered them, and has not seen them yet. */
export const ON_ITS_WAY = '您购买的商品正在发放中，请稍候~';
const NO_RESULT = '网络不稳定，如已支付，商品会自动发放，请稍候~';
/** The store has told nothing at all. */
const SILENCE = '没有收到购买结果，请查看余额后再试';
const BUY_AGAIN = '您有一笔相同的订单还没有支付结果，是否重新购买？';

export interface BuyOptions extends TillOptions {
  /** The screen's name in the analytics of goods. Without it no click is recorded. */
  name?: string;
  /** 1 money, 2 diamonds; the goods' own when absent. */
  paymode?: number;
  /** Goes into the order's `ext`. */
  extra?: object;
  /**
   * The goods are there, and the purse is fresh. The lobby's reward popup follows, unless the answer is true: then the
   * screen has shown the reward itself, or a promise: then it will have. One that has gone answers nothing.
   */
  arrived?: () => unknown;
  /** How a web game wants to be paid. It also takes the result, and tells the player of a failure. */
  webGame?: { payType: ZhiFuType; result: PayCallback };
}

/** Tells the player when the goods, or others that exclude them, are on their way to him. */
export const refusesToSell = (...goods: Ware[]): boolean => tell(isOnItsWay(...goods), goods);

/** The same for goods on a shelf where the next ones take the place of those that are sold. */
export const refusesToSellAnything = (): boolean => tell(isAnythingOnItsWay());

function tell(isSold: boolean, goods?: Ware[]): boolean {
  if (isSold) showToast(isOrdered(goods) ? ON_ITS_WAY : NO_RESULT);
  return isSold;
}

/** Orders goods and pays them. False when nothing was begun: another payment runs, or he can't buy them now. */
export function buy(goods: Product | null | undefined, options: BuyOptions = {}): boolean {
  if (refusesWhileCutOff()) return false;
  if (!goods) showMessage(TOO_FAST);
  if (!goods || refusesToSell(goods) || refusesWhilePaying()) return false;
  if (isPerhapsPaid(goods)) askPlayer(BUY_AGAIN, () => orderAgain(goods, options));
  else order(goods, options);
  return true;
}

/** They may have come while he thought about it. */
function orderAgain(goods: Product, options: BuyOptions): void {
  if (refusesToSell(goods) || !isPerhapsPaid(goods)) return;
  giveUp(goods);
  order(goods, options);
}

function order(goods: Product, options: BuyOptions): void {
  const { name, waitText = PAYING, waitSeconds = WAIT_SECONDS, paymode = goods.paymode, extra } = options;
  const copy = { ...goods, paymode };
  if (name) analyticsController.trackThinkGoods(name, copy);

  const own: Order = {
    goods: String(goods.id),
    time: Date.now(),
    number: '',
    isPaid: false,
    isGivenUp: !!options.webGame,
    arrived: () => arrive(copy, options),
  };
  const scene = getScene();
  const steps = {
    starts() {
      own.leave = takeTill(() => {
        own.leave = undefined;
        own.endWait?.();
        // Without a number it never came to the store, and its own answer will tell more.
        if (own.number) tellSilence(options);
        else showToast(NO_RESULT);
      });
      if (!own.leave) return false;
      noteOrder(own);
      if (waitText) own.endWait = showWaiting(waitText, waitSeconds);
      return true;
    },
    placed(number: string) {
      noteOrder(own, { number });
      // He has sat down at a table meanwhile, and a store would open over his hand.
      return !!own.leave && getScene() === scene;
    },
    atStore: (endWait: () => void) => Object.assign(own, { endWait }),
    abandoned() {
      own.leave?.();
      noteOrder(own, { isOver: true });
    },
  };
  const ended = inThisVisit<Parameters<PayCallback>>((isPaid, code, text) => {
    own.leave?.();
    // The servers have told more: that the goods are there, or why they can't be, and that he gets his money back.
    if (!isPaid && own.isSettled) return;
    // Of two words that differ one was about another payment, and nobody knows which: he is asked before he pays again.
    const isDoubtful = own.isPaid && !isPaid;
    if (isDoubtful) own.leave = undefined;
    const isKnown = code !== PayCode.unreachable && !isDoubtful;
    // A delivery names its order's number; without one it would be awaited for ever.
    if (!own.isSettled) noteOrder(own, { isPaid, isOver: isPaid ? !own.number : isKnown });
    options.webGame?.result(isPaid, code, isKnown ? text : NO_RESULT);
    if (!isPaid && options.webGame) return hideWaiting();
    if (!isKnown) return tellFailure(NO_RESULT);
    if (!isPaid) return tellFailure(text, options);
    refreshPurse(own.number ? undefined : () => own.arrived?.());
    if (waitText && isOnItsWay(copy)) own.endWait = showWaiting(ARRIVING, waitSeconds);
    else hideWaiting();
  });
  const shop = sanFangFuManager.getInstance();
  if (options.webGame) shop.startH5Pay(options.webGame.payType, copy, ended, extra, steps);
  else shop.startPay(zhiFuType.appstore, copy, ended, extra, steps);
}

function tellSilence({ webGame }: BuyOptions): void {
  refreshPurse();
  // He may still be paying, so the game has to go on.
  webGame?.result(false, PayCode.cancelled, SILENCE);
  showToast(SILENCE);
}

function arrive(goods: Product, { arrived, webGame }: BuyOptions): unknown {
  if (!paysWithDiamonds(goods)) HallData.updateLobbyUserCharge(yuanPrice(goods));
  webGame?.result(true, 0, '');
  return arrived?.();
}
