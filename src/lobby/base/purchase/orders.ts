import * as read from '#framework/format/read';
import { DAY_MS } from '#framework/format/times';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import type { Product } from '#platform/payment/product';
import { afterClaim } from '#session/claims';
import { closeClaim, noteTold, wasTold } from '#session/openClaims';
import { UserData } from '#session/userData';
import { visitState } from '#session/visit';
import { type Delivery, readDelivery } from './delivery';

/** Goods, or as much of them as tells which they are. */
export type Ware = Pick<Product, 'id'> | null | undefined;

export interface Order {
  goods: string;
  /** When it was placed, in ms. */
  time: number;
  /** Under which the goods will come. Without one the order service has still to answer. */
  number: string;
  isPaid: boolean;
  /** The servers have told what it has brought, or that it brings nothing. */
  isSettled?: boolean;
  /** It was refused, or the player has seen what it brings: the goods can be there already while their reward is not. */
  isOver?: boolean;
  /**
   * Nobody waits for them: he has ordered the same anew since, or a web game hands them out, which sells all under one
   * id. If they come as well, he is told as ever.
   */
  isGivenUp?: boolean;
  /** Ends the payment, while the store is awaited: it may never tell. */
  leave?: () => void;
  /** Hides the wait for the goods, if that is what the player sees. */
  endWait?: () => void;
  /** Whoever sold the goods goes on. True when he has shown the reward himself, a promise when he does it later. */
  arrived?: () => unknown;
}

/** So many ms after its order nobody waits for paid goods any more. */
const LONGEST_WAY = 600_000;
/** But so long he is asked whether he means it, for he may have paid them. */
const LONGEST_DOUBT = DAY_MS;
/** After so many ms without an answer something is wrong with the order service. */
const LONGEST_ANSWER = 5000;
/** A store that has told nothing for so long may never do it. */
const LONGEST_PAYMENT = 60_000;

/** Where the device keeps what the player has still to see, over a reload and a logout. */
const KEPT = 'purchases';
const readOrder = read.record({
  goods: read.text,
  time: read.number,
  number: read.text,
  isPaid: read.boolean,
});
const readBook = read.record({
  orders: read.list(readOrder as read.Reader<Order>),
  /** What has come, and was not shown yet. */
  unseen: read.list(readDelivery),
});

const known = visitState(() => ({
  /** Whose book it is: between two visits it is nobody's. */
  numid: undefined as unknown,
  book: readBook(undefined),
  /** The numbers of the deliveries that have come in this visit. */
  heard: new Set<string>(),
  /** Deliveries that wait for the numbers of the orders. */
  waiting: [] as (() => void)[],
}));

/** It begins with what the last visit has left. */
function book() {
  const { numid } = UserData;
  if (known.numid !== numid)
    Object.assign(known, { numid, book: readBook(readLocalDataByNumid(numid, KEPT)) });
  return known.book;
}

const isYounger = ({ time }: Order, age: number): boolean => Date.now() - time < age;

function save(): void {
  const { orders, unseen } = book();
  const open = orders.filter(
    one => one.number && !one.isOver && !one.isGivenUp && isYounger(one, LONGEST_DOUBT),
  );
  saveLocalDataByNumid(UserData.numid, KEPT, { orders: open.map(order => readOrder(order)), unseen });
}

/** Notes an order that goes out now, or what has been heard of it. */
export function noteOrder(order: Order, news: Partial<Order> = {}): void {
  const { orders } = book();
  if (!orders.includes(order)) orders.push(order);
  Object.assign(order, news);
  if (order.isOver) order.endWait?.();
  save();
  endWaits();
}

/** Those for the goods, or all. */
const openOrders = (goods?: Ware[]): Order[] =>
  book().orders.filter(
    ({ goods: id, isOver, isGivenUp }) =>
      !isOver && !isGivenUp && (!goods || goods.some(one => one && String(one.id) === id)),
  );

function isAwaited(order: Order): boolean {
  if (!order.number) return true;
  if (order.isPaid) return isYounger(order, LONGEST_WAY);
  // No store tells of a payment that an earlier visit has begun.
  return !!order.leave && isYounger(order, LONGEST_PAYMENT);
}

/** Ordered or paid, and not seen yet: whoever bought them now would pay twice. */
export const isOnItsWay = (...goods: Ware[]): boolean => openOrders(goods).some(isAwaited);

export const isAnythingOnItsWay = (): boolean => openOrders().some(isAwaited);

/** False when the order service keeps silent: then nobody knows whether anything is ordered. */
export const isOrdered = (goods?: Ware[]): boolean =>
  openOrders(goods).some(order => isAwaited(order) && (order.number || isYounger(order, LONGEST_ANSWER)));

/** The player may still be paying them, as with the word of his bank, or have given up long ago. */
export const isPerhapsPaid = (...goods: Ware[]): boolean =>
  openOrders(goods).some(order => isYounger(order, LONGEST_DOUBT));

/**
 * What was ordered is there. A store's result names no payment: if a late one was taken for that of a later order, it
 * was this one's, and nobody waits for the other any more.
 */
export function noteArrival(order: Order): void {
  const { orders } = book();
  const later = orders.slice(orders.indexOf(order));
  const other = order.isPaid ? undefined : later.find(one => one.isPaid && !one.isOver);
  if (other) noteOrder(other, { isPaid: false });
  noteOrder(order, { isPaid: true, isSettled: true });
}

export function giveUp(goods: Ware): void {
  for (const order of openOrders([goods])) noteOrder(order, { isGivenUp: true });
}

/** What was not shown when the last visit ended. */
export const unseenDeliveries = (): readonly Delivery[] => [...book().unseen];

/**
 * Goods or a gift are there. `then` comes once for each delivery that is still to be shown, when the order that it
 * belongs to has its number.
 */
export function noteDelivery(delivery: Delivery, then: () => void): void {
  const { private_order_no: number } = delivery;
  if (known.heard.has(number) || wasTold(number)) return;
  known.heard.add(number);
  const { unseen } = book();
  if (!unseen.some(one => one.private_order_no === number)) unseen.push(delivery);
  save();
  unlessClaimed(delivery, () => {
    known.waiting.push(then);
    endWaits();
  });
}

/** What he claims in this visit is as a rule shown by whoever has claimed it. */
export const unlessClaimed = (delivery: Delivery, then: () => void): void =>
  afterClaim(delivery.private_order_no, isShown => (isShown ? endDelivery(delivery) : then()));

function endWaits(): void {
  if (book().orders.some(({ number, isOver }) => !number && !isOver)) return;
  for (const then of known.waiting.splice(0)) then();
}

export const orderOf = ({ private_order_no }: Delivery): Order | undefined =>
  book().orders.find(({ number }) => number === private_order_no);

/** The player has seen what has come. */
export function endDelivery(delivery: Delivery): void {
  const { unseen } = book();
  const { private_order_no: number } = delivery;
  closeClaim(number);
  noteTold(number);
  book().unseen = unseen.filter(one => one.private_order_no !== number);
  const order = orderOf(delivery);
  if (order) noteOrder(order, { isOver: true, isSettled: true });
  else save();
}
