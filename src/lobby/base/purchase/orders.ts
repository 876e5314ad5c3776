import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import type { Product } from '#platform/payment/product';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';

/** What has been heard of an order. Whatever that is, only the delivery of its goods ends it. */
type Word = 'placed' | 'paid' | 'refused' | 'unknown';

export interface Order {
  goods: string;
  /** When it was placed, in ms. */
  time: number;
  word: Word;
  /** Under which the goods will come. The answer that tells it can be lost. */
  number?: string;
  /** Ends the payment, of which the store may never tell. */
  leave?: () => void;
  /** Whoever sold the goods goes on. True when he has shown the reward himself. */
  arrived?: () => unknown;
}

/** So many ms after a payment, the player's next login no longer waits for its goods. */
const LONGEST_WAY = 600_000;
/** Where the device keeps what is paid and on its way, over a reload and a logout. */
const KEPT = 'paidOrders';

const readKept = read.list(read.record({ goods: read.text, number: read.text, time: read.number }));

const known = visitState(() => ({ orders: undefined as Order[] | undefined, delivered: new Set<string>() }));

function orders(): Order[] {
  known.orders ??= readKept(readLocalDataByNumid(UserData.numid, KEPT))
    .filter(({ time }) => Date.now() - time < LONGEST_WAY)
    .map(order => ({ ...order, word: 'paid' }));
  return known.orders;
}

function keepPaid(): void {
  const paid = orders().filter(({ word }) => word === 'paid');
  const kept = paid.map(({ goods, number, time }) => ({ goods, number, time }));
  saveLocalDataByNumid(UserData.numid, KEPT, kept);
}

export function noteOrder({ id }: Product, then: Pick<Order, 'arrived' | 'leave'>): Order {
  const order: Order = { goods: String(id), time: Date.now(), word: 'placed', ...then };
  orders().push(order);
  return order;
}

/** The latest word counts. */
export function noteWord(order: Order, word: Word): void {
  order.word = word;
  keepPaid();
}

/** Ordered or paid, and not there yet: whoever bought them now would pay twice. */
export const isOnItsWay = (...goods: (Pick<Product, 'id'> | null | undefined)[]): boolean =>
  orders().some(
    ({ goods: id, word }) =>
      (word === 'placed' || word === 'paid') && goods.some(one => one && String(one.id) === id),
  );

/** A delivery can be faster than the answer that tells the number of its order. */
export const awaitsNumber = (): boolean => orders().some(({ word, number }) => word === 'placed' && !number);

/** False when this delivery was known. */
export function noteDelivery(number: string): boolean {
  const { delivered } = known;
  return !delivered.has(number) && !!delivered.add(number);
}

/** Ends the order whose goods are there. One of which nobody knows the number has lost its answer. */
export function endOrder(number: string): Order | undefined {
  const all = orders();
  const order =
    all.find(one => one.number === number) ?? all.find(one => one.word === 'unknown' && !one.number);
  known.orders = all.filter(one => one !== order);
  keepPaid();
  order?.leave?.();
  return order;
}
