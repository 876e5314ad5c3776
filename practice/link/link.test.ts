import { once } from 'node:events';
import { afterEach, beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { acceptLinks, type Gate } from './acceptLinks';
import { openNodeWebSocket } from './openNodeWebSocket';
import type { PracticeLink } from './PracticeLink';

const { MSGID, ReqKey, ReqPlayerConnect, RespPlayerConnect } = SrsProtocol;
const { ReqCurrencyInfo, RespAwardInfo, RespCurrencyInfo, XYID } = ToolProtocol;

let gate: Gate;
let links: PracticeLink[];
let onLink: (link: PracticeLink) => void;
let names = 0;
let log: string[];

beforeEach(async () => {
  log = [];
  for (const output of ['log', 'warn', 'error'] as const)
    vi.spyOn(console, output).mockImplementation((...line) => {
      for (const part of line) log.push(typeof part === 'string' ? part : JSON.stringify(part));
    });
  webSockets.open = openNodeWebSocket;
  links = [];
  onLink = () => {};
  gate = await acceptLinks(link => {
    links.push(link);
    onLink(link);
  });
});
afterEach(async () => {
  await gate.close();
  vi.restoreAllMocks();
});

/** A connection of its own for the test. */
const newConnection = () => Connect.new(`test${names++}`);

/** The next event of a connection. */
const next = (connection: Connect, pid: number | 'socket', id: number | string) =>
  new Promise<Record<string, unknown>>(resolve => connection.once(pid, id, null, resolve));

async function open(connection = newConnection()): Promise<Connect> {
  connection.connect(gate.url);
  await next(connection, Processid.srs, MSGID.MSGID_RESPKEY);
  return connection;
}

it('agrees on a key of its own for each link, and nothing secret reaches the log', async () => {
  const keys: string[] = [];
  const password = new TextEncoder().encode('hunter2');
  const received: string[] = [];
  onLink = link => {
    link.onMessage = message => {
      received.push(new TextDecoder().decode((message as typeof ReqPlayerConnect.prototype).password));
      link.send(new RespPlayerConnect({ numid: 77, sessionid: Array(16).fill(201) }));
    };
  };
  for (let i = 0; i < 2; i++) {
    const connection = newConnection();
    connection.connect(gate.url);
    const { aeskey } = await next(connection, Processid.srs, MSGID.MSGID_RESPKEY);
    keys.push(JSON.stringify(aeskey));
    connection.send(new ReqPlayerConnect({ usertype: 1, password }));
    const login = await next(connection, Processid.srs, MSGID.MSGID_PLAYERDATA);
    expect(login).toMatchObject({ flag: 0, numid: 77 });
  }
  expect(received).toEqual(['hunter2', 'hunter2']);
  expect(keys[0]).not.toBe(keys[1]);
  const printed = log.join();
  expect(printed).toContain('"usertype":1');
  for (const secret of ['hunter2', JSON.stringify(password), ':201,', ...keys])
    expect(printed).not.toContain(secret);
});

it('serves a client that cannot wait', async () => {
  const connection = newConnection();
  const closed = vi.fn();
  connection.on('socket', 'close', null, closed);
  connection.connect(gate.url);
  connection.connect(gate.url);
  connection.close();
  await open(connection);
  connection.close();
  await open(connection);
  expect(closed).not.toHaveBeenCalled();
});

it('loses a request with its link, and serves the next ones on a new link', async () => {
  const asked: Message[] = [];
  onLink = link => {
    link.onMessage = message => void asked.push(message);
  };
  const connection = await open();
  const lost = vi.fn();
  connection.send(new ReqCurrencyInfo({ gameid: 1 }), lost);
  await vi.waitFor(() => expect(asked).toHaveLength(1));
  links[0].drop();
  await next(connection, 'socket', 'close');

  await open(connection);
  const answered = new Promise<Record<string, unknown>>(resolve =>
    connection.send(new ReqCurrencyInfo({ gameid: 2 }), resolve),
  );
  await vi.waitFor(() => expect(asked).toHaveLength(2));
  expect(asked.map(({ askid }) => askid)).toEqual([1, 2]);
  const stray = next(connection, Processid.tool, XYID.kRespSR);
  for (const askid of [1, 2]) links[1].send(new RespCurrencyInfo({ askid, purse: askid * 100 }));
  expect([(await stray).purse, (await answered).purse]).toEqual([100, 200]);
  expect(lost).not.toHaveBeenCalled();
});

it.each([
  [
    'before the server gives the key',
    (link: PracticeLink) => {
      link.intercept = message => {
        if (message instanceof ReqKey) link.drop();
        return message instanceof ReqKey;
      };
    },
  ],
  [
    'right behind the key',
    (link: PracticeLink) => {
      link.onMessage = () => link.drop();
    },
  ],
])('begins anew after a cut %s', async (_, cut) => {
  onLink = link => {
    if (links.length === 1) cut(link);
  };
  const connection = newConnection();
  const listener = vi.fn(() => connection.send(new ReqPlayerConnect({ usertype: 5 })));
  connection.on(Processid.srs, MSGID.MSGID_RESPKEY, null, listener);
  connection.connect(gate.url);
  await next(connection, 'socket', 'close');
  const before = listener.mock.calls.length;
  connection.close();
  const login = new Promise<Message>(resolve => {
    onLink = link => {
      link.onMessage = resolve;
    };
  });
  connection.connect(gate.url);
  expect(await login).toMatchObject({ usertype: 5 });
  expect(listener).toHaveBeenCalledTimes(before + 1);
});

it('serves the others while one client sends without a pause', async () => {
  const [restless, other] = [await open(), await open()];
  let heard = 0;
  links[0].onMessage = () => void heard++;
  const answered = new Promise<number>(resolve => {
    links[1].onMessage = () => resolve(heard);
  });
  const most = 10_000;
  for (let i = 0; i < most; i++) restless.send(new ReqCurrencyInfo());
  other.send(new ReqCurrencyInfo());
  expect(await answered).toBeLessThan(most / 100);
});

it('cuts off a client that does not read what it gets', async () => {
  await open();
  const [link] = links;
  const answer = new RespAwardInfo({ msg: 'x'.repeat(60_000) });
  for (let i = 0; link.isOpen && i < 500; i++) link.send(answer);
  expect(link.isOpen).toBe(false);
});

it('cuts off a client that sends nothing that can be read', async () => {
  const socket = openNodeWebSocket(gate.url) as WebSocket;
  await once(socket, 'open');
  for (let i = 0; i < 1000; i++) socket.send(new Uint8Array(3));
  await once(socket, 'close');
  expect(log.length).toBeLessThan(500);
});

it('ends a link that the server refuses, and one to nowhere', async () => {
  onLink = link => {
    link.onMessage = () => link.send(new RespPlayerConnect({ flag: 72 }));
  };
  const connection = await open();
  connection.send(new ReqPlayerConnect());
  const heard: string[] = [];
  const answer = next(connection, Processid.srs, MSGID.MSGID_PLAYERDATA).then(() => heard.push('answer'));
  await next(connection, 'socket', 'close').then(() => heard.push('close'));
  await answer;
  expect(heard).toEqual(['answer', 'close']);

  await gate.close();
  connection.connect(gate.url);
  const error = next(connection, 'socket', 'error');
  await Promise.all([error, next(connection, 'socket', 'close')]);
  gate = await acceptLinks(() => {});
});

it('takes for received only what the client itself has had time for', async () => {
  const connection = await open();
  const received = vi.fn();
  links[0].whenReceived(received);
  await new Promise(done => setTimeout(done, 100));
  expect(received).not.toHaveBeenCalled();
  await vi.waitFor(() => {
    connection.send(new SrsProtocol.HeartBeat());
    expect(received).toHaveBeenCalledOnce();
  });
});

it('ends a link that has fallen silent, and none that beats', async () => {
  const other = await acceptLinks(link => links.push(link), 0, 500);
  onTestFinished(other.close);
  const [silent, beating] = [0, 1].map(() => openNodeWebSocket(other.url) as WebSocket);
  await vi.waitFor(() => expect(links).toHaveLength(2));
  const beat = setInterval(() => beating.send(new Uint8Array(1)), 20);
  onTestFinished(() => clearInterval(beat));
  await once(silent, 'close');
  await new Promise(done => setTimeout(done, 100));
  expect(beating.readyState).toBe(WebSocket.OPEN);
});

it.each([
  ['https://evil.example', 'error'],
  ['null', 'error'],
  ['http://127.0.0.1:8080', 'open'],
  [undefined, 'open'],
])('answers a link from a page of %s with "%s"', async (origin, outcome) => {
  const socket = new WebSocket(gate.url, { origin });
  const heard = new Promise(done => {
    for (const event of ['open', 'error']) socket.on(event, () => done(event));
  });
  expect(await heard).toBe(outcome);
});
