import type { webSockets } from '#net/connection/linkSocket';
import settings from '#settings';
import { features } from '../../practice/features';
import type { GateName } from '../../practice/gateway/Player';
import { reception } from '../../practice/gateway/startGateway';
import type { World } from '../../practice/gateway/World';
import { webAnswers } from '../../practice/gateway/web/startWeb';
import { OrderBook } from '../../practice/orders/OrderBook';
import { orderAnswers } from '../../practice/orders/orderServer';
import { questionIn } from '../../practice/partner/partnerPlatform';
import { partnerServices } from '../../practice/partner/partnerServices';
import type { HttpService } from '../../practice/serveHttp';
import { fetchOver } from './fetchOver';
import type { Line } from './Line';
import { openLink } from './openLink';

const GATES: GateName[] = ['lobby', 'im', 'exchange'];
const DEVICE = 'desktop';
const LEAST_GOLD = 5000;

/** How a page reaches the servers. */
export interface Network {
  openSocket: (typeof webSockets)['open'];
  fetch: ReturnType<typeof fetchOver>;
  /** What the lobby of a desktop shell does before it opens a table: it gives the fields of the page's address. */
  enterTable(game: string): Record<string, string>;
  /** A store tells the order service that it has the player's money. */
  paid: OrderBook['paid'];
}

/** The local servers without ports: real sockets would let the machine decide what comes first. */
export function startServers(world: World, line: Line): Network {
  for (const feature of features) feature.start?.(world);
  world.webUrl = settings.operations;

  const gates = new Map(GATES.map(gate => [settings.servers[gate][0], reception(gate, world, features)]));
  const pages = features.map(feature => feature.pages ?? {});
  const web = webAnswers(pages, world);
  const orders = new OrderBook(world);
  return {
    openSocket(url) {
      const { origin, pathname, search } = new URL(url);
      return openLink(line, pathname + search, gates.get(origin)!);
    },
    fetch: fetchOver(line, {
      [settings.operations]: web,
      [settings.orders]: orderAnswers(orders, world),
      [settings.weChat.partnerLogin]: partnerAnswers(orders),
    }),
    paid: orderno => orders.paid(orderno),
    enterTable(game) {
      const player = world.players.known(`device ${DEVICE}`);
      // Nothing can be bought in the window.
      player.gold = Math.max(player.gold, LEAST_GOLD);
      const query = new URLSearchParams({ device: DEVICE, game });
      const request = {
        method: 'POST',
        path: '/desktop/enter',
        query,
        headers: {},
        type: '',
        body: Buffer.of(),
      };
      return web(request) as Record<string, string>;
    },
  };
}

function partnerAnswers(orders: OrderBook): HttpService {
  const services = partnerServices(settings.weChat.partnerLogin, orderno => orders.paid(orderno));
  return request => {
    const question = questionIn(request);
    return services[`${request.method} ${question.path}`]?.(question);
  };
}
