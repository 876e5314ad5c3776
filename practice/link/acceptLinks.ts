import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { setImmediate } from 'node:timers';
import { type WebSocket, WebSocketServer } from 'ws';
import { PacketHeadLength } from '#net/packet/packetHead';
import { LONGEST_BODY } from '#net/streams/ProtocolBistream';
import { HOST } from '../serveHttp';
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

/** In bytes: some hundred messages. */
const MOST_AT_ONCE = 16 * 1024;

/** After so much it is the others' turn, so a client that never stops keeps nobody waiting for long. */
function takeTurns(socket: WebSocket): void {
  let heard = 0;
  socket.on('message', (packet: Buffer) => {
    heard += packet.length;
    if (heard < MOST_AT_ONCE || socket.isPaused) return;
    socket.pause();
    setImmediate(() => {
      heard = 0;
      socket.resume();
    });
  });
}

/** Accepts clients' links at a port; 0 takes a free one. */
export async function acceptLinks(onLink: (link: PracticeLink) => void, port = 0): Promise<Gate> {
  const maxPayload = PacketHeadLength.base + LONGEST_BODY;
  const server = new WebSocketServer({ port, host: HOST, maxPayload });
  server.on('connection', (socket, { url = '' }) => {
    onLink(linkAt(url, socket));
    takeTurns(socket);
  });
  await once(server, 'listening');
  return {
    url: `ws://${HOST}:${(server.address() as AddressInfo).port}`,
    async close() {
      for (const client of server.clients) client.terminate();
      server.close();
      await once(server, 'close');
    },
  };
}
