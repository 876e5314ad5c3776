import { webSockets } from '#net/connection/linkSocket';
import settings from '#settings';
import { features } from '../../practice/features';
import type { GateName } from '../../practice/gateway/Player';
import { reception } from '../../practice/gateway/startGateway';
import type { World } from '../../practice/gateway/World';
import { webAnswers } from '../../practice/gateway/web/startWeb';
import { OrderBook } from '../../practice/orders/OrderBook';
import { orderAnswers } from '../../practice/orders/orderServer';
import { fetchOver } from './fetchOver';
import type { Line } from './Line';
import { openLink } from './openLink';

const GATES: GateName[] = ['lobby', 'im', 'exchange'];

/** The local servers without ports: real sockets would let the machine decide what comes first. */
export function startServers(world: World, line: Line): void {
  for (const feature of features) feature.start?.(world);
  world.webUrl = settings.operations;

  const gates = new Map(GATES.map(gate => [settings.servers[gate][0], reception(gate, world, features)]));
  webSockets.open = url => openLink(line, gates.get(url)!);

  const pages = features.map(feature => feature.pages ?? {});
  globalThis.fetch = fetchOver(line, {
    [settings.operations]: webAnswers(pages, world),
    [settings.orders]: orderAnswers(new OrderBook(world), world),
  }) as typeof fetch;
}
