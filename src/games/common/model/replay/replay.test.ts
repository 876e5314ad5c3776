import { gzipSync } from 'fflate';
import { describe, expect, it } from 'vitest';
import { unhex } from '#net/messages/bothWays.fixture';
import { FWProtocol as FW } from '../frame/FWProtocol';
import { msgFuPan } from './FuPanProtocol';
import { FuPanData, type ReplayPart, replayParts } from './transfer';
import { stepOf, writeReplay } from './writeReplay';

const u32 = (value: number) => Buffer.from(Uint32Array.of(value).buffer).toString('hex');
const stepHex = (dataLen: number, data = '') => `0500 0700000001000000 09000000 ${u32(dataLen)} ${data}`;

/** A file written by hand, as another server might. */
function file(body: Uint8Array, { seats = '00 00', packed = 0, size = body.length, magic = 'fb56' } = {}) {
  const start = `${magic} 0100 36a4 0000 ${'00'.repeat(8)} 0141 00 00 0700 00 00 ${'00'.repeat(16)} 00 ${seats}`;
  const offset = unhex(start).length + 17;
  return [...unhex(`${start} ${u32(99)} ${u32(offset)} ${u32(99)} 0${packed} ${u32(size)}`), ...body];
}

describe('a replay file', () => {
  it('reads back as it was written', () => {
    const steps = [stepOf(new FW.msgTableData({ nTableID: 7 })), stepOf(new FW.msgEnding(), 12)];
    const InitSeatInfo = [{ st: 1, strUserName: '小岚', presr: 2 ** 40, postsr: 5, winlostpaceesc: -100 }];
    expect(
      msgFuPan(writeReplay(42092, steps, { strRoomName: '新手房', bySeatMask: 5, InitSeatInfo })),
    ).toMatchObject({
      idCode: { wGameId: 42092 },
      fileInfo: { strRoomName: '新手房', dwReserved: 2, InitSeatInfo: [{ ...InitSeatInfo[0], postsr: 0 }] },
      step: steps,
    });
  });

  it.each([
    ['as they are', (body: Uint8Array) => file(body)],
    ['in a gzip wrapper', (body: Uint8Array) => file(gzipSync(body), { packed: 1 })],
    [
      'behind seats with a result alone',
      (body: Uint8Array) => file(body, { seats: '02 04 00 0141 01 00 00 ff' }),
    ],
  ])('gives its whole steps %s', (_, wrap) => {
    expect(msgFuPan(wrap(unhex(`${stepHex(2, 'aabb')} ${'00'.repeat(17)}`)))).toMatchObject({
      fileInfo: { strGameName: 'A', wDeskId: 7, dwStepSize: 1, dwDataSizePreZp: 37 },
      step: [{ id: 5, uUid: 2 ** 32 + 7, timetp: 9, pData: unhex('aabb') }],
    });
  });

  it('completes a last step that is cut short', () => {
    expect(msgFuPan(file(unhex(stepHex(3, 'aa'))))?.step[0].pData).toEqual(unhex('aa0000'));
  });

  it.each([
    ['another magic', [0x56, 0xfb]],
    ['33 seats', file(unhex(''), { seats: '21 00' })],
    ['a body of 4 GB', file(unhex(''), { size: 2 ** 32 - 1 })],
    ['a step of 4 GB', file(unhex(stepHex(2 ** 32 - 1)))],
  ])('is refused with %s', (_, bytes) => expect(msgFuPan(bytes)).toBeNull());

  it.each([
    ['a cut header', file(unhex('')).slice(0, 30)],
    ['a body that does not unpack', file(unhex('789c0102'), { packed: 1 })],
    ['a body that unpacks to 5 MB', file(gzipSync(new Uint8Array(5 << 20)), { packed: 1 })],
  ])('fails with %s', (_, bytes) => expect(() => msgFuPan(bytes)).toThrow());
});

describe('the transfer', () => {
  const bytes = (length: number) => Uint8Array.from({ length }, (_, i) => i % 251);
  const arrived = (part: ReplayPart) => {
    part.unpack(part.bostream().getBuff());
    return part;
  };
  function joined(parts: ReplayPart[], firstPart: 'replaces' | 'appends' = 'replaces') {
    const joiner = new FuPanData(firstPart);
    return parts.map(part => joiner.take(arrived(part))).filter(Boolean);
  }

  it.each([100, 2048, 4096, 5000])('carries %i bytes', length => {
    expect(joined(replayParts(bytes(length)))).toEqual([[...bytes(length)]]);
  });

  const [head, first, middle, last] = replayParts(bytes(5000));

  it.each([
    ['no head', [first, middle, last], 0],
    ['a part missing', [head, first, last], 0],
    ['a part missing and the last one twice', [head, first, last, last], 0],
    ['the last part twice', [head, first, middle, last, last], 1],
    ['a second beginning', [head, first, middle, head, first, middle, last], 1],
  ])('with %s gives only whole files', (_, parts, count) => {
    expect(joined(parts)).toEqual(Array(count).fill([...bytes(5000)]));
  });

  it('begins anew at a first part, or goes on, as the game wants', () => {
    const parts = [head, first, first, last];
    expect([joined(parts, 'replaces').length, joined(parts, 'appends').length]).toEqual([0, 1]);
  });
});
