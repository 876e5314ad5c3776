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

/** Payment with Midas, WeChat's own. */
class VKRWEXINPay extends VkrPlatformBase {
  override readonly clsName = 'VKRWEXINPay';

  override initVkr(): void {
    this.registerFunction('wexinpay', this.clsName, request => {
      // On an iPhone the SDK says no, whatever is asked for.
      if (request || isIOS()) VKRSDK.iap(request as PayRequest);
    });
  }

  override iap(order: PayRequest & Trade): void {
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
      success: () => this.checkOrder(order),
      fail: ({ errCode, errMsg }) => {
        const { cancelled, failed } = VkrPayType;
        this.sendVkrCallBack(errCode === CANCELLED ? cancelled : failed, `${errCode}|${errMsg}`);
      },
    });
  }

  /** The player has paid by now, so an unanswered confirmation is worth some patience. */
  private checkOrder(order: PayRequest & Trade, repeats = 3): void {
    const { order_no, notify_url, token, tradeParameters: { openid, pf } = {} } = order;
    const report =
      (outcome: number) =>
      (code?: number, text = ''): void =>
        this.sendVkrCallBack(outcome, `${code}|${text}`);
    VKRSDK.checkOrder(
      { order_no, openid, pf },
      notify_url,
      report(VkrPayType.paid),
      report(VkrPayType.failed),
      reason => {
        if (repeats) this.checkOrder(order, repeats - 1);
        else this.sendVkrCallBack(VkrPayType.failed, `订单确认失败：${reason}`);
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
