import { host } from '#engine';
import * as read from '#framework/format/read';
import { ProjectConfig } from '#framework/start/projectConfig';
import { isIOS } from '#framework/util/builds';
import { weChatPage } from '../runtime';
import { VkrPayType } from '../vkrSdkType';
import { ClassStorage, ProxyClass } from './classStorage';
import { askPartner, persistently } from './partnerPlatform';
import { type PayRequest, tradeOrder } from './tradeOrder';
import { VkrConfig } from './vkrConfig';
import { type VkrCallback, VkrPlatformBase } from './vkrPlatformBase';

/** What decides whether an order can be paid. Its other fields go to the plug-in as they are. */
export const readTrade = read.record({
  order_no: read.maybe(read.id),
  trade_request_type: read.text,
  trade_request_content: read.maybe(read.partial({ error_msg: read.text })),
});

/** Where the client is developed. */
const isDesktopBrowser = (): boolean => host.isBrowser && !host.isMobile;

/** The partner's SDK. Inside the WeChat host it stands for the phone's native layer; results go to one listener. */
export class VKRSDK {
  private static shared?: VKRSDK;

  static getInstance(): VKRSDK {
    return (VKRSDK.shared ??= new VKRSDK());
  }

  VkrClassArr: VkrPlatformBase[] = [];
  isInit = false;

  static initVKRSDK(): void {
    const sdk = VKRSDK.getInstance();
    if (sdk.isInit) {
      console.warn('已经初始化');
      return;
    }
    sdk.isInit = true;
    sdk.VkrClassArr = [...ClassStorage.keys()].map(name => ProxyClass.getClass(name)).filter(one => !!one);
    for (const plugin of sdk.VkrClassArr) plugin.initVkr();
  }

  static setListener(fn: VkrCallback): void {
    VkrPlatformBase.getInstance().getVkrCallBack(fn);
  }

  static login(): void {
    for (const plugin of VKRSDK.getInstance().VkrClassArr) plugin.login();
  }

  static callFunction(name: string): void {
    VKRSDK.callFunctionWithParams(name, null);
  }

  static callFunctionWithParams(name: string, params: unknown): void {
    if (isDesktopBrowser()) return;
    const { VkrClassArr } = VKRSDK.getInstance();
    const owners = VkrClassArr.filter(one => one.registeredFuncMap.get(one.clsName)?.includes(name));
    for (const plugin of owners) plugin.callFuntionToPluginWithParams(name, params);
  }

  static isSupportFunction(name: string): boolean {
    return !isDesktopBrowser() && VKRSDK.getInstance().VkrClassArr.some(one => one.isSupportFunction(name));
  }

  /** Orders a product from the partner platform and lets the player pay for it. */
  static iap(request: PayRequest): void {
    const fail = (text = '下单失败，请稍后再试！') =>
      VkrPlatformBase.getInstance().sendVkrCallBack(VkrPayType.failed, text);
    if (isIOS()) return fail('iOS平台不支持支付');
    const plugin = VKRSDK.getInstance()
      .VkrClassArr.filter(one => one.getIsSupportIAP())
      .pop();
    if (!plugin) return fail();
    const order = tradeOrder(request, plugin.getPlatformId());
    askPartner(`${VkrConfig.vkrTradeUrl}/order`, order).then(({ code, data, message }) => {
      const trade = readTrade(data);
      if (code !== 0) fail(message);
      else if (trade.trade_request_type !== 'CUSTOM') fail(trade.trade_request_content.error_msg);
      else if (!trade.order_no) fail();
      else plugin.iap({ ...request, ...(data as object) });
    }, fail);
  }

  /** Tells the partner platform that an order has been paid. `onError` gets the reason when it can't be reached. */
  static checkOrder(
    body: object,
    url: string,
    onOk: (code: number, data: string) => void,
    onFail: (code?: number, message?: string) => void,
    onError: (reason: string) => void,
    headers: Record<string, string>,
  ): void {
    if (!weChatPage.wx) {
      // Nothing was paid. While developing, the purchase goes on as if it were.
      if (isDesktopBrowser() && ProjectConfig.mode !== ProjectConfig.MODE.RELEASE) onOk(0, '充值成功');
      else onFail(-1, '支付失败');
      return;
    }
    persistently(() => askPartner(url, body, headers)).then(({ code, data, message }) => {
      if (code === 0) onOk(code, read.text(data));
      else if (code === undefined) onError('no answer');
      else onFail(code, message);
    }, onError);
  }

  static getRandNonceStr(): string {
    return Math.random().toString(36).slice(2);
  }
}
