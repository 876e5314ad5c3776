import { DAY_MS } from '#framework/format/times';
import { getPropEndTimeStr } from '#lobby/base/props/lasting';
import type { SaleInfo } from '../roleData';

/** What a role costs, in yuan. Without an offer both prices are 0. */
export interface Offer {
  goodsId?: number;
  price: number;
  salePrice: number;
  /** Of a timed sale: the sale price in tenths of the list price, the days left, and these as the shop's badge. */
  sale?: { tenths: number; days: number; badge: string };
}

export function offerOf({ info, validTime }: SaleInfo): Offer {
  const { price = 0, salePrice = 0 } = info.ext ?? {};
  const offer = { goodsId: info.id, price, salePrice };
  if (validTime === undefined) return offer;
  const left = getPropEndTimeStr((info.endTime ?? 0) / 1000);
  const sale = {
    tenths: price && Math.floor((10 * salePrice) / price),
    days: Math.max(1, Math.floor(validTime / DAY_MS)),
    badge: left.includes('小时') ? '剩1天' : `剩${left}`,
  };
  return { ...offer, sale };
}

export const green = (text: string): string => `<color=#156F62>${text}</color>`;

export function unlockQuestion({ price, salePrice }: Offer): string {
  const end = salePrice >= price ? '元解锁？' : `元（原价${price}元）解锁？`;
  return `${green('是否充值')}<color=#FF6600>${salePrice}</color>${green(end)}`;
}
