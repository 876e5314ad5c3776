import { EventEmitter } from 'node:events';
import type { WebSocket } from 'ws';
import type { LinkSocket } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import type { Message } from '#net/messages/Message';
import { PracticeLink } from '../../practice/link/PracticeLink';
import type { Line, Mishap } from './Line';

/** The client's end of a new link over the line; `receive` gets the server's. */
export function openLink(line: Line, receive: (link: PracticeLink) => void): LinkSocket {
  const [up, down] = [lane(line), lane(line)];
  let isOpen = true;
  let isHeard = true;
  let sending: Message;
  let hasKey = false;

  const end = () => {
    if (!isOpen) return;
    isOpen = false;
    line.links.delete(cut);
    up(() => server.emit('close'));
    down(() => {
      isHeard = false;
      client.onclose?.({});
    });
  };
  const cut = () => {
    line.note('cut: a link');
    isHeard = false;
    end();
  };

  const carry = (data: Uint8Array) => {
    if (!isOpen) return;
    // What follows the key is enciphered with it, so the agreement can neither come again nor change its place.
    const mishap = line.fateOf(nameOf(sending), hasKey ? undefined : ['dropped', 'jammed']);
    hasKey ||= sending instanceof SrsProtocol.RespKey;
    const arrive = () => {
      if (isHeard) client.onmessage?.({ data });
    };
    if (mishap === 'late') line.clock.after(line.wayOf(mishap), arrive);
    else if (mishap !== 'dropped') down(arrive, mishap);
    if (mishap === 'doubled') down(arrive);
  };

  const server = Object.assign(new EventEmitter(), { send: carry, close: end, terminate: cut });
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
      end();
    },
  };

  const link = new PracticeLink(server as unknown as WebSocket);
  const send = link.send.bind(link);
  link.send = message => send((sending = message));
  receive(link);
  line.links.add(cut);
  down(() => {
    if (!isOpen) return;
    if (!line.isDown) return client.onopen?.({});
    client.onerror?.({});
    cut();
  });
  return client;
}

/** One direction, in which all keeps its order. */
function lane(line: Line): (arrive: () => void, mishap?: Mishap) => void {
  let free = 0;
  return (arrive, mishap) => {
    const now = line.clock.exactly();
    free = Math.max(free, now + line.wayOf(mishap));
    line.clock.after(free - now, arrive);
  };
}

const nameOf = (message: Message): string =>
  `${message.constructor.name} ${'cmdid' in message ? message.cmdid : message.xyid}`;
