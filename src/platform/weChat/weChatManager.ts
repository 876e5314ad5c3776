import { deployment } from '#framework/config/deployment';
import { MEvents } from '#framework/events/moduleEvent';
import { NamedListeners } from '../sdk/namedListeners';
import type { PayRequest } from './partner/tradeOrder';
import { VKRSDK } from './partner/vkrSDK';
import { weChatPage } from './runtime';
import './partner/vkrWEXINPay';
import './partner/vkrWXLogin';

export const CustomerServiceRequestTypeEnum = {
  /** A purchase on an iPhone, where the customer service takes the payment. */
  IOS_PAYMENT: 1,
  CUSTOMER_SERVICE: 2,
} as const;

/** Gets every result of the partner's SDK and picks its own; one that answers true has heard enough. */
export type WeChatListener = (code: number, message: string) => unknown;

const bus = MEvents.Module('weChatModule');

/** The partner's SDK as the client uses it. Results can hold a session, so only their codes are logged. */
export class weChatManager {
  static readonly on = bus.on.bind(bus);
  static readonly onNew = bus.onNew.bind(bus);

  static getInstance(): weChatManager {
    return (globalThis.__weChatManager ??= new weChatManager());
  }

  readonly functionMap = new NamedListeners<number>();
  private isListening = false;

  setListener(fn: WeChatListener): void {
    this.functionMap.set(fn.name, fn);
    if (this.isListening) return;
    this.isListening = true;
    VKRSDK.setListener((code, message) => this.callWeiXinSdkBack(code, message));
  }

  addWeiXinSdkListener(fn: WeChatListener): void {
    this.setListener(fn);
  }

  delWeiXinSdkListener(fn: WeChatListener): boolean {
    const isKnown = this.functionMap.delete(fn.name);
    if (!isKnown) console.log(`没有此函数 ${fn.name},不用清除`);
    return isKnown;
  }

  callWeiXinSdkBack(code: number, message: string): void {
    console.log('callWeiXinSdkBack', code);
    this.functionMap.deliver(code, message);
  }

  initVKRSDK(listener?: WeChatListener): void {
    if (listener) this.setListener(listener);
    VKRSDK.initVKRSDK();
  }

  login(listener?: WeChatListener): void {
    if (listener) this.setListener(listener);
    VKRSDK.login();
  }

  pay(request: PayRequest, listener?: WeChatListener): void {
    if (listener) this.setListener(listener);
    VKRSDK.iap({ ...request, product_id: String(request.product_id ?? '') });
  }

  /** Without the player's consent from earlier on, this shows a button that asks for it. */
  getUserInfo(listener?: WeChatListener): void {
    if (listener) this.setListener(listener);
    VKRSDK.callFunctionWithParams('wx_getuserinfo', { left: 0, top: 0, width: 60, height: 50 });
  }

  hideUserInfoBtn(): void {
    VKRSDK.callFunctionWithParams('wx_hideuserinfo', {});
  }

  showUserInfoBtn(): void {
    VKRSDK.callFunctionWithParams('wx_showuserinfo', {});
  }

  destroyUserInfoBtn(): void {
    VKRSDK.callFunctionWithParams('wx_destroyuserinfo', {});
  }

  /** Opens a conversation with the customer service, for a payment with a card that shows the product. */
  openCustomerServiceWithNoraml(
    type: number,
    sessionFrom: string,
    title: string,
    done: (isOpen: boolean) => void,
  ): void {
    const isPayment = type === CustomerServiceRequestTypeEnum.IOS_PAYMENT;
    weChatPage.wx?.openCustomerServiceConversation({
      sessionFrom,
      showMessageCard: isPayment,
      sendMessageTitle: isPayment ? title : '联系客服',
      sendMessageImg: isPayment ? `${deployment.weChat.pictures}/picad/202304/chargeclick.jpeg` : '',
      sendMessagePath: `page/index/index?params=${sessionFrom}`,
      success: () => done(true),
      fail: () => done(false),
    });
  }
}

declare global {
  /** One for all bundles. */
  var __weChatManager: weChatManager | undefined;
}
