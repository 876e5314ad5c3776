import { calls } from '#engine';
import { deployment } from '#framework/config/deployment';
import { isAndroidGW } from '#framework/util/builds';
import { playClick } from '#lobby/base/data/soundConfig';
import { shopArt } from '#lobby/base/offer/shopArt';
import { device } from '#platform/sdk/device';
import { UserData } from '#session/userData';
import type { Store_Product_Bg } from './storeProductBg';
import type { TileFace } from './tileFace';

/** Under which the recharge service knows this client. */
const AREA = 'zrqm343';

const tile: TileFace = {
  key: 'chinaMobileproductItem',
  on: calls<Store_Product_Bg>('onBtnCarrier'),
  plate: 'jade',
  picture: shopArt('goods-phone-credit'),
  pictureSize: [180, 162],
  name: '话费购金币',
  price: '前往',
};

/** The way to gold that is charged to the phone bill, where there is one. */
export const carrierTiles = (): TileFace[] => (isAndroidGW() && deployment.carrierRecharge ? [tile] : []);

export function openCarrierPage(): void {
  playClick();
  const address = new URL(deployment.carrierRecharge);
  address.searchParams.set('areaNo', AREA);
  address.searchParams.set('uid', String(UserData.numid));
  device.openURL(address.href);
}
