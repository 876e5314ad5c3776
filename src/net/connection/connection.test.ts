import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { host, setHost } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { hostBridges } from '#framework/bridges/hostBridges';
import { GameProtocol } from '../game/GameProtocol';
import { gameMessage } from '../messages/declare';
import type { Message } from '../messages/Message';
import { Processid, WsStatus } from '../messages/Processid';
import { protocolManager } from '../messages/ProtocolManager';
import { Encrytion } from '../packet/Encrytion';
import { PacketCodec } from '../packet/PacketCodec';
import { ImProtocol } from '../services/ImProtocol';
import { ToolProtocol } from '../services/ToolProtocol';
import { Connect } from './Connect';
import { type LinkSocket, webSockets } from './linkSocket';
import { SrsProtocol } from './SrsProtocol';

const { EncryptVer, MSGID, ReqKey, RespKey, RespPlayerConnect } = SrsProtocol;

/** A socket without a network, and the server at its other end. */
class FakeSocket implements LinkSocket {
  onopen: LinkSocket['onopen'] = null;
  onclose: LinkSocket['onclose'] = null;
  onerror: LinkSocket['onerror'] = null;
  onmessage: LinkSocket['onmessage'] = null;
  readonly codec = new PacketCodec(protocolManager, new Encrytion(), 'server');
  readonly sent: Message[] = [];
  close = vi.fn();

  constructor(readonly caFile?: string) {}

  send(packet: Uint8Array): void {
    this.sent.push(this.codec.decode(packet)!.protocol);
  }

  receive(message: Message): void {
    this.onmessage?.({ data: this.codec.encode(message) });
  }
}

let sockets: FakeSocket[];
let connection: Connect;
let heard: string[];
let names = 0;

/** A connection with an open link, which the test can do without the key for. */
function open(): FakeSocket {
  connection.connect('ws://server');
  const socket = sockets.at(-1)!;
  socket.onopen?.({});
  return socket;
}

beforeEach(() => {
  vi.useFakeTimers();
  muteConsole();
  sockets = [];
  webSockets.open = (_url, _protocols, caFile) => {
    sockets.push(new FakeSocket(caFile));
    return sockets.at(-1)!;
  };
  connection = Connect.new(`test${names++}`);
  heard = [];
  connection.EM.evs.on('all', (event: string) => heard.push(event));
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('a reply', () => {
  const { ReqAwardInfo, ReqNewUseProps, RespAwardInfo, RespCurrencyInfo, RespNewUserProps } = ToolProtocol;
  const onBus = (id: number) => `pid_62_xyid_${id}`;

  it('goes to the callback of its request alone', () => {
    const socket = open();
    const owner = {};
    const first = vi.fn();
    const second = vi.fn();
    connection.send(new ReqAwardInfo(), first, owner);
    connection.send(new ReqNewUseProps(), second, owner);
    expect(socket.sent.slice(1).map(({ askid }) => askid)).toEqual([1, 2]);
    socket.receive(new RespNewUserProps({ askid: 2, flag: 5 }));
    expect([first.mock.calls.length, second.mock.contexts[0], second.mock.calls[0][0].flag]).toEqual([
      0,
      owner,
      5,
    ]);
    expect(heard).toEqual([]);

    socket.receive(new RespNewUserProps({ askid: 2 }));
    // A pushed message may carry any number.
    socket.receive(new RespCurrencyInfo({ askid: 1 }));
    expect(first).not.toHaveBeenCalled();
    expect(heard).toEqual([onBus(12062), onBus(12012)]);
    socket.receive(new RespAwardInfo({ askid: 1 }));
    expect(first).toHaveBeenCalledOnce();
  });

  it('is not to be had for an in-game message', () => {
    const socket = open();
    class msgPass extends gameMessage(1430, {}) {}
    connection.send(new msgPass(), () => {});
    expect(socket.sent).toHaveLength(1);
  });
});

describe('the heartbeat', () => {
  const { RespJoinRoom, RespLeaveRoom } = GameProtocol;
  const joined = new RespJoinRoom({ flag: 0 });

  it.each([
    ['link', new RespPlayerConnect({ flag: 0 }), { processid: 0, xyid: 2 }],
    ['game', joined, { processid: 1, xyid: 11079, active: 1 }],
    ['IM', new ImProtocol.RespJoin({ flag: 0 }), { processid: 88, xyid: 8, client_time: 1_000_000 + 6000 }],
  ])('of the %s starts with the answer and ends with the link', (_, answer, beat) => {
    vi.setSystemTime(1_000_000);
    const socket = open();
    socket.receive(answer);
    vi.advanceTimersByTime(1000);
    socket.receive(answer);
    vi.advanceTimersByTime(4999);
    expect(socket.sent).toHaveLength(1);
    vi.advanceTimersByTime(1);
    expect(socket.sent[1]).toMatchObject(beat);
    vi.advanceTimersByTime(10_000);
    expect(socket.sent).toHaveLength(4);
    heard = [];
    socket.receive(socket.sent[1]);
    expect(heard).toEqual([]);
    socket.onclose?.({});
    expect(vi.getTimerCount()).toBe(0);
    expect(heard).toEqual(['pid_socket_xyid_close']);
  });

  it.each([
    ['a refused join', [new RespJoinRoom({ flag: 2 })], 0],
    ['a leave', [joined, new RespLeaveRoom({ flag: 0 })], 1],
    ['a failed leave', [joined, new RespLeaveRoom({ flag: RespLeaveRoom.Flag.kLeaveFail })], 0],
  ])('of the game after %s: %#', (_, answers, beats) => {
    const socket = open();
    for (const answer of answers) socket.receive(answer);
    vi.advanceTimersByTime(5000);
    expect(socket.sent).toHaveLength(1 + beats);
  });
});

describe('a link that has fallen silent', () => {
  const beat = new SrsProtocol.HeartBeat();
  /** The server has heard the last beat of this many, and sent its own. */
  async function logIn(answers = 1): Promise<FakeSocket> {
    const socket = open();
    socket.receive(new RespPlayerConnect({ flag: 0 }));
    for (let beats = 0; beats < answers; beats++) {
      await vi.advanceTimersByTimeAsync(5000);
      socket.receive(beat);
    }
    heard = [];
    return socket;
  }

  it('ends with the third beat that nothing answers', async () => {
    const socket = await logIn();
    await vi.advanceTimersByTimeAsync(10_000);
    expect([heard, connection.socket!.isLoggedIn]).toEqual([[], true]);
    await vi.advanceTimersByTimeAsync(5000);
    expect([heard, connection.socket!.isLoggedIn]).toEqual([['pid_socket_xyid_close'], false]);
    expect([socket.close.mock.calls.length, vi.getTimerCount()]).toEqual([1, 0]);
  });

  it.each<[string, number, (socket: FakeSocket) => void]>([
    ['its server answers no heartbeats', 0, () => {}],
    [
      'its phone has slept',
      1,
      socket => {
        socket.receive(beat);
        vi.setSystemTime(Date.now() + 60_000);
      },
    ],
    ['anything is heard on it', 1, socket => socket.receive(new RespPlayerConnect({ flag: 0 }))],
  ])('stays when %s', async (_, answers, happen) => {
    const socket = await logIn(answers);
    for (let times = 0; times < 5; times++) {
      await vi.advanceTimersByTimeAsync(9000);
      happen(socket);
    }
    expect(socket.close).not.toHaveBeenCalled();
  });
});

it.each([
  ['ends at once', () => {}, ['pid_socket_xyid_close']],
  ['ends in silence when the next one is open by then', () => void open(), []],
])('a link that is closed %s', async (_, then, reported) => {
  const socket = open();
  socket.receive(new RespPlayerConnect({ flag: 0 }));
  const transport = connection.socket!;
  heard = [];
  connection.close();
  expect(transport).toMatchObject({ isLoggedIn: false, status: WsStatus.CLOSED });
  then();
  socket.onclose?.({});
  await vi.advanceTimersByTimeAsync(0);
  expect(heard).toEqual(reported);
});

describe('the key agreement', () => {
  it('stops at an unknown version', () => {
    const socket = open();
    socket.receive(new EncryptVer({ version: 2 }));
    expect(socket.sent).toHaveLength(1);
    expect(socket.close).not.toHaveBeenCalled();
    socket.receive(new EncryptVer({ version: 1 }));
    expect(socket.sent[1]).toBeInstanceOf(ReqKey);
    expect(heard).toEqual([]);
  });

  it('sends nothing that would cross the key on its way', () => {
    const socket = open();
    socket.receive(new EncryptVer({ version: 1 }));
    connection.send(new SrsProtocol.ReqPlayerPlusData());
    expect(socket.sent.at(-1)).toBeInstanceOf(ReqKey);
  });

  it.each([
    [0, 1, 0],
    [16, 1, 0],
    [20, 0, 1],
  ])('with a key of %i bytes', (length, raised, closed) => {
    const socket = open();
    const aeskey = new Uint8Array(length).fill(7);
    socket.receive(new RespKey({ aeskey }));
    expect([heard.length, socket.close.mock.calls.length]).toEqual([raised, closed]);
    if (raised) socket.codec.cipher.setKey(aeskey);
    connection.send(new SrsProtocol.ReqPlayerPlusData());
    expect(socket.sent.slice(1)).toMatchObject(closed ? [] : [{ xyid: MSGID.MSGID_REQPLAYERPLUSDATA }]);
  });
});

it('hears nothing more of a socket that another one has replaced', () => {
  const old = open();
  old.receive(new RespPlayerConnect({ flag: 0 }));
  heard = [];
  connection.connect('ws://server');
  expect(old.close).toHaveBeenCalled();
  old.onopen?.({});
  old.receive(new RespPlayerConnect({ flag: 0 }));
  old.onerror?.({});
  old.onclose?.({});
  const present = sockets[1];
  expect([heard, vi.getTimerCount(), present.sent]).toEqual([[], 0, []]);
  present.onopen?.({});
  expect(present.sent[0]).toBeInstanceOf(EncryptVer);
});

it('loses what is sent without an open link', () => {
  connection.send(new ReqKey());
  connection.connect('ws://server');
  connection.send(new ReqKey());
  expect(console.warn).toHaveBeenCalledWith('socket is not connect', expect.stringMatching(/^ReqKey /));
  sockets[0].onopen?.({});
  expect(sockets[0].sent).toHaveLength(1);
});

it('reports listeners that hold up the frame', () => {
  const socket = open();
  let pause = 50;
  connection.on(Processid.srs, MSGID.MSGID_REPORTSRSERR, null, () => vi.advanceTimersByTime(pause));
  for (pause of [50, 51]) socket.receive(new SrsProtocol.ReportSRSErr({ flag: 4 }));
  expect(vi.mocked(console.warn).mock.calls).toEqual([
    ['大厅协议pid_0_xyid_9处理超过50毫秒,有点卡偶', expect.stringContaining('"flag":4')],
  ]);
});

describe('on a phone', () => {
  const before = { ...host };
  afterEach(() => setHost({ ...before, files: undefined }));

  it('ends the link as soon as an iPhone’s network is gone', () => {
    setHost({ os: 'ios' });
    const watch = vi.spyOn(hostBridges.miniGame, 'onNetworkStatusChange');
    open();
    connection.close();
    const socket = open();
    expect(watch).toHaveBeenCalledOnce();
    const [report] = watch.mock.calls[0];
    report(true, 'wifi');
    expect(socket.close).not.toHaveBeenCalled();
    report(false, 'none');
    expect(socket.close).toHaveBeenCalled();
  });

  it('brings its certificates along where the app has its own engine', () => {
    const files = { packagePath: '/app/', exists: () => true } as unknown as typeof host.files;
    setHost({ os: 'android', isNative: true, files });
    open();
    setHost({ os: 'ios' });
    open();
    expect(sockets.map(({ caFile }) => caFile)).toEqual(['/app/resources/cert/cacert.pem', undefined]);
  });
});
