import type { Reader } from '#framework/format/read';
import { PayMode, type SentProduct } from '#platform/payment/product';
import type { Player } from '../Player';
import { reply, type Scripts } from '../scripts';
import { type Goods, goodsIn, termsOf } from './sell';

/** Made from the terms on which the goods are sold, so what is shown is what is given. */
export function productOf(goods: Goods, player: Player) {
  const { name, fen, items, ext } = termsOf(goods, player);
  const [main, ...further] = items;
  const sendrich = further.map(({ value, ...kind }) => ({ ...kind, cnt: value }));
  return {
    id: goods.id,
    name,
    parprice: fen,
    paymode: PayMode.money,
    itemcode: main?.type,
    itemqty: main?.value,
    propid: main?.propid,
    sendrich: sendrich.length ? JSON.stringify(sendrich) : undefined,
    ext: JSON.stringify({ exchange: goods.isExchanged ? goods.id : undefined, ...ext }),
  };
}

export const productLists: Scripts = {
  // The goods of a shop, or one of them.
  2001({ parameters: { askid, goodsid, reqNewSkProductList, sdkid }, player }) {
    const asked = goodsIn(Number(sdkid)).filter(({ id }) => !goodsid || id === Number(goodsid));
    const data = asked.map(goods => productOf(goods, player));
    return reply<Reader<unknown, { askid: number; data: SentProduct[] }>>(
      reqNewSkProductList ? 'respNewSkProductList' : 'respNewSkProduct',
      {
        askid: Number(askid),
        data,
      },
    );
  },
};
