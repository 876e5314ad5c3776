import { describe, expect, it } from 'vitest';
import { expectBothWays, read } from '../messages/bothWays.fixture';
import { QVLProtocol } from './QVLProtocol';
import { RoomProtocol } from './RoomProtocol';

const pair = { nFlag: -1, nFromSeat: 3, nCount: 2, nMahs: [17, 18], nInCount: 1, nInMahs: [19] };
const PAIR = 'ffff 03 02 1112 01 13';

const win = {
  nSeat: 1,
  nHuType: 2,
  nDuoXiang: 3,
  bWait: 4,
  askid: 5,
  nCombCount: 1,
  tCombs: [pair],
  nHandCount: 2,
  nHands: [6, 7],
  nDFCount: 0,
  nDanFang: 8,
  nDfFrom: 9,
  nFanName: '清一色',
  nFanPoint: 10,
  nStay: 11,
  nBigHu: 12,
  nBigFan: 13,
  nBigName: 'x',
};
const WIN = `01 02 03 04 05000000 01 ${PAIR} 02 0607 00 08 09 06 c7e5d2bbc9ab 0a000000 0b 0c 0d 01 78`;

describe('a table message', () => {
  it.each([
    [
      RoomProtocol.MsgTotalWinLost,
      { nTotalWinLost: [1, -1, 0, 2 ** 40], nLoseScoreEndGame: -2, bIsGameEnd: true },
      `01${'00'.repeat(7)} ${'ff'.repeat(8)} ${'00'.repeat(8)} 0000000000010000 fe${'ff'.repeat(7)} 01`,
    ],
    [RoomProtocol.MsgGameRoundid, { nRoundId1: 2 ** 32 - 1, nRoundId2: 1 }, 'ffffffff 01000000'],
    [
      RoomProtocol.MsgBuyPropList,
      { cont: 2, propValueList: [1, 2], propNumList: [3, 4] },
      '02000000 01000000 03000000 02000000 04000000',
    ],
    [
      RoomProtocol.MsgAskPlayersByIM,
      { nRoomID: 9, count: 2, n_AreaID: [1, 2], n_NumID: [3, 4] },
      '09000000 01000000 03000000 02000000 04000000',
    ],
    [QVLProtocol.MsgEndWait, { nSeat: 1, nType: -2 }, '01 feff'],
    [
      QVLProtocol.MsgPower,
      { nSeat: 1, askid: 2, nPower: 3, nCombCount: 2, nCombs: [pair, pair] },
      `01 02000000 0300 02 ${PAIR} ${PAIR}`,
    ],
    [QVLProtocol.MsgChowS, { nSeat: 1, tComb: pair, bWait: 2, askid: 3 }, `01 ${PAIR} 02 03000000`],
    [QVLProtocol.MsgPlayerMah, { nHandCount: 1, nHands: [5], nDFCount: 0, nDanFang: 0 }, '00 00 01 05 00'],
    [QVLProtocol.MsgPlayerMah, { nHandCount: 0, nHands: [], nDFCount: 2, nDanFang: 5 }, '00 00 00 02 05'],
    [QVLProtocol.MsgHuEx, { nCount: 2, nHu: [win, { ...win, cmdid: 905 }] }, `02 ${WIN} ${WIN}`],
  ])('%o is the same on both sides', expectBothWays);

  it('completes a list that ends early, but nothing else', () => {
    expect(read(RoomProtocol.MsgResult, `01${'00'.repeat(15)}`).nWinLost).toEqual([1, 0, 0, 0]);
    expect(read(QVLProtocol.MsgSpecfHand, '01 05 111213').nMahs).toEqual([17, 18, 19, 0, 0]);
    expect(() => read(QVLProtocol.MsgThrowChip, '01 05 111213')).toThrow(RangeError);
    expect(() => read(QVLProtocol.MsgHuEx, `02 ${WIN}`)).toThrow(RangeError);
  });

  it('takes no more pairs than it announces or holds', () => {
    const { MsgAskPlayersByIM, MsgBuyPropList } = RoomProtocol;
    expect(read(MsgBuyPropList, 'ffffffff')).toMatchObject({ propValueList: [], propNumList: [] });
    expect(() => read(MsgBuyPropList, '10270000 01000000 02000000')).toThrow(RangeError);
    expect(new MsgBuyPropList({ cont: 3, propValueList: [1] }).bostream().getBuff()).toHaveLength(28);
    expect(new MsgAskPlayersByIM({ count: 2, n_AreaID: null }).bostream().getBuff()).toHaveLength(20);
  });
});
