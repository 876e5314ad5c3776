import { execFileSync } from 'node:child_process';
import protobuf from 'protobufjs';
import { describe, expect, expectTypeOf, it } from 'vitest';
import { BaseProtocol, protobufMessages } from './BaseProtocol';
import { SRS } from './catalogue/SRS';
import { enumeration } from './enumeration';

const shop = {
  Props: {
    id: [1, 'int32'],
    count: [2, 'int64'],
  },
  Answer: {
    headid: [1, 'int32'],
    charm: [2, 'int64'],
    nick: [3, 'string'],
    url: [4, 'bytes'],
    open: [5, 'bool'],
    first: [6, 'Props'],
    props: [7, 'Props', 'repeated'],
    rooms: [8, 'int32', 'repeated'],
    packed: [9, 'int32', 'packed'],
    box: [10, 'Answer.Box'],
    Box: { text: [1, 'bytes'] },
  },
} as const;

/** The same definition for the library's own codec, to which ours must speak. */
const peer = protobuf
  .parse(
    `syntax = "proto2";
  message Props { optional int32 id = 1; optional int64 count = 2; }
  message Answer {
    message Box { optional bytes text = 1; }
    optional int32 headid = 1; optional int64 charm = 2; optional string nick = 3; optional bytes url = 4;
    optional bool open = 5; optional Props first = 6; repeated Props props = 7; repeated int32 rooms = 8;
    repeated int32 packed = 9 [packed = true]; optional Box box = 10; optional string later = 99;
  }`,
  )
  .root.lookupType('Answer');

const messages = protobufMessages(shop, 62);
class RespAnswer extends messages('Answer', 12066, { headid: -1 }) {}

function received(fields: object): RespAnswer {
  const message = new RespAnswer();
  message.unpack(Uint8Array.from(peer.encode(peer.create(fields)).finish()));
  return message;
}

const full = {
  headid: 0,
  charm: -(2 ** 40),
  nick: '中文',
  url: Uint8Array.of(0xd6, 0xd0),
  open: true,
  first: { id: 1, count: 0 },
  props: [
    { id: 2, count: 2 ** 52 },
    { id: 3, count: -1 },
  ],
  rooms: [5, -6],
  packed: [7, 300],
  box: { text: Uint8Array.of(1) },
};

it('knows the fields of a message from its definition', () => {
  expectTypeOf<RespAnswer['props']>().toEqualTypeOf<{ id: number; count: number }[]>();
  expectTypeOf<RespAnswer['box']>().toEqualTypeOf<{ text: Uint8Array } | null>();
  // @ts-expect-error a field that the message does not have
  new RespAnswer({ head: 1 });
});

describe('a body', () => {
  it('reads as any other encoder wrote it, 64-bit fields as plain numbers', () => {
    expect(received(full)).toMatchObject(full);
  });

  it('leaves absent fields at their first value, or empty', () => {
    const { headid, charm, nick, url, open, first, props, rooms, processid, xyid } = received({
      props: [{}],
    });
    expect({ headid, charm, nick, open, first, rooms, processid, xyid }).toEqual({
      headid: -1,
      charm: 0,
      nick: '',
      open: false,
      first: null,
      rooms: [],
      processid: 62,
      xyid: 12066,
    });
    expect(url).toHaveLength(0);
    expect(props).toEqual([{ id: 0, count: 0 }]);
    expect(received({ headid: 0, later: 'unknown' }).headid).toBe(0);
  });

  it('goes out so that any other decoder reads it', () => {
    const given = {
      ...full,
      headid: '0',
      charm: String(full.charm),
      url: [0xd6, 0xd0],
      nick: null,
      box: null,
    };
    const sent = peer.toObject(peer.decode(new RespAnswer(given).pack()), { longs: Number });
    const { nick, box, ...rest } = full;
    expect(sent).toEqual(rest);
    expect(new RespAnswer({ headid: null }).pack()).toHaveLength(0);
  });

  it('fails when it is cut off', () => {
    const body = new RespAnswer(full).pack();
    expect(() => new RespAnswer().unpack(body.slice(0, -1))).toThrow();
  });
});

it('raises messages of the game process under the id that listeners use', () => {
  class HeartBeat extends protobufMessages(SRS, 140)('CheckAct', 11079) {}
  const message = new HeartBeat();
  expect(message.processid).toBe(140);
  message.unpack(new Uint8Array(0));
  expect(message.processid).toBe(1);
  expect(message).toBeInstanceOf(BaseProtocol);
});

it('maps enumerations both ways', () => {
  const ids = enumeration({ kReqJoin: 1, kRespJoin: 2 });
  expect([ids.kRespJoin, ids[2]]).toEqual([2, 'kRespJoin']);
  expect(SRS.MSGID[123]).toBe('MSGID_REQPLAYERPLUSDATA');
});

it('has a catalogue that is up to date', () => {
  execFileSync(process.execPath, ['protocol/generate.mjs', '--check'], { stdio: 'pipe' });
});
