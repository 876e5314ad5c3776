import { analyticsController } from '#framework/analytics/analyticsController';
import { tellArrival } from './arrivals';
import { propExchangeController } from './propExchangeController';
import { type SpendOptions, spend } from './spend';

interface ExchangeOptions extends SpendOptions {
  /** The screen's, as for `buy`. */
  name?: string;
  /** What the analytics are told was clicked. */
  goods?: Parameters<typeof analyticsController.trackThinkGoods>[1];
  count?: number;
  /** The prop id of a voucher to spend. */
  voucher?: number;
}

/** Buys at the exchange, by a prop's `exchangeid` or the `ext.exchange` of goods. False while another payment runs. */
export function exchange(id: number, options: ExchangeOptions = {}): boolean {
  const { name, goods = { id }, count = 1, voucher, arrived } = options;
  const hasBegun = spend(answer => propExchangeController.reqExhcangeProp(id, voucher, count, answer), {
    ...options,
    arrived(reply) {
      analyticsController.trackPayThinkGoods(0);
      tellArrival();
      arrived?.({ ...reply, message: reply.message || '购买成功' });
    },
  });
  if (hasBegun && name) analyticsController.trackThinkGoods(name, goods);
  return hasBegun;
}
