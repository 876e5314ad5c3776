import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { setTimeout } from 'node:timers';
import { type WebSocket, WebSocketServer } from 'ws';
import { PacketHeadLength } from '#net/packet/packetHead';
import { LONGEST_BODY } from '#net/streams/ProtocolBistream';
import { isForeign, place, Status } from '../serveHttp';
import { PracticeLink } from './PracticeLink';
import { RelayLink } from './RelayLink';

export interface Gate {
  /** What a client connects to. */
  url: string;
  /** Cuts every link and frees the port. */
  close(): Promise<void>;
}

/** A desktop shell comes to an address of its own, with its player's session. */
export function linkAt(url: string, socket: WebSocket): PracticeLink {
  const session = /^\/relay\?ssid=(\w*)/.exec(url)?.[1];
  return session === undefined
    ? new PracticeLink(socket)
    : new RelayLink(socket, Buffer.from(session, 'hex'));
}

/** In ms. A client beats every 5 seconds, in a hidden page once a minute, and on a phone that sleeps not at all. */
const LONGEST_SILENCE = 15 * 60_000;

function endWhenSilent(socket: WebSocket, longestSilence: number): void {
  const timer = setTimeout(() => socket.terminate(), longestSilence);
  socket.on('message', () => timer.refresh());
  socket.on('close', () => clearTimeout(timer));
}

/** Accepts clients' links at a port; 0 takes a free one. */
export async function acceptLinks(
  onLink: (link: PracticeLink) => void,
  port = 0,
  longestSilence = LONGEST_SILENCE,
): Promise<Gate> {
  const server = new WebSocketServer({
    port,
    host: place.host,
    // After each message it is the others' turn, so a client that never stops keeps nobody waiting.
    allowSynchronousEvents: false,
    maxPayload: PacketHeadLength.base + LONGEST_BODY,
    verifyClient: ({ req }, decide) => decide(!isForeign(req), Status.foreign),
  });
  server.on('connection', (socket, { url = '' }) => {
    onLink(linkAt(url, socket));
    endWhenSilent(socket, longestSilence);
  });
  await once(server, 'listening');
  return {
    url: `ws://${place.name}:${(server.address() as AddressInfo).port}`,
    async close() {
      for (const client of server.clients) client.terminate();
      server.close();
      await once(server, 'close');
    },
  };
}
