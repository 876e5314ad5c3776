import { ImManager } from '#session/im/imModuleIndex';
import { inThisVisit, visitState } from '#session/visit';

/** In ms, between two looks whether the IM link still stands. A lost one has as long to come back. */
const LOOK_AGAIN = 5000;

/** By the numbers of the orders. */
const known = visitState(() => ({ delivered: new Set<string>(), awaited: new Map<string, () => void>() }));

/** The goods of an order are there. False when that was known. */
export function noteDelivery(order: string): boolean {
  const { delivered } = known;
  if (delivered.has(order)) return false;
  delivered.add(order);
  goOn(order);
  return true;
}

/** A store may report a payment long before the goods are there, or after. */
export function whenDelivered(order: string, then: () => void): void {
  if (known.delivered.has(order)) return then();
  known.awaited.set(order, then);
  watchLink(order);
}

/** Without an IM link nobody tells of a delivery, and the player has paid. */
function watchLink(order: string): void {
  const look = () => {
    if (!known.awaited.has(order)) return;
    if (ImManager.getInstance('im').getIsConnect()) watchLink(order);
    else goOn(order);
  };
  setTimeout(inThisVisit(look), LOOK_AGAIN);
}

function goOn(order: string): void {
  const { awaited } = known;
  awaited.get(order)?.();
  awaited.delete(order);
}
