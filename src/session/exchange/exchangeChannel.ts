import { ControllerChannel, type MsgHandler } from '#framework/events/controllerChannel';
import type { OwnerKey } from '#framework/events/events';
import type { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import type { Product } from './products';

export type ExchangeMessages = {
  respConnectInfo: [ExchangeProtocol.RespConnectInfo];
  respConnectInfoEx: [ExchangeProtocol.RespConnectInfoEx];
  /** All that is known by now, by product id; the record itself, which grows with later answers. */
  respAllProductInfoBack: [products: Record<number, Product>];
  /** Follows it, with the product that came last. */
  resqProductInfoBack: [id: number];
  /** The same after the refresh of a single product. */
  updeteRefreshProduct: [id: number];
  respExchangeProps: [ExchangeProtocol.RespExchangeProps];
  respExchange: [ExchangeProtocol.RespExchange];
  /** The last page, with the entries of all. */
  respExchangeHistroy: [ExchangeProtocol.RespExchangeHistroy];
  respRankList: [ExchangeProtocol.RespRankList];
};

/** The answers of the prize exchange, which all of its managers share. */
export class ExchangeChannel extends ControllerChannel<ExchangeMessages> {
  readonly className = 'ExchangeManager';

  /** Takes the first place among the listeners, whoever had it: a screen that opens again stays alone. */
  override onHandleMsgNew(callback: MsgHandler<ExchangeMessages>, context?: unknown, key?: OwnerKey): void {
    this.evs.bindLast(this.msgKey, callback, context, key);
  }
}

export const exchangeChannel = new ExchangeChannel();
