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
  /** By id, so that the late answers to an earlier request complete nothing. */
  private missing = new Set<number>();
  private isRefresh = false;

  expect(ids: readonly number[]): void {
    this.missing = new Set(ids);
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
    else if (this.missing.delete(nID) && !this.missing.size) this.tell('resqProductInfoBack', nID);
  }

  clear(): void {
    this.known = {};
    this.missing.clear();
  }

  private tell(last: 'updeteRefreshProduct' | 'resqProductInfoBack', id: number): void {
    exchangeChannel.HandleMsg('respAllProductInfoBack', this.known);
    exchangeChannel.HandleMsg(last, id);
  }
}
