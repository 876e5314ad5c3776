import type { Product } from '#platform/payment/product';

export const diamondsIn = ({ itemqty }: Pick<Product, 'itemqty'>): number => Number(itemqty) || 0;

/** The smallest product that makes up for the missing diamonds, or else the largest with the boxes that it pays. */
export function topUpFor<P extends Pick<Product, 'itemqty'>>(
  products: readonly P[],
  { held, price, boxes }: { held: number; price: number; boxes: number },
): { product: P; boxes: number } | undefined {
  const rising = [...products].sort((a, b) => diamondsIn(a) - diamondsIn(b));
  const most = Math.max(...rising.map(diamondsIn));
  const product = rising.find(one => diamondsIn(one) >= Math.min(most, price * boxes - held));
  return product && { product, boxes: Math.min(boxes, Math.floor((held + diamondsIn(product)) / price)) };
}
