import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';

/** Answers in a shop's place, where there are no servers. */
export function stock(shop: number, goods: Product): void {
  for (const answer of ['respNewProduct', 'respNewProductList'] as const)
    sanFangFuManager.getInstance().HandleMsg(answer, { askid: 0, shopid: shop, data: [goods] }, shop);
}

/** Keeps a client from asking, whose failure would be shown. Answers what undoes that. */
export function holdBack<Client extends object>(client: Client, request: keyof Client): () => void {
  Object.assign(client, { [request]: () => {} });
  return () => void delete client[request];
}
