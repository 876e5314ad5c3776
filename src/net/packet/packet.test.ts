/*
 * Checks the path of a packet from message to bytes and back: cipher, header, carrier, registry
 * and the log lines for what is dropped. The shared protocolManager plays the client, while a
 * PacketCodec made for the 'server' side plays the far end over the same registry with a cipher of
 * its own. Game messages are wrapped in a carrier on the way out and unwrapped on the way in.
 * Because the manager and pcFrame are shared, each test starts from a fresh registration and
 * undoes its settings afterwards.
 */
import { createCipheriv } from 'node:crypto';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import settings from '#settings';
import { SRS } from '../messages/catalogue/SRS';
import {
  block,
  gameMessage,
  i16,
  i32,
  list,
  normalMessages,
  protobufMessages,
  text,
  u8,
} from '../messages/declare';
import { Processid } from '../messages/Processid';
import { ProtocolManager, protocolManager } from '../messages/ProtocolManager';
import { bootstrapKeys, Encrytion } from './Encrytion';
import { PacketCodec } from './PacketCodec';

const hex = (bytes?: Uint8Array) => Buffer.from(bytes ?? []).toString('hex');

const carried = {
  cmd_id: [1, 'int32'],
  msg_len: [2, 'int32'],
  message: [3, 'bytes'],
  askid: [4, 'int32'],
} as const;
const game = protobufMessages({ ClientToServerMessage: carried, ServerToClientMessage: carried }, 140);
const gate = protobufMessages(SRS, Processid.srs);
const relay = normalMessages(Processid.srs);

const GameProtocol = {
  ReqGameCliProtocol: class extends game('ClientToServerMessage', 11201) {},
  RespGameCliProtocol: class extends game('ServerToClientMessage', 11200) {},
};

const SrsProtocol = {
  RespKey: class extends gate('RespKey', SRS.MSGID.MSGID_RESPKEY) {},
  PlayerData: class extends gate('PlayerData', SRS.MSGID.MSGID_PLAYERDATA) {},
};

/**
 * The same two ids as in GameProtocol, but laid out as plain fields for the desktop shell.
 * RespGameCliProtocol is declared without a process and takes the `processid` given here when it
 * is registered, as the registry test checks.
 */
const HallRelayProtocol = {
  processid: Processid.game,
  ClientToServerMessage: class extends relay(11201, {
    cmd_id: i16,
    msg_len: i16,
    message: block('msg_len'),
  }) {},
  RespGameCliProtocol: class extends normalMessages()(11200, {
    cmdid: i16,
    msglen: i16,
    message: block('msglen'),
  }) {},
};

/**
 * ucCount has to stand before ucCards, since the list's length is read from it.
 */
const GLProtocol = {
  msgOutCards: class extends gameMessage(1429, { ucCount: u8, ucCards: list(u8, 'ucCount'), sSeat: i16 }) {},
  msgNotice: class extends gameMessage(1446, { cMsg: text }) {},
};

/**
 * Deliberately left out of the registration below, so it can be encoded but finds no class when
 * decoded.
 */
class Prop extends normalMessages(19)(5, { raw: block(3) }) {}

beforeEach(() => {
  protocolManager.addProtocol(GameProtocol);
  protocolManager.addProtocol(SrsProtocol);
  protocolManager.addProtocolCef(HallRelayProtocol);
  protocolManager.addGameProtocol(GLProtocol, '42038');
  // Nothing is registered for 42059; the game messages are found through the second id, 42038.
  protocolManager.setCurGameId(42059, 42038);
  // Later tests meet 'def' with a fresh cipher, so a key agreed in one test must not last into the
  // next.
  protocolManager.init('def');
});

afterEach(() => {
  protocolManager.setProcess2Appid(Processid.game140, 0);
  protocolManager.processid = Processid.srs;
  pcFrame.PLATFORM = Platform.WEB;
  vi.restoreAllMocks();
});

const quiet = (method: 'warn' | 'error') => vi.spyOn(console, method).mockImplementation(() => {});

describe('the cipher', () => {
  // The lengths cover nothing, part of a block, exactly one block, and 62 blocks with 8 bytes
  // over.
  it.each([0, 5, 16, 1000])('gives %i bytes as AES-256-CFB has them, afresh each time', length => {
    const plain = Uint8Array.from({ length }, (_, i) => i * 7);
    const { bootstrap, iv } = settings.keys;
    const peer = createCipheriv('aes-256-cfb', bootstrap, iv).update(plain);
    const cipher = new Encrytion();
    expect(hex(cipher.encrypt(plain))).toBe(hex(peer));
    // The second call must give the same bytes: each packet starts again from the initial vector,
    // so it can be read without those before it.
    expect(hex(cipher.encrypt(plain))).toBe(hex(peer));
    expect(cipher.decrypt(Uint8Array.from(peer))).toEqual(plain);
  });

  it('takes the keys that AES knows and returns to its first one', () => {
    const plain = Uint8Array.of(1, 2, 3);
    const cipher = new Encrytion();
    const first = hex(cipher.encrypt(plain));
    // An empty key is accepted but changes nothing; 20 bytes are no AES key length and are
    // refused. The next line shows that the first key is still in use after both.
    expect([cipher.setKey([]), cipher.setKey(Array(20).fill(1))]).toEqual([true, false]);
    expect(hex(cipher.encrypt(plain))).toBe(first);
    expect(cipher.setKey(Array(16).fill(1))).toBe(true);
    expect(hex(cipher.encrypt(plain))).not.toBe(first);
    cipher.resetKey();
    expect(hex(cipher.encrypt(plain))).toBe(first);
  });
});

describe('a packet', () => {
  it('has its header and a body of the same length', () => {
    const packet = protocolManager.encode(new Prop({ raw: [1, 2, 3] }), 'def');
    // Little-endian fields: 0x8001 is verPb with encrypt, then length 3, xyid 5, process 0x13 = 19
    // and application 0. The body keeps its 3 bytes under encryption, which makes 15 in all.
    expect(hex(packet?.slice(0, 12))).toBe('018003000500130000000000');
    expect(packet).toHaveLength(15);
  });

  it('names the application of the message, else that of its process', () => {
    protocolManager.setProcess2Appid(Processid.game140, 1234);
    const message = new GLProtocol.msgOutCards({ ucCount: 1, ucCards: [9] });
    // Process 0x8c = 140 and xyid 0x2bc1 = 11201 are the carrier's, not the game message's own
    // 1429; 0x04d2 is the 1234 set for the process.
    expect(hex(protocolManager.encode(message, 'def')?.slice(0, 12))).toBe('01800d00c12b8c00d2040000');
    // An appid on the message itself wins over the one of its process.
    message.appid = 7;
    expect(hex(protocolManager.encode(message, 'def')?.slice(8, 12))).toBe('07000000');
    expect(message).toMatchObject({ processid: 140, xyid: 11201 });
  });

  it('of the old prop request goes to the process that takes it', () => {
    class ReqUseProps extends normalMessages(1)(11052, {}) {}
    // The class is declared for process 1, yet the header says 0x8c = 140.
    expect(hex(protocolManager.encode(new ReqUseProps(), 'def')?.slice(6, 8))).toBe('8c00');
  });

  it('is not made of a message that fails or is too long', () => {
    const error = quiet('error');
    // In protobuf the field costs one byte of tag and three of length, so 65531 bytes make a body
    // of 65535, the most that the header's 16-bit length can hold. One byte more is refused.
    const longest = new SrsProtocol.PlayerData({ ext: new Uint8Array(65531) });
    expect(protocolManager.encode(longest, 'def')).toHaveLength(12 + 65535);
    const longer = new SrsProtocol.PlayerData({ ext: new Uint8Array(65532) });
    expect(protocolManager.encode(longer, 'def')).toBeUndefined();
    expect(
      protocolManager.encode(new GLProtocol.msgNotice({ cMsg: 'x'.repeat(16384) }), 'def'),
    ).toBeUndefined();
    expect(error.mock.calls.map(([first]) => first)).toEqual(['pack err', 'pack err']);
  });
});

describe('two sides of a link', () => {
  // Begins with the same first key as the client but holds its own cipher, so a key change has to
  // be made on both sides.
  const server = () => new PacketCodec(protocolManager, new Encrytion(), 'server');

  it('understand each other in both directions, under the key they agreed', () => {
    const practice = server();
    const aeskey = Uint8Array.from({ length: 32 }, (_, i) => i);
    // The new key travels under the first one; only after it has arrived may the two sides switch,
    // as the next lines do.
    const answer = protocolManager.decode(practice.encode(new SrsProtocol.RespKey({ aeskey }))!, 'def');
    expect(answer).toMatchObject({ isGameProtocol: false, protocol: { aeskey } });
    expect(answer!.protocol).toBeInstanceOf(SrsProtocol.RespKey);

    practice.cipher.setKey(aeskey);
    protocolManager.setKey(aeskey, 'def');
    const play = new GLProtocol.msgOutCards({ ucCount: 2, ucCards: [9, 10], sSeat: -1, appid: 5 });
    const asked = practice.decode(protocolManager.encode(play, 'def')!);
    expect(asked).toMatchObject({
      isGameProtocol: true,
      protocol: { cmdid: 1429, ucCards: [9, 10], sSeat: -1 },
    });

    const notice = practice.encode(new GLProtocol.msgNotice({ cMsg: '轮到你了', appid: 8 }), true)!;
    const raised = protocolManager.decode(notice, 'def');
    // The message comes out of its carrier with the appid of the packet's header, and its id can
    // be read as cmdid and as cmdId.
    expect(raised).toMatchObject({ isGameProtocol: true, protocol: { cmdid: 1446, cmdId: 1446, appid: 8 } });
    expect(raised!.protocol).toMatchObject({ cMsg: '轮到你了' });
  });

  it('understand each other through the desktop shell', () => {
    // The platform is set before init, and the far end takes the desktop shell's key to match.
    pcFrame.PLATFORM = Platform.CEF;
    protocolManager.init('shell');
    const practice = new PacketCodec(protocolManager, new Encrytion(bootstrapKeys.desktopShell), 'server');

    const packet = protocolManager.encode_flow(new GLProtocol.msgOutCards({ sSeat: 3 }), 'shell')!;
    // Length 7 and xyid 11201: two bytes each for cmd_id and msg_len, then three of message,
    // namely a count of 0 and the two-byte seat.
    expect(hex(packet.slice(0, 4))).toBe('0700c12b');
    expect(practice.decodeFlow(packet)).toMatchObject({ isGameProtocol: true, protocol: { sSeat: 3 } });

    const answer = practice.encodeFlow(new GLProtocol.msgNotice({ cMsg: 'ok' }))!;
    quiet('warn');
    // The short header names no process, so the class is looked up under
    // protocolManager.processid. Under Processid.srs there is none for 11200; under game140 the
    // same bytes are understood.
    expect(protocolManager.decode_flow(answer, 'shell')).toBeUndefined();
    protocolManager.processid = Processid.game140;
    expect(protocolManager.decode_flow(answer, 'shell')?.protocol).toMatchObject({ cMsg: 'ok', cmdid: 1446 });
  });

  it('keep what arrived when the next packet follows', () => {
    const practice = server();
    const [first, second] = [1, 2].map(byte => {
      const message = new SrsProtocol.PlayerData({ ext: new Uint8Array(20).fill(byte) });
      return protocolManager.decode(practice.encode(message, true)!, 'def')!.protocol as typeof message;
    });
    // Compared only after both were decoded: if `ext` were a view of a buffer used again, the
    // first would now read 2 as well.
    expect([first.ext[0], second.ext[0]]).toEqual([1, 2]);
  });
});

describe('what cannot be read is dropped with a log line', () => {
  const practice = new PacketCodec(protocolManager, new Encrytion(), 'server');
  const carrier = (fields: object) => practice.encode(new GameProtocol.RespGameCliProtocol(fields))!;

  it('when nothing is registered for it', () => {
    const warn = quiet('warn');
    expect(protocolManager.decode(practice.encode(new Prop())!, 'def')).toBeUndefined();
    expect(protocolManager.decode(carrier({ cmd_id: 77 }), 'def')).toBeUndefined();
    // Without a current game even 1429, which is registered, cannot be found.
    protocolManager.setCurGameId(0, 0);
    expect(protocolManager.decode(carrier({ cmd_id: 1429 }), 'def')).toBeUndefined();
    expect(warn.mock.calls.map(([first]) => first)).toEqual([
      '未找到协议结构 processid = 19 xyid = 5  ',
      '未找到游戏协议结构 cmd_id = 77 ',
      '未找到游戏协议结构 cmd_id = 1429 ',
    ]);
  });

  it('when it is damaged', () => {
    const error = quiet('error');
    // Three kinds of damage follow: 11 bytes are one short of a header; losing the last byte
    // leaves a field that promises three bytes with two; and the message [2] announces two cards
    // that never come.
    const packet = practice.encode(new SrsProtocol.PlayerData({ ext: [1, 2, 3] }), true)!;
    expect(protocolManager.decode(packet.slice(0, 11), 'def')).toBeUndefined();
    expect(protocolManager.decode(packet.slice(0, -1), 'def')).toBeUndefined();
    expect(protocolManager.decode(carrier({ cmd_id: 1429, message: [2] }), 'def')).toBeUndefined();
    expect(error.mock.calls.map(([first]) => first)).toEqual([
      '数据包长度不足 11',
      '解析协议失败 可能是服务端不支持 protobuff',
      '解析游戏协议失败 请确认本条协议结构是否有问题',
    ]);
  });
});

describe('the registry', () => {
  it('finds the game process’s messages under both of its ids', () => {
    // GameProtocol was registered once, for 140, and must answer under 1 too.
    expect(protocolManager.getProtocol(1, 11200)).toBe(GameProtocol.RespGameCliProtocol);
    expect(protocolManager.getProtocol(140, 11200)).toBe(GameProtocol.RespGameCliProtocol);
    expect(HallRelayProtocol.RespGameCliProtocol.processid).toBe(Processid.game);
  });

  it('keeps each game’s messages until they are cleared, the later class of two', () => {
    // A manager of its own, so that clearing a game leaves the shared one alone.
    const own = new ProtocolManager();
    class msgPass extends gameMessage(1429, { nSeat: i32 }) {}
    own.addGameProtocol(GLProtocol, '42038');
    // The id is given once as text and once as a number, and both must reach the same entry for
    // msgPass to replace msgOutCards.
    own.addGameProtocol({ msgPass }, 42038);
    own.setCurGameId(42059, '42038');
    expect(own.getGameProtocol(1429)).toBe(msgPass);
    own.setCurGameId(42092);
    // Changing the current game hides the messages of 42038 but does not drop them: they are still
    // found when the id is named.
    expect([own.getGameProtocol(1429), own.getGameProtocol(1429, 42038)]).toEqual([undefined, msgPass]);
    own.clearGameProtocol(42038);
    expect(own.getGameProtocol(1429, 42038)).toBeUndefined();
  });
});
