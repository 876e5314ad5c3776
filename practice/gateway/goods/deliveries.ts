import { randomUUID } from 'node:crypto';
import { keepNewest } from '../../keepNewest';
import { pushIm } from '../im';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';
import type { Item } from './items';

const MOST_WAITING = 100;

const waitingOf = stateOf('deliveries', (_: Player): string[] => []);

/** Tells a player what he has got, so that the lobby shows it. Without an IM link the notice waits. */
export function pushDelivery(
  player: Player,
  goods: readonly Item[],
  attach: readonly Item[] = [],
  orderNo: string = randomUUID(),
): void {
  waitingOf(player).push(
    JSON.stringify({ private_order_no: orderNo, plover_order_no: randomUUID(), goods, attach }),
  );
  keepNewest(waitingOf(player), MOST_WAITING);
  if (player.links.im) sendDeliveries(player);
}

export function sendDeliveries(player: Player): void {
  for (const msg of waitingOf(player).splice(0)) pushIm(player, msg);
}
