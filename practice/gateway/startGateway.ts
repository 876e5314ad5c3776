import { SrsProtocol } from '#net/connection/SrsProtocol';
import type { GameMessage } from '#net/messages/Message';
import { acceptLinks } from '../link/acceptLinks';
import type { PracticeLink } from '../link/PracticeLink';
import { answering } from './answers';
import { exchange } from './exchange/exchange';
import { im } from './im';
import { custom } from './lobby/custom';
import { files } from './lobby/files';
import { place } from './lobby/place';
import { profile } from './lobby/profile';
import { props } from './lobby/props';
import { scriptRequests } from './lobby/scriptRequests';
import { logIn, playerData } from './login/logIn';
import type { GateName, Player } from './Player';
import { atTable } from './rooms/atTable';
import { joining } from './rooms/joining';
import { seating } from './rooms/seating';
import { World } from './World';
import { startWeb } from './web/startWeb';

/** Who answers at each gateway. */
const services = {
  lobby: answering(
    ...[playerData, files, place, profile, props, custom, scriptRequests],
    ...[joining, seating, atTable],
  ),
  im: answering(playerData, im),
  exchange: answering(playerData, exchange),
};

type Ports = Partial<Record<GateName | 'web', number>>;

/** Starts the gateways of the lobby, the IM and the exchange, and the web services that know the same players. */
export async function startGateway(ports: Ports = {}) {
  const world = new World();
  const open = (gate: GateName) => acceptLinks(link => welcome(link, gate, world), ports[gate]);
  const servers = await Promise.all([
    open('lobby'),
    open('im'),
    open('exchange'),
    startWeb(world, ports.web),
  ]);
  const [lobby, im, exchange, web] = servers.map(({ url }) => url);
  return {
    world,
    urls: { lobby, im, exchange, web },
    close: async () => void (await Promise.all(servers.map(server => server.close()))),
  };
}

export type Gateway = Awaited<ReturnType<typeof startGateway>>;

/** Nobody gets an answer before he has logged in. */
function welcome(link: PracticeLink, gate: GateName, world: World): void {
  let player: Player | undefined;
  link.intercept = message => world.intercept(message, link);
  link.onMessage = message => {
    if (message instanceof SrsProtocol.ReqPlayerConnect) player = logIn(message, link, gate, world);
    else if (player && 'cmdid' in message)
      world.rooms.tableOf(player)?.play?.receive(player, message as GameMessage);
    else if (player) services[gate](message, { player, link, world });
  };
  link.onClose = () => {
    if (player?.links[gate] === link) delete player.links[gate];
  };
}
