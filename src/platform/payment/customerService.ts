import { analyticsController } from '#framework/analytics/analyticsController';
import { GameConfig } from '#framework/config/gameConfig';
import { pfbm } from '#framework/ui/pfbm';
import { hideWaiting } from '#framework/ui/waiting';
import { isIOS, isWeChatMode } from '#framework/util/builds';
import { getWxIosPayAppId } from '#framework/util/hostInfo';
import { UserData } from '#session/userData';
import { thirdSdkManager } from '../sdk/thirdSdkManager';
import { CustomerServiceRequestTypeEnum } from '../weChat/weChatManager';
import { type Product, payModeText, yuanOf } from './product';
import type { SkipCustomerServiceTip } from './skipCustomerServiceTip';

/**
 * WeChat can't take money on an iPhone, so there the player pays in a conversation with the customer service. Opens
 * it and answers true; anywhere else nothing happens.
 */
export function isSkipCustomerService(product: Product): boolean {
  if (!isWeChatMode() || !isIOS()) return false;
  hideWaiting();
  const tip = openTip();
  thirdSdkManager
    .getInstance()
    .skipCustomerService(CustomerServiceRequestTypeEnum.IOS_PAYMENT, chargeRecord(product), async isOpen => {
      hideWaiting();
      const view = await tip;
      if (!view?.isValid) return;
      if (isOpen) view.onClickClose();
      else view.showMessageBox();
    });
  return true;
}

/** The conversation may be open, or have failed to, before the tip is on the screen. */
const openTip = (): Promise<SkipCustomerServiceTip | null> =>
  new Promise(resolve => pfbm.async().ui('SkipCustomerServiceTip').show().autoTop().sp(resolve));

const chargeRecord = (product: Product) => ({
  areaid: GameConfig.areaid,
  channelid: GameConfig.channelid,
  paymode: payModeText(product),
  numid: UserData.numId,
  productname: product.name ?? '',
  appid: getWxIosPayAppId(),
  productid: product.id || product.shopid,
  version: String(GameConfig.osver),
  ext: {
    price: yuanOf(product),
    isplover: 1,
    usercouponid: product.usercouponid || undefined,
  },
  hardware: analyticsController.deviceID,
  devicetype: analyticsController.clientTypeFormatString,
  eventtype: 'charge',
});
