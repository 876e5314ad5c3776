import { calls } from '#engine';
import { HallData } from '#lobby/base/data/hallData';
import { shopArt } from '#lobby/base/offer/shopArt';
import { isFirstOfferOpen, yuanPrice } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';
import type { Store_Product_Bg } from './storeProductBg';
import { bonusRibbons, firstThose, heapOf, type Ribbon, type TileFace } from './tileFace';

const PRICES = [8, 30, 68, 128, 328];

/** Two prices in yuan: about the most that he has paid at once, and the next. */
export function hotPrices(mostPaid = 0): number[] {
  const step = PRICES.slice(1, -1).filter(least => mostPaid >= least).length;
  return PRICES.slice(step, step + 2);
}

const isHot = (goods: Product): boolean =>
  !isFirstOfferOpen() && hotPrices(HallData.getLobbyUserAwardInfo().n30MaxCharge).includes(yuanPrice(goods));

export const orderDiamonds = (list: readonly Product[]): Product[] => firstThose(list, isHot);

export function diamondTile(goods: Product, place: number): TileFace {
  const yuan = yuanPrice(goods);
  const hot: Ribbon[] = isHot(goods) ? [{ colour: 'red', text: '热卖' }] : [];
  const face: TileFace = {
    key: `zuanshi_${place}`,
    goods,
    plate: 'sky',
    ...heapOf('diamond', goods),
    name: goods.name ?? '',
    price: `${yuan}元`,
  };
  return isFirstOfferOpen()
    ? { ...face, struck: `${2 * yuan}元`, ribbons: [{ colour: 'plum', text: '首充翻倍' }] }
    : { ...face, ribbons: [...hot, ...bonusRibbons(goods)] };
}

/** Where nothing may be sold for money. */
export const videoTile: TileFace = {
  key: 'ZW_btnProductItemAdVideo',
  on: calls<Store_Product_Bg>('onBtnVideoDiamond'),
  plate: 'sky',
  picture: shopArt('diamond-1'),
  pictureSize: [204, 162],
  name: '+5颗钻石',
  price: '看视频领取',
  ribbons: [{ colour: 'jade', text: '免费' }],
};
