import { analyticsController } from '#framework/analytics/analyticsController';
import { GameConfig } from '#framework/config/gameConfig';
import { MEvents } from '#framework/events/moduleEvent';
import { ProjectConfig } from '#framework/start/projectConfig';
import { openBox } from '#framework/ui/boxes';
import { hideWaiting, showWaiting } from '#framework/ui/waiting';
import { isIOS, isWeChatMode } from '#framework/util/builds';
import { clone } from '#framework/util/values';
import { UserData } from '#session/userData';
import { inThisVisit } from '#session/visit';
import { spg } from '../sdk/spg';
import { thirdSdkManager } from '../sdk/thirdSdkManager';
import { WxUtil } from '../weChat/wxUtil';
import { isSkipCustomerService } from './customerService';
import { payRequest } from './payRequest';
import { FROM_LOGIN, failureText, orderedProduct, PayCode } from './payResults';
import { diamondCost, diamondPrice, PayMode, type Product, type Purchase, paysWithDiamonds } from './product';
import { ORDER_FAILED, type OrderCallback, ReqOrderComp } from './reqOrderComp';
import { EventName, ModuleName } from './sanFangFuModuleConfig';
import { Shops } from './shops';
import { type ZhiFuType, zhiFuType } from './zhiFuType';

/**
 * `code` is the SDK's result, 0 for an order that the server has settled itself, or a refused order's number.
 */
export type PayCallback = (ok: boolean, code: number | string | undefined, text: string) => void;

/** What happens before the result. */
interface PaySteps {
  /** The order goes out now, which a question to the player may have delayed. False holds it back. */
  starts?(): boolean;
  /** The order has a number, under which the goods will come. False when it comes too late to ask him for money. */
  placed?(orderNo: string): boolean;
  /** The store has it, and the player waits. The goods can come although it never tells: then `endWait` is due. */
  atStore?(endWait: () => void): void;
  /** The store wants an order for other goods, so this one has no result. */
  abandoned?(): void;
}

/** A purchase with those who wait for it, so that no late answer reaches the next one's. */
interface Payment extends Purchase {
  reqzhiFuType: ZhiFuType;
  shopExInfo?: object | null;
  cb?: PayCallback | null;
  steps?: PaySteps;
  /** The store's last word on it: whether it is paid. */
  told?: boolean;
}

const bus = MEvents.Module(ModuleName);

/**
 * Every purchase goes from its checks to the order service, with the number of the order on to the store, and ends
 * with the store's result. The goods themselves come from the server.
 */
export class sanFangFuManager extends Shops {
  static readonly EventName = EventName;
  static readonly on = bus.on.bind(bus);
  static readonly onNew = bus.onNew.bind(bus);

  static getInstance(): sanFangFuManager {
    return (globalThis.__sanFangFuManager ??= new sanFangFuManager());
  }

  readonly className = 'sanFangFuManager';
  /** Offers diamonds where no money can be taken, and answers whether it has. The lobby sets it. */
  offersDiamonds = (): boolean => false;

  /** What the store shows, or has shown last. */
  private atStore?: Payment;
  /** All of the run, by their numbers. */
  private readonly _productChargeNoList = new Map<number, Payment>();
  private readonly byOrderNo = new Map<string, Purchase>();
  private readonly orders = new ReqOrderComp();

  init(): void {
    this.clear();
  }

  override clear(): void {
    super.clear();
    this.byOrderNo.clear();
  }

  /** A page can be faster than its product list, and has no product then. */
  startPay(
    reqzhiFuType: ZhiFuType,
    product: Product | null | undefined,
    cb?: PayCallback | null,
    shopExInfo?: object | null,
    steps?: PaySteps,
  ): void {
    WxUtil.payEndCallBack = null;
    if (product && !paysWithDiamonds(product) && isSkipCustomerService(product)) {
      WxUtil.payEndCallBack = cb ?? null;
      return;
    }
    if (!product) return cb?.(false, 0, ORDER_FAILED);
    const payment = this.begin(product, { reqzhiFuType, cb, shopExInfo, steps });
    if (this.checkPayModeEnough(payment)) this.placeOrder(payment);
  }

  /** For purchases inside web games, which need none of the checks. */
  startH5Pay(
    reqzhiFuType: ZhiFuType,
    product: Product,
    cb?: PayCallback | null,
    shopExInfo?: object | null,
    steps?: PaySteps,
  ): void {
    WxUtil.payEndCallBack = null;
    this.placeOrder(this.begin(product, { reqzhiFuType, cb, shopExInfo, steps }));
  }

  private begin(product: Product, waiting: Omit<Payment, keyof Purchase>): Payment {
    const batchno = this._productChargeNoList.size + 1;
    const payment = { ...clone(product), batchno, ...waiting };
    this._productChargeNoList.set(batchno, payment);
    return payment;
  }

  /** A player who has too few diamonds for the goods may pay the same order with money. */
  private checkPayModeEnough(payment: Payment): boolean {
    if (!paysWithDiamonds(payment) || UserData.yb >= diamondCost(payment)) return true;
    if (this.offersDiamonds()) return false;
    const price = diamondPrice(payment);
    const text = `当前钻石不足，是否花费${price / 10}元购买${price}钻石，购买成功后自动购买【${payment.name}】`;
    const inMoney = { ...payment, paymode: PayMode.money };
    const accept = () => isSkipCustomerService(inMoney) || this.placeOrder(payment);
    openBox('messageBox2', { text, ok: accept, cancel: hideWaiting });
    return false;
  }

  private placeOrder(payment: Payment): void {
    if (payment.steps?.starts?.() === false) return;
    const answered: OrderCallback = (...answer) => this.reqOrderCB(payment, ...answer);
    this.orders.reqOrder(payment, inThisVisit(answered), payment.reqzhiFuType, payment.shopExInfo);
  }

  private reqOrderCB(
    placed: Payment,
    ...[ok, orderNo, text, { paymode, batchno }]: Parameters<OrderCallback>
  ): void {
    const payment = this._productChargeNoList.get(Number(batchno)) ?? placed;
    const takesMoney = !paymode || Number(paymode) === PayMode.money;
    // Whoever pays money without an order gets no goods. What the service has settled itself is paid already.
    if (!ok || (takesMoney && !orderNo)) {
      payment.cb?.(false, orderNo, ok ? ORDER_FAILED : text);
      return;
    }
    const orderid = String(orderNo ?? '');
    this.byOrderNo.set(orderid, payment);
    const isInTime = payment.steps?.placed?.(orderid) ?? true;
    analyticsController.trackPayThinkGoods(orderid, takesMoney);
    if (takesMoney && !isInTime) payment.cb?.(false, orderNo, ORDER_FAILED);
    else if (takesMoney) this.onPay({ ...payment, orderid });
    else payment.cb?.(true, 0, `paymode=${paymode}`);
  }

  private onPay(payment: Payment): void {
    const endWait = showWaiting('正在支付中~', 60);
    payment.steps?.atStore?.(endWait);
    const sdk = thirdSdkManager.getInstance();
    sdk.addThirdSdkListener(this.onPayCB);
    this.atStore = payment;
    const request = payRequest(payment, payment.reqzhiFuType);
    sdk.pay(request);
    if (isWeChatMode() || spg.isValid) return;
    // Nobody here can take money. During development the page may offer a store that pretends to.
    const isDeveloped = ProjectConfig.mode !== ProjectConfig.MODE.RELEASE;
    const report = (code: number, message: string) => this.settle(payment, code, message);
    if (isDeveloped && globalThis.practiceStore) globalThis.practiceStore.pay(request, report);
    else report(PayCode.failed, '');
  }

  /** Hears every result of the native layer, and is known there by its name. */
  readonly onPayCB = (code: number, message: string): void => {
    if (code === PayCode.failed && message === FROM_LOGIN) return;
    if (code < PayCode.paid || code > PayCode.last) return;
    console.log('onPayCB', code);
    // The store names no payment, but shows one at a time. A late word on an earlier one is taken for the latest's, too,
    // until the next word corrects it.
    this.settle(this.atStore, code, message);
  };

  private settle(payment: Payment | undefined, code: number, message: string): void {
    const isOrdered = code === PayCode.ordered || code === PayCode.orderedAgain;
    const product = isOrdered && orderedProduct(message);
    if (product) {
      if (payment?.told === undefined) payment?.steps?.abandoned?.();
      return this.startPay(zhiFuType.appstore, product, () => hideWaiting());
    }
    const isPaid = code === PayCode.paid;
    // A store may tell the same more than once.
    if (!payment || payment.told === isPaid) return;
    payment.told = isPaid;
    payment.cb?.(isPaid, code, isPaid ? message : failureText(code, message));
    if (isPaid) reportPayment(payment);
  }

  /** What the delivery popup shows beside the goods of an order. */
  getProductShowAwardEx(orderNo: string): unknown {
    return this.byOrderNo.get(orderNo)?.awardShowExt;
  }

  delThirdSdkListener(): void {
    thirdSdkManager.getInstance().delThirdSdkListener(this.onPayCB);
  }
}

function reportPayment({ orderid, parprice }: Purchase): void {
  const name = 'talkingdata_onPay';
  const sdk = thirdSdkManager.getInstance();
  if (isIOS() || !sdk.isSupportFunction(name)) return;
  sdk.thirdSdkInvoke(name, [UserData.numId, orderid, parprice, 'CNY', GameConfig.channeltype]);
}

declare global {
  /** One for all bundles. */
  var __sanFangFuManager: sanFangFuManager | undefined;
  /** Only the page of a practice build has one. */
  var practiceStore:
    | { pay(request: { ext: string }, report: (code: number, message: string) => void): void }
    | undefined;
}
