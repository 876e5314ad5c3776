import { randomUUID } from 'node:crypto';
import type { Sent } from '#framework/format/read';
import type { readDelivery } from '#lobby/base/purchase/delivery';
import { keepNewest } from '../../keepNewest';
import { pushIm } from '../im';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';
import { noteTold } from './grant';
import type { Item } from './items';

const MOST_WAITING = 100;

const waitingOf = stateOf('deliveries', (_: Player): string[] => []);

/** Tells a player what he has got, so that the lobby shows it. The notice is kept until he has it. */
export function pushDelivery(
  player: Player,
  goods: readonly Item[],
  attach: readonly Item[] = [],
  orderNo: string = randomUUID(),
): void {
  notify(player, { private_order_no: orderNo, goods, attach });
  noteTold();
}

/** Tells him why he gets his money back instead of the goods. */
export const pushRefund = (player: Player, refund: string, orderNo: string): void =>
  notify(player, { private_order_no: orderNo, goods: [], attach: [], refund });

/**
 * Tells his client in silence that a claim is done which has brought nothing. Where much waits for him already, it must
 * not push that out.
 */
export function pushDone(player: Player, reqid: string): void {
  if (waitingOf(player).length >= MOST_WAITING / 2) return;
  notify(player, { private_order_no: reqid, goods: [], attach: [], endsClaim: true });
}

function notify(player: Player, delivery: Sent<typeof readDelivery>): void {
  const notice = JSON.stringify({ ...delivery, plover_order_no: randomUUID() });
  waitingOf(player).push(notice);
  keepNewest(waitingOf(player), MOST_WAITING);
  send(player, notice);
}

/** For a new link: what was sent on the last one may have been lost with it. */
export function sendDeliveries(player: Player): void {
  for (const notice of waitingOf(player)) send(player, notice);
}

function send(player: Player, notice: string): void {
  // During a payment the notice waits, and its receipt may not be asked for earlier.
  player.world.payments.tell(() => {
    pushIm(player, notice);
    player.links.im?.whenReceived(() => {
      const waiting = waitingOf(player);
      if (waiting.includes(notice)) waiting.splice(waiting.indexOf(notice), 1);
    });
  });
}
