import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { shellPage } from '#framework/bridges/shell';
import { GlobalData } from '#framework/config/globalData';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { Connect } from '../connection/Connect';
import type { Message } from '../messages/Message';
import { protocolManager } from '../messages/ProtocolManager';
import { bootstrapKeys, Encrytion } from '../packet/Encrytion';
import { PacketCodec } from '../packet/PacketCodec';
import { FrameQueue } from './FrameQueue';
import { HallRelayProtocol } from './messages/HallRelayProtocol';
import { type ShellCallbacks, SocketBaseCef } from './SocketBaseCef';

const { EncryptVer, RespKey, RespPlayerConnect, RespSR } = HallRelayProtocol;

/** What the client has placed on the page for the shell to call. */
const page = globalThis as unknown as ShellCallbacks;

let server: PacketCodec;
/** The shell's methods as the client called them; a message to the server stands for its own method. */
let calls: (string | Message)[];
let heard: string[];
let connection: Connect;

const hexOf = (frame?: Uint8Array) => Buffer.from(frame ?? []).toString('hex');
const receive = (message: Message) => page.OnServerData(hexOf(server.encodeFlow(message)));

function link(): void {
  server = new PacketCodec(protocolManager, new Encrytion(bootstrapKeys.desktopShell), 'server');
  connection.connect('ws://unused');
  page.OnSocketConnect(0);
}

/** Up to the answer that the player connect waits for. */
function agree(aeskey: Uint8Array): void {
  link();
  receive(new EncryptVer({ version: 1 }));
  const answer = server.encodeFlow(new RespKey({ m_len1: aeskey.length, aeskey }));
  server.cipher.setKey(aeskey);
  page.OnServerData(hexOf(answer));
}

beforeEach(() => {
  vi.useFakeTimers();
  muteConsole();
  pcFrame.PLATFORM = Platform.CEF;
  calls = [];
  shellPage.app = {
    JS2CppMessage(_channel, text) {
      const { method, data } = JSON.parse(text);
      calls.push(data ? server.decodeFlow(Buffer.from(data, 'hex'))!.protocol : method);
    },
  };
  connection = Connect.new('relay');
  heard = [];
  connection.EM.evs.on('all', (event: string) => heard.push(event));
});
afterEach(() => {
  connection.clearAll();
  connection.close();
  delete shellPage.app;
  pcFrame.PLATFORM = Platform.WEB;
  vi.useRealTimers();
  vi.restoreAllMocks();
});

describe('the relay', () => {
  it.each([0, 32])('leads to the table, with a key of %i bytes', length => {
    Object.assign(GlobalData, { numid: '77', rid: '12', areaid: '' });
    agree(new Uint8Array(length).fill(7));
    const session_id = new TextEncoder().encode('SESSIONID@77');
    expect(calls).toMatchObject([
      'LinkSever',
      { xyid: 1, version: 1 },
      { xyid: 11 },
      { xyid: 11100, session_id, roomid: 12, areaid: 0, numid: 77 },
    ]);
    expect(heard).toEqual([]);

    receive(new RespPlayerConnect({ flag: 0 }));
    receive(new RespSR({ purse: 5 }));
    expect(heard).toEqual(['pid_0_xyid_11103', 'pid_1_xyid_11063']);
    vi.advanceTimersByTime(10_000);
    expect(calls.slice(4)).toMatchObject([
      { xyid: 2, m_nActive: 0 },
      { xyid: 2, m_nActive: 0 },
    ]);
    page.OnSocketClose(1);
    expect(heard[2]).toBe('pid_socket_xyid_close');
    expect(vi.getTimerCount()).toBe(0);
  });

  it('ends after a refusal, which listeners still hear of', () => {
    agree(new Uint8Array(16));
    receive(new RespPlayerConnect({ flag: 3 }));
    expect(calls.at(-1)).toBe('Disconnect');
    expect(heard).toEqual(['pid_0_xyid_11103']);
  });

  it.each([
    ['over the open one', () => {}],
    ['after closing it', () => connection.close()],
  ])('begins anew with a second link %s', (_, before) => {
    agree(new Uint8Array(16));
    receive(new RespPlayerConnect({ flag: 0 }));
    const old = { ...page };
    calls = [];
    heard = [];
    before();
    connection.connect('ws://unused');
    expect(calls).toEqual(['Disconnect', 'LinkSever']);
    old.OnSocketConnect(0);
    old.OnServerData(hexOf(server.encodeFlow(new RespPlayerConnect({ flag: 0 }))));
    old.OnSocketClose(0);
    expect([heard, vi.getTimerCount()]).toEqual([[], 0]);

    agree(new Uint8Array(24));
    expect(calls.at(-1)).toMatchObject({ xyid: 11100 });
  });

  it('reports a link that cannot be tried', () => {
    shellPage.app = {
      JS2CppMessage() {
        throw new Error('no shell');
      },
    };
    connection.connect('ws://unused');
    expect(heard).toEqual(['pid_socket_xyid_catch']);
    delete shellPage.app;
  });
});

it('speaks to the shell in hex', () => {
  const texts: string[] = [];
  shellPage.app = { JS2CppMessage: (...call) => void texts.push(call.join(' ')) };
  const socket = new SocketBaseCef();
  socket.send(Uint8Array.of(10, 255));
  expect(texts).toEqual(['OnMessage {"method":"SendToServer","data":"0aff"}']);
  const frames: unknown[] = [];
  socket.onmessage = ({ data }) => frames.push([...data]);
  page.OnServerData('0100070A');
  page.OnServerData('Ff');
  expect(frames).toEqual([[1, 0, 7, 10, 255]]);
});

it.each([
  ['two frames in one piece', ['0000 0100  0100 0200 aa'], ['00000100', '01000200aa']],
  ['one frame in three pieces', ['01', '00 02', '00 aa'], ['01000200aa']],
  [
    'the end of one and the start of the next',
    ['0100 02', '00 aa 00', '00 0300'],
    ['01000200aa', '00000300'],
  ],
])('cuts the stream into frames: %s', (_, pieces, frames) => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const cut: string[] = [];
  const queue = new FrameQueue(frame => cut.push(hexOf(frame)));
  for (const piece of pieces) queue.push(Buffer.from(piece.replaceAll(' ', ''), 'hex'));
  expect(cut).toEqual(frames);
});
