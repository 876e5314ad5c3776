import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import type { Product } from '#platform/payment/product';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';

/** What has been heard of an order. Whatever that is, only the delivery of its goods ends it. */
type Word = 'placed' | 'paid' | 'refused' | 'unknown' | 'delivered';

/** Goods, or as much of them as tells which they are. */
export type Ware = Pick<Product, 'id'> | null | undefined;

export interface Order {
  goods: string;
  /** When it was placed, in ms. */
  time: number;
  word: Word;
  /** Under which the goods will come. The answer that tells it can be lost. */
  number?: string;
  /** Ends the payment, of which the store may never tell. */
  leave?: () => void;
  /** Hides the wait for the goods, if that is what the player sees. */
  endWait?: () => void;
  /** Whoever sold the goods goes on. True when he has shown the reward himself. */
  arrived?: () => unknown;
}

/** So many ms after a payment, the player's next login no longer waits for its goods. */
const LONGEST_WAY = 600_000;
/** Where the device keeps what is paid and on its way, over a reload and a logout. */
const KEPT = 'paidOrders';

const readKept = read.list(read.record({ goods: read.text, number: read.text, time: read.number }));

const known = visitState(() => ({
  orders: [] as Order[],
  /** Those of former visits are among them. */
  hasRecalled: false,
  /** By their numbers. Gifts have some, too. */
  deliveries: new Set<string>(),
  /** Deliveries that wait for the numbers of the orders. */
  waiting: [] as (() => void)[],
}));

/** For each start of a lobby: what the player had paid when he left may still be on its way. */
export function recallOrders(): void {
  if (known.hasRecalled) return;
  known.hasRecalled = true;
  for (const order of readKept(readLocalDataByNumid(UserData.numid, KEPT)))
    if (Date.now() - order.time < LONGEST_WAY) known.orders.push({ ...order, word: 'paid' });
}

/** One that goes out now. */
export function noteOrder(order: Order): void {
  known.orders.push(order);
}

/** The latest word counts, and a delivery is the last. */
export function noteWord(order: Order, word: Word, number = order.number): void {
  if (order.word !== 'delivered') Object.assign(order, { word, number });
  const paid = known.orders.filter(({ word }) => word === 'paid');
  const kept = paid.map(({ goods, number, time }) => ({ goods, number, time }));
  saveLocalDataByNumid(UserData.numid, KEPT, kept);
  endWaits();
}

/** Ordered or paid, and not there yet: whoever bought them now would pay twice. */
export const isOnItsWay = (...goods: Ware[]): boolean =>
  known.orders.some(
    ({ goods: id, word }) =>
      (word === 'placed' || word === 'paid') && goods.some(one => one && String(one.id) === id),
  );

/** A delivery can be faster than the answer that tells the number of its order. A known one is passed over. */
export function noteDelivery(number: string, then: () => void): void {
  if (known.deliveries.has(number)) return;
  known.deliveries.add(number);
  known.waiting.push(then);
  endWaits();
}

function endWaits(): void {
  const awaitsNumber = known.orders.some(({ word, number }) => word === 'placed' && !number);
  if (!awaitsNumber) for (const then of known.waiting.splice(0)) then();
}

/** Ends the order whose goods are there. One of which nobody knows the number has lost its answer. */
export function endOrder(number: string): Order | undefined {
  const order =
    known.orders.find(one => one.number === number) ??
    known.orders.find(one => one.word === 'unknown' && !one.number);
  if (order) noteWord(order, 'delivered');
  order?.leave?.();
  order?.endWait?.();
  return order;
}
