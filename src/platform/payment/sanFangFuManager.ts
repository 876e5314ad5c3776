import { analyticsController } from '#framework/analytics/analyticsController';
import { GameConfig } from '#framework/config/gameConfig';
import { MEvents } from '#framework/events/moduleEvent';
import { ProjectConfig } from '#framework/start/projectConfig';
import { pfbm } from '#framework/ui/pfbm';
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
 * `code` is the SDK's result, 0 for an order that the server has settled itself, or a refused order's number. What was
 * paid is delivered under the number of its `order`.
 */
type PayCallback = (ok: boolean, code: number | string | undefined, text: string, order?: string) => void;

/** How a purchase begins. A page can be faster than its product list, and has no product then. */
type PayArguments = [
  payType: ZhiFuType,
  product: Product | null | undefined,
  cb?: PayCallback | null,
  extraInfo?: object | null,
  /** Called instead of `cb` when no order will be placed. */
  abandoned?: () => void,
];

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

  // The current purchase, and by their numbers all of the run.
  private purchase?: Purchase;
  private reqzhiFuType: ZhiFuType = zhiFuType.none;
  private shopExInfo?: object | null;
  private payCb?: PayCallback | null;
  private readonly _productChargeNoList = new Map<number, Purchase>();
  private readonly byOrderNo = new Map<string, Purchase>();
  private readonly orders = new ReqOrderComp();

  init(): void {
    this.clear();
  }

  override clear(): void {
    super.clear();
    this.byOrderNo.clear();
  }

  startPay(...[payType, product, cb, extraInfo, abandoned]: PayArguments): void {
    WxUtil.payEndCallBack = null;
    if (product && !paysWithDiamonds(product) && isSkipCustomerService(product)) {
      WxUtil.payEndCallBack = cb ?? null;
      abandoned?.();
      return;
    }
    const purchase = this.begin(payType, product, cb, extraInfo);
    if (purchase && this.checkPayModeEnough(purchase, abandoned)) this.placeOrder(purchase);
  }

  /** For purchases inside web games, which need none of the checks. */
  startH5Pay(...args: PayArguments): void {
    WxUtil.payEndCallBack = null;
    const purchase = this.begin(...args);
    if (purchase) this.placeOrder(purchase);
  }

  private begin(...[payType, product, cb, extraInfo]: PayArguments): Purchase | null {
    this.payCb = cb;
    if (!product) {
      this.finish(false, 0, ORDER_FAILED);
      return null;
    }
    const batchno = this._productChargeNoList.size + 1;
    const purchase = { ...clone(product), batchno };
    this._productChargeNoList.set(batchno, purchase);
    this.purchase = purchase;
    this.reqzhiFuType = payType;
    this.shopExInfo = extraInfo;
    return purchase;
  }

  /** A player who has too few diamonds for the goods may pay the same order with money. */
  private checkPayModeEnough(purchase: Purchase, abandoned?: () => void): boolean {
    if (!paysWithDiamonds(purchase) || UserData.yb >= diamondCost(purchase)) return true;
    if (this.offersDiamonds()) {
      abandoned?.();
      return false;
    }
    const price = diamondPrice(purchase);
    const text = `当前钻石不足，是否花费${price / 10}元购买${price}钻石，购买成功后自动购买【${purchase.name}】`;
    const accept = () => this.placeOrder(purchase);
    const decline = () => {
      hideWaiting();
      abandoned?.();
    };
    pfbm
      .async()
      .ui('messageBox2')
      .show()
      .callFun(['messageBoxLayer'], 'setContent', text, accept, decline)
      .autoTop();
    return false;
  }

  private placeOrder(purchase: Purchase): void {
    this.orders.reqOrder(purchase, inThisVisit(this.reqOrderCB), this.reqzhiFuType, this.shopExInfo);
  }

  private readonly reqOrderCB: OrderCallback = (ok, orderNo, text, { paymode, batchno }) => {
    if (!ok) {
      this.finish(false, orderNo, text);
      return;
    }
    const purchase = this._productChargeNoList.get(Number(batchno)) ?? this.purchase;
    if (orderNo && purchase) this.byOrderNo.set(String(orderNo), purchase);
    if (paymode && Number(paymode) !== PayMode.money) {
      analyticsController.trackPayThinkGoods(text);
      this.finish(true, 0, `paymode=${paymode}`, String(orderNo));
      return;
    }
    // Whoever pays without an order gets no goods.
    if (!orderNo || !purchase) {
      this.finish(false, orderNo, ORDER_FAILED);
      return;
    }
    analyticsController.trackPayThinkGoods(orderNo, true);
    this.onPay({ ...purchase, orderid: String(orderNo) });
  };

  private onPay(purchase: Purchase): void {
    showWaiting('正在支付中~', 60);
    const sdk = thirdSdkManager.getInstance();
    sdk.addThirdSdkListener(this.onPayCB);
    this.purchase = purchase;
    const request = payRequest(purchase, this.reqzhiFuType);
    sdk.pay(request);
    if (isWeChatMode() || spg.isValid) return;
    // Nobody here can take money. During development the page may offer a store that pretends to.
    const isDeveloped = ProjectConfig.mode !== ProjectConfig.MODE.RELEASE;
    if (isDeveloped && globalThis.practiceStore) globalThis.practiceStore.pay(request, this.onPayCB);
    else this.onPayCB(PayCode.failed, '');
  }

  /** Hears every result of the native layer, and is known there by its name. */
  readonly onPayCB = (code: number, message: string): void => {
    if (code === PayCode.failed && message === FROM_LOGIN) return;
    if (code < PayCode.paid || code > PayCode.last) return;
    console.log('onPayCB', code);
    if (code === PayCode.paid) {
      const { purchase } = this;
      this.finish(true, code, message, purchase?.orderid);
      if (purchase) reportPayment(purchase);
      return;
    }
    const isOrdered = code === PayCode.ordered || code === PayCode.orderedAgain;
    const product = isOrdered && orderedProduct(message);
    if (product) this.startPay(zhiFuType.appstore, product);
    else this.finish(false, code, failureText(code, message));
  };

  /** Tells the page, once. Its callback may begin the next purchase. */
  private finish(...result: Parameters<PayCallback>): void {
    const cb = this.payCb;
    this.payCb = null;
    cb?.(...result);
  }

  /** What the delivery popup shows beside the goods of an order. */
  getProductShowAwardEx(orderNo: string): unknown {
    return this.byOrderNo.get(orderNo)?.awardShowExt;
  }

  hasOwnReward(orderNo: string): boolean {
    return !!this.byOrderNo.get(orderNo)?.ownReward;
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
