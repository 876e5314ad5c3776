import { EventEmitter } from 'node:events';
import type { WebSocket } from 'ws';
import type { LinkSocket } from '#net/connection/linkSocket';
import * as SrsProtocol from '#net/connection/srsMessages';
import type { Message } from '#net/messages/Message';
import { linkAt } from '../../practice/link/acceptLinks';
import type { PracticeLink } from '../../practice/link/PracticeLink';
import type { Line, Mishap } from './Line';

/** Seconds for which a browser waits for the other side's farewell. */
const FAREWELL = 60;

/** Those on which a message was lost, came twice or out of turn. */
const garbled = new WeakSet<PracticeLink>();

export const isFaithful = (link: PracticeLink): boolean => !garbled.has(link);

/** The client's end of a new link over the line; `receive` gets the server's. */
export function openLink(line: Line, path: string, receive: (link: PracticeLink) => void): LinkSocket {
  const { network } = line;
  const isDead = () => network !== line.network;
  const deliver = (arrive: () => void) => isDead() || arrive();
  const [up, down] = [lane(line, deliver), lane(line, line.time.onPage(deliver))];
  let isOpen = true;
  let isConnecting = true;
  let isHeard = true;
  let sending: Message;
  let hasKey = false;

  const end = (tell = down) => {
    if (!isOpen) return;
    isOpen = false;
    line.links.delete(cut);
    up(() => server.emit('close'));
    tell(() => {
      isHeard = false;
      client.onclose?.({});
    });
  };
  const cut = () => {
    line.note('cut: a link');
    isHeard = false;
    end();
  };

  /** What follows the key is enciphered with it, so the agreement can neither come again nor change its place. */
  const possible = (): Mishap[] | undefined => {
    if (line.weather.isFaithful) return ['jammed'];
    return hasKey ? undefined : ['dropped', 'jammed'];
  };

  const carry = (data: Uint8Array) => {
    if (!isOpen) return;
    const mishap = line.fateOf(nameOf(sending), possible());
    if (mishap && mishap !== 'jammed') garbled.add(link);
    hasKey ||= sending instanceof SrsProtocol.RespKey;
    const arrive = () => {
      if (isHeard) client.onmessage?.({ data });
    };
    if (mishap === 'late') line.time.after(line.wayOf(mishap), arrive);
    else if (mishap !== 'dropped') down(arrive, mishap);
    if (mishap === 'doubled') down(arrive);
  };

  const ping = () => down(() => isHeard && up(() => server.emit('pong')));
  const server = Object.assign(new EventEmitter(), { send: carry, ping, close: () => end(), terminate: cut });
  const client: LinkSocket = {
    onopen: null,
    onclose: null,
    onerror: null,
    onmessage: null,
    send(packet) {
      if (isOpen) up(() => server.emit('message', packet));
    },
    close() {
      isHeard = false;
      const farewell = isDead() ? FAREWELL : line.heldFor + line.wayOf() + line.wayOf();
      const wait = isConnecting ? 0 : Math.min(FAREWELL, farewell);
      end(tell => void line.time.after(wait, line.time.onPage(tell)));
    },
  };

  const link = linkAt(path, server as unknown as WebSocket);
  const send = link.send.bind(link);
  link.send = message => send((sending = message));
  receive(link);
  line.links.add(cut);
  down(() => {
    if (!isOpen) return;
    isConnecting = false;
    if (!line.isDown) return client.onopen?.({});
    client.onerror?.({});
    cut();
  });
  return client;
}

/** One direction, in which all keeps its order. */
function lane(line: Line, deliver: (arrive: () => void) => void) {
  let free = 0;
  return (arrive: () => void, mishap?: Mishap): void => {
    const now = line.time.exactly();
    free = Math.max(free, now + Math.max(line.heldFor, line.wayOf(mishap)));
    line.busyUntil = Math.max(line.busyUntil, free);
    line.time.after(free - now, () => deliver(arrive));
  };
}

const nameOf = (message: Message): string =>
  `${message.constructor.name} ${'cmdid' in message ? message.cmdid : message.xyid}`;
