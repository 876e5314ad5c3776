import { describe, expect, expectTypeOf, it } from 'vitest';
import {
  chatMsg,
  MsgBox,
  ReqPlayerAct,
  ReqPlayerSet,
  RespCheckClientVer,
} from '../relay/messages/relayMessages';
import { RespExchangeHistroy, RespExchangeProps } from '../services/exchangeMessages';
import { MsgChowC, MsgPlayerMah } from '../table/mahjongMessages';
import { MsgAskPlayersByIM } from '../table/roomMessages';
import { hex, read, unhex } from './bothWays.fixture';
import { msgAllOutRecord, msgRoomRuleExx, msgWinLost } from './samples.fixture';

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
    ['rows of lists', new msgWinLost(), '00'.repeat(152)],
  ])('%s', (_, message, body) => {
    expect(hex(message.bostream().getBuff())).toBe(body.replaceAll(' ', ''));
  });

  it('nothing when a record is missing', () => {
    expect(() => new MsgChowC({ nSeat: 3 }).bostream()).toThrow('MsgComb');
    expect(() => new MsgPlayerMah({ nCombCount: 1 }).bostream()).toThrow('MsgComb');
  });
});

describe('a body is read', () => {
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

  it('with its missing bytes as zeros, but not its missing records or announced fields', () => {
    expect(read(ReqPlayerAct, '05 0000 00 05 414243').m_PWD).toEqual(unhex('4142430000'));
    expect(() => read(MsgPlayerMah, '01 02 0000 01 00 00')).toThrow(RangeError);
    expect(() => read(MsgPlayerMah, '01 00 01 11 02')).toThrow(RangeError);
  });

  it('row by row into parallel lists', () => {
    const message = read(RespExchangeProps, '01000000 00000000 02000000 05000000 0a000000 06000000 0b000000');
    expect(message).toMatchObject({ propid: [5, 6], propcnt: [10, 11] });
  });

  it('into first values where a message that is used again gets a shorter one', () => {
    const message = read(chatMsg, '01 00000000 0a000000 01000000 03 616263');
    expect(() => message.unpack(unhex('02'))).toThrow(RangeError);
    expect(message).toMatchObject({ m_channel: 2, m_areaid: 0, m_msg: unhex('') });
  });
});
