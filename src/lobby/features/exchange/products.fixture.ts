/*
 * Builds a sample product from a reply message with plain defaults; the given fields are spread
 * last and so win.
 */
import { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import type { Product } from '#session/exchange/products';
import { COUPON } from './model/product';

export const productWith = (fields: Partial<Product>): Product => ({
  ...new ExchangeProtocol.RespExchangeInfo({
    nID: 1,
    szName: '保温杯',
    nUsePid: COUPON,
    nUseCnt: 100,
    nDiscount: 100,
    nTotalCnt: 5,
  }),
  ...fields,
});
