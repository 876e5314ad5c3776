import { describe, expect, expectTypeOf, it } from 'vitest';
import {
  chatMsg,
  MsgAskPlayersByIM,
  MsgBox,
  MsgChowC,
  MsgPlayerMah,
  msgAllOutRecord,
  msgRoomRuleExx,
  msgWinLost,
  ReqPlayerAct,
  ReqPlayerSet,
  RespCheckClientVer,
  RespExchangeHistroy,
  RespExchangeProps,
} from './samples.fixture';

const hex = (given: ArrayLike<number>) => Buffer.from(Array.from(given)).toString('hex');
const unhex = (given: string) => Uint8Array.from(Buffer.from(given.replaceAll(' ', ''), 'hex'));

it('gives each message the types of its fields', () => {
  expectTypeOf<RespCheckClientVer>().toHaveProperty('msgbox').toEqualTypeOf<MsgBox | undefined>();
  expectTypeOf(new MsgBox().m_szText).toEqualTypeOf<Uint8Array>();
  expectTypeOf(new msgWinLost().sXianShu).toEqualTypeOf<number[][]>();
  expectTypeOf<RespExchangeHistroy['eHistroy'][number]['szName']>().toEqualTypeOf<string>();
  expectTypeOf(new MsgAskPlayersByIM().n_AreaID).toEqualTypeOf<number[]>();
  // @ts-expect-error a field that the message does not have
  new ReqPlayerAct({ m_Actoin: 5 });
});

describe('a message goes out as', () => {
  it.each([
    ['its first values', new ReqPlayerAct(), '05 ffff 00 00'],
    ['numbers given as text', new ReqPlayerAct({ m_Action: '7', m_TableID: '' }), '07 0000 00 00'],
    [
      'a record with most of its fields missing',
      new ReqPlayerSet({ data: { mask: 2 }, rule: [7, 8] }),
      `0200 00 ${'00'.repeat(40)} 00 02 0708`,
    ],
    [
      'pairs, whatever the lists hold',
      new MsgAskPlayersByIM({ nRoomID: 1, count: 2, n_AreaID: [10] }),
      `01000000 0a000000 ${'00'.repeat(12)}`,
    ],
    [
      'a record of its own class, given as a plain one',
      new MsgChowC({
        nSeat: 3,
        tComb: { nFlag: 0x102, nFromSeat: 3, nCount: 2, nMahs: [17, 18], nInCount: 1, nInMahs: [19] },
      }),
      '03 0201 03 02 1112 01 13 00000000',
    ],
  ])('%s', (_, message, body) => {
    expect(hex(message.bostream().getBuff())).toBe(body.replaceAll(' ', ''));
  });

  it('nothing when a record is missing', () => {
    expect(() => new MsgChowC({ nSeat: 3 }).bostream()).toThrow('MsgComb');
    expect(() => new MsgPlayerMah({ nCombCount: 1 }).bostream()).toThrow('MsgComb');
  });
});

function read<T extends { unpack(body: Uint8Array): void }>(type: new () => T, body: string): T {
  const message = new type();
  message.unpack(unhex(body));
  return message;
}

describe('a body is read', () => {
  it('into the record that only some answers have', () => {
    expect(read(RespCheckClientVer, '00 05000000').msgbox).toBeUndefined();
    const { msgbox } = read(RespCheckClientVer, '02 05000000 01 0141 024243 10000000 00 ff000000 00 02');
    expect(msgbox).toBeInstanceOf(MsgBox);
    expect(msgbox).toMatchObject({
      m_dwIconBtn: 16,
      m_colour: 255,
      m_dwAction: 2,
      xyid: 11104,
      processid: 1,
    });
    expect(hex(msgbox!.m_szText)).toBe('4243');
  });

  it('with an irregular field', () => {
    expect(read(chatMsg, '01 00000000 0a000000 01000000 ff 0300 616263').m_msg).toEqual(unhex('616263'));
  });

  it('into nested lists, and written the same', () => {
    const seat = '0100 0a00 02 1112';
    const body = `${seat} 0000 0000 ${seat} 01`;
    const message = read(msgAllOutRecord, body);
    expect(message.ucOutRecordCards).toEqual([[[17, 18]], [], [], [[17, 18]]]);
    expect(hex(message.bostream().getBuff())).toBe(body.replaceAll(' ', ''));
  });

  it('while its optional fields last', () => {
    const box = '01000000 02000000 03000000 01000000';
    const read3 = (rest: string) => read(msgRoomRuleExx, `01 00 00 ${rest}`);
    expect(read3('')).toMatchObject({ nRoomIndex: 0, nTrust: 0, nBoxPlayMode: 0 });
    expect(read3(box)).toMatchObject({ nTableID: 3, nTrust: 0, nBoxPlayMode: 0 });
    expect(read3(`${box} 0104`)).toMatchObject({ nTrust: 1, nRound: 4, nBoxPlayMode: 0 });
    expect(read3(`${box} 0104 0109`)).toMatchObject({ nRound: 4, nBoxPlayMode: 1, nInitScore: 9 });
    expect(() => read3('01000000')).toThrow(RangeError);
  });

  it('as far as its list of unknown length goes', () => {
    const pairs = (bytes: number) => read(MsgAskPlayersByIM, `01000000${'02000000'.repeat(bytes / 4)}`);
    expect([0, 8, 12, 40].map(bytes => pairs(bytes).count)).toEqual([0, 1, 1, 4]);
    expect(pairs(12).n_AreaID).toHaveLength(2);
    expect(() => read(MsgAskPlayersByIM, '01000000 0200')).toThrow(RangeError);
  });

  it('with a field that another one announces', () => {
    expect(read(MsgPlayerMah, '01 00 01 11 00').nDanFang).toBe(0);
    expect(read(MsgPlayerMah, '01 00 01 11 02 15').nDanFang).toBe(21);
    expect(() => read(MsgPlayerMah, '01 00 01 11 02')).toThrow(RangeError);
  });

  it('with its missing bytes as zeros, but not its missing records', () => {
    expect(read(ReqPlayerAct, '05 0000 00 05 414243').m_PWD).toEqual(unhex('4142430000'));
    expect(() => read(MsgPlayerMah, '01 02 0000 01 00 00')).toThrow(RangeError);
  });

  it('row by row into parallel lists', () => {
    const message = read(RespExchangeProps, '01000000 00000000 02000000 05000000 0a000000 06000000 0b000000');
    expect(message).toMatchObject({ propid: [5, 6], propcnt: [10, 11] });
    expect(new msgWinLost().bostream().getBuff()).toHaveLength(152);
  });

  it('with a second table for the first one’s records, if it follows', () => {
    const entry = (nID: number) => ({ nID, szName: '话费', szUrl: '', szNick: '流量😀', nStart: 5, nCnt: 1 });
    const history = new RespExchangeHistroy({ nSize: 2, eHistroy: [entry(1), { ...entry(2), nState: 7 }] });
    const body = history.bostream().getBuff();
    expect(read(RespExchangeHistroy, hex(body)).eHistroy[1]).toMatchObject({
      ...entry(2),
      nState: 7,
      nType: 0,
    });
    expect(read(RespExchangeHistroy, hex(body.slice(0, -16))).eHistroy[1]).toMatchObject(entry(2));
  });
});
