import type { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { exchangeChannel } from './exchangeChannel';

/** A product on offer; `nDiscount` is the percentage of its price that is to be paid. */
export type Product = ReturnType<typeof productOf>;

const productOf = (answer: ExchangeProtocol.RespExchangeInfo) => ({
  ...answer,
  nDiscount: answer.nDiscount || 100,
});

/** Gathers the products, for which the service answers one by one, and tells when those of a request are complete. */
export class Products {
  /** By product id. The screens share this record. */
  private known: Record<number, Product> = {};
  private missing = 0;
  private isRefresh = false;

  /** Even a request for no products is complete with the first answer that comes. */
  expect(count: number): void {
    this.missing = Math.max(count, 1);
    this.isRefresh = false;
  }

  /** Every answer counts as the refreshed product until the next request for several. */
  expectRefresh(): void {
    this.isRefresh = true;
  }

  add(answer: ExchangeProtocol.RespExchangeInfo): void {
    const { nID } = answer;
    if (!nID) return;
    this.known[nID] = productOf(answer);
    if (this.isRefresh) this.tell('updeteRefreshProduct', nID);
    else if (this.missing && !--this.missing) this.tell('resqProductInfoBack', nID);
  }

  clear(): void {
    this.known = {};
    this.missing = 0;
  }

  private tell(last: 'updeteRefreshProduct' | 'resqProductInfoBack', id: number): void {
    exchangeChannel.HandleMsg('respAllProductInfoBack', this.known);
    exchangeChannel.HandleMsg(last, id);
  }
}
