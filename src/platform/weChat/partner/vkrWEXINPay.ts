import { credentials } from '#engine';
import { isIOS } from '#framework/util/builds';
import { weChatPage } from '../runtime';
import { VkrPayType } from '../vkrSdkType';
import { ClassStorage } from './classStorage';
import type { PayRequest, Trade } from './tradeOrder';
import { VkrConfig } from './vkrConfig';
import { VkrPlatformBase } from './vkrPlatformBase';
import { VKRSDK } from './vkrSDK';

/** Midas reports so that the player has left its page. */
const CANCELLED = -2;

/** Where the device keeps the paid orders of which the platform has still to hear, over a reload. */
const KEPT = 'paidOrders';
/** Milliseconds until a confirmation without an answer goes out again; each further time it is twice as long. */
const FIRST_PAUSE = 1000;
const LONGEST_PAUSE = 30_000;
/** At this pause the player is told that he need not wait. From then on he may be paying something else. */
const TELLING_PAUSE = 8000;
/** Milliseconds for which a platform that doesn't answer is told of an order. */
const KEPT_FOR = 7 * 86_400_000;

type Order = PayRequest & Trade;
type PaidOrder = Order & { paidAt: number };

const paidOrders = (): PaidOrder[] =>
  (JSON.parse(credentials.getItem(KEPT) ?? '[]') as PaidOrder[]).filter(
    ({ paidAt }) => Date.now() - paidAt < KEPT_FOR,
  );
const keep = (orders: PaidOrder[]): void => credentials.setItem(KEPT, JSON.stringify(orders));

/** Payment with Midas, WeChat's own. */
class VKRWEXINPay extends VkrPlatformBase {
  override readonly clsName = 'VKRWEXINPay';

  override initVkr(): void {
    this.registerFunction('wexinpay', this.clsName, request => {
      // On an iPhone the SDK says no, whatever is asked for.
      if (request || isIOS()) VKRSDK.iap(request as PayRequest);
    });
    for (const order of paidOrders()) this.checkOrder(order, LONGEST_PAUSE);
  }

  override iap(order: Order): void {
    const { wx } = weChatPage;
    // Where nothing can be paid, the confirmation decides what to say.
    if (!wx) return this.checkOrder(order);
    const { total_fee = 100, thirdNeed } = order;
    const { mode = 'game', env = 0, offerId = VkrConfig.midasAppId } = thirdNeed ?? {};
    const { currencyType = 'CNY', platform = 'android', zoneId = '1' } = thirdNeed ?? {};
    wx.requestMidasPayment({
      mode,
      env,
      offerId,
      currencyType,
      platform,
      zoneId,
      buyQuantity: (total_fee * VkrConfig.priceRate) / 100,
      success: () => {
        keep([...paidOrders(), { ...order, paidAt: Date.now() }]);
        this.checkOrder(order);
      },
      fail: ({ errCode, errMsg }) => {
        const { cancelled, failed } = VkrPayType;
        this.sendVkrCallBack(errCode === CANCELLED ? cancelled : failed, `${errCode}|${errMsg}`);
      },
    });
  }

  /** The player has paid by now, so the platform has to hear of it, however long the line is down. */
  private checkOrder(order: Order, pause = FIRST_PAUSE): void {
    const { order_no, notify_url, token, tradeParameters: { openid, pf } = {} } = order;
    const report =
      (outcome: number) =>
      (code?: number, text = ''): void => {
        keep(paidOrders().filter(one => one.order_no !== order_no));
        if (pause <= TELLING_PAUSE) this.sendVkrCallBack(outcome, `${code}|${text}`);
      };
    VKRSDK.checkOrder(
      { order_no, openid, pf },
      notify_url,
      report(VkrPayType.paid),
      report(VkrPayType.failed),
      reason => {
        if (pause === TELLING_PAUSE) this.sendVkrCallBack(VkrPayType.unreachable, `订单确认失败：${reason}`);
        setTimeout(() => this.checkOrder(order, Math.min(2 * pause, LONGEST_PAUSE)), pause);
      },
      { Authorization: token },
    );
  }

  override getPlatformId(): number {
    return 40006;
  }

  override getPlatformBuild(): number {
    return 1;
  }

  override getPlatformVersion(): string {
    return '1.0.0';
  }

  override getIsSupportIAP(): boolean {
    return true;
  }
}

ClassStorage.set('VKRWEXINPay', VKRWEXINPay);
