import type { Product } from '#session/exchange/products';
import { type Category, discounted, limited } from '../model/categories';
import { priceOf, stockOf } from '../model/product';

/** A currency that the list knows, in ten thousands, but that can't pay. */
const BULK_CURRENCY = 1028;

export interface Ribbon {
  colour: 'red' | 'plum' | 'jade';
  text: string;
}

/** By `nFlag`. */
const ribbons: Partial<Record<number, Ribbon>> = {
  1: { colour: 'red', text: '热门' },
  2: { colour: 'plum', text: '火爆' },
  3: { colour: 'jade', text: '新品' },
};
const bulkRibbon: Ribbon = { colour: 'plum', text: '单位:万' };

export function tileFace(product: Product, category: Category) {
  const { nID, szName, szUrl, nUsePid, nUseCnt, nFlag, nEnd } = product;
  const stock = stockOf(product);
  const isBulk = nUsePid === BULK_CURRENCY;
  const goneText = category === limited ? '已结束' : '补货中';
  return {
    id: nID,
    name: szName,
    url: szUrl,
    currency: nUsePid,
    price: isBulk ? nUseCnt / 10_000 : priceOf(product),
    ribbon: isBulk ? bulkRibbon : ribbons[nFlag],
    gone: stock ? undefined : goneText,
    left: category === limited ? stock : undefined,
    sale: category === discounted ? { oldPrice: nUseCnt, end: nEnd } : undefined,
  };
}

export type TileFace = ReturnType<typeof tileFace>;
