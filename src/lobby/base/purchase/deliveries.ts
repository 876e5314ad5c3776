import { visitState } from '#session/visit';

/** By the numbers of the orders. */
const known = visitState(() => ({ delivered: new Set<string>(), awaited: new Map<string, () => void>() }));

/** The goods of an order are there. False when that was known. */
export function noteDelivery(order: string): boolean {
  const { delivered, awaited } = known;
  if (delivered.has(order)) return false;
  delivered.add(order);
  awaited.get(order)?.();
  awaited.delete(order);
  return true;
}

/** A store may report a payment long before the goods are there, or after. */
export function whenDelivered(order: string, then: () => void): void {
  if (known.delivered.has(order)) then();
  else known.awaited.set(order, then);
}
