import * as SrsProtocol from '#net/connection/srsMessages';
import type { Message } from '#net/messages/Message';
import { acceptLinks } from '../link/acceptLinks';
import type { PracticeLink } from '../link/PracticeLink';
import { answering } from './answers';
import type { Feature } from './Feature';
import { productLists } from './goods/productLists';
import { inTurn } from './inTurn';
import { logIn, playerData } from './login/logIn';
import type { GateName, Player } from './Player';
import { atTable } from './rooms/atTable';
import { files } from './rooms/files';
import { joining } from './rooms/joining';
import { place } from './rooms/place';
import { seating } from './rooms/seating';
import { scriptRequests } from './scriptRequests';
import type { World } from './World';
import { startWeb } from './web/startWeb';

type Ports = Partial<Record<GateName | 'web', number>>;

/** Starts the gateways of the lobby, the IM and the exchange, and the web services that know the same players. */
export async function startGateway(world: World, features: readonly Feature[], ports: Ports = {}) {
  for (const feature of features) feature.start?.(world);
  const pages = features.map(feature => feature.pages ?? {});
  const open = (gate: GateName) => acceptLinks(reception(gate, world, features), ports[gate]);
  const servers = await Promise.all([
    open('lobby'),
    open('im'),
    open('exchange'),
    startWeb(pages, world, ports.web),
  ]);
  const [lobby, im, exchange, web] = servers.map(({ url }) => url);
  world.webUrl = web;
  return {
    world,
    urls: { lobby, im, exchange, web },
    async close() {
      await Promise.all(servers.map(server => server.close()));
      world.clock.stop();
    },
  };
}

export type Gateway = Awaited<ReturnType<typeof startGateway>>;

/** What takes care of each new link to a gateway. */
export function reception(gate: GateName, world: World, features: readonly Feature[]) {
  const scripts = scriptRequests([productLists, ...features.map(feature => feature.scripts ?? {})]);
  const core = gate === 'lobby' ? [files, place, joining, seating, atTable, scripts] : [];
  const answer = answering(playerData, ...core, ...features.map(({ answers }) => answers?.[gate] ?? []));
  return (link: PracticeLink) => welcome(link, gate, world, answer);
}

/** So many messages may wait on a link while a password is tried. A client sends hardly any before its answer. */
const MOST_WAITING = 50;

/** Nobody gets an answer before he has logged in. */
function welcome(
  link: PracticeLink,
  gate: GateName,
  world: World,
  answer: ReturnType<typeof answering>,
): void {
  let player: Player | undefined;
  const play = () => (player && gate === 'lobby' ? world.rooms.tableOf(player)?.play : undefined);

  /** The link has ended, or is to be somebody else's. */
  function part(): void {
    if (player?.links[gate] === link) {
      delete player.links[gate];
      play()?.lostLink(player);
    }
    player?.allLinks.delete(link);
    player = undefined;
  }

  function enter(known?: Player): void {
    player = known;
    player?.allLinks.add(link);
    // He can be back before the loss of his last link has been noticed.
    if (player) play()?.lostLink(player);
  }

  function take(message: Message): void | Promise<void> {
    if (!link.isOpen) return;
    if (message instanceof SrsProtocol.ReqPlayerConnect) {
      part();
      const known = logIn(message, link, gate, world);
      return known instanceof Promise ? known.then(enter) : enter(known);
    }
    if (player && 'cmdid' in message) play()?.receive(message, { player, link, world });
    else if (player) answer(message, { player, link, world });
  }

  /** A fault of ours costs one player his link, and not all of them the servers. */
  function failed(error: unknown): void {
    world.failed(error);
    link.drop();
  }

  link.intercept = message => world.intercept(message, link);
  link.onMessage = inTurn(take, failed, MOST_WAITING, () => link.drop());
  link.onClose = inTurn<void>(part, failed);
}
