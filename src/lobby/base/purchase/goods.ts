import type { Follower } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import type { ChargeItem } from '../tools/chargeItems';

export const yuanPrice = ({ parprice }: Pick<Product, 'parprice'>): number => Math.ceil(parprice / 100);

/** Asks for the goods of a shop. An owner waits for one answer at a time, and for none once it is gone. */
export function askForShop(owner: Follower, shop: number, found: (goods: Product[]) => void): void {
  const shops = sanFangFuManager.getInstance();
  shops.follow(owner, {
    respNewProductList({ data }, shopid) {
      if (shopid === shop) found(data);
    },
  });
  shops.reqProductList(shop);
}

/** The same for the goods of one id. Others of that shop, which somebody else has asked for, are passed over. */
export function askForGoods(
  owner: Follower,
  shop: number,
  id: number,
  found: (goods: Product) => void,
): void {
  const shops = sanFangFuManager.getInstance();
  shops.follow(owner, {
    respNewProduct({ data }, shopid) {
      const goods = data.find(one => Number(one.id) === id);
      if (goods && shopid === shop) found(goods);
    },
  });
  shops.reqProduct(shop, id);
}

const id = read.optional(read.number);
const readFurther = read.json(
  read.list(read.record({ type: id, propid: id, couponid: id, cnt: read.number })),
);

/** What goods bring: the main item, then those of `sendrich`, unless that can't be read. */
export function itemsOf({ itemcode, itemqty, propid, sendrich }: Product): ChargeItem[] {
  const main = { type: read.number(itemcode), propid, value: read.number(itemqty) };
  return [main, ...readFurther(sendrich).map(({ cnt, ...kind }) => ({ ...kind, value: cnt }))];
}
