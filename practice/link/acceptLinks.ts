import { once } from 'node:events';
import type { AddressInfo } from 'node:net';
import { type WebSocket, WebSocketServer } from 'ws';
import { PacketHeadLength } from '#net/packet/packetHead';
import { LONGEST_BODY } from '#net/streams/ProtocolBistream';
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

/** Accepts clients' links at a port; 0 takes a free one. */
export async function acceptLinks(
  onLink: (link: PracticeLink) => void,
  port = 0,
  host = '127.0.0.1',
): Promise<Gate> {
  const server = new WebSocketServer({ port, host, maxPayload: PacketHeadLength.base + LONGEST_BODY });
  server.on('connection', (socket, { url = '' }) => onLink(linkAt(url, socket)));
  await once(server, 'listening');
  return {
    url: `ws://${host}:${(server.address() as AddressInfo).port}`,
    async close() {
      for (const client of server.clients) client.terminate();
      server.close();
      await once(server, 'close');
    },
  };
}
