import { expect, it } from 'vitest';
import { expectBothWays, hex, read } from '#net/messages/bothWays.fixture';
import { FWProtocol as FW, FW_XYID } from './FWProtocol';
import { FWProtocol2 } from './FWProtocol2';

it.each([
  [FW.msgPlayerStart, { nBrandID: 10, nNumberID: 12345 }, '0a000000 39300000 00000000'],
  [
    FW.msgTableData,
    { nGameID: 1, nRoomID: 2, nTableID: 3, nMatchMode: 4 },
    '01000000 02000000 0300 0000 0000 0400',
  ],
  [FW.msgPlayerLeave, { nBrandID: 1, nNumberID: 2, szCause: '走' }, '01000000 02000000 02 d7df'],
  [
    FW.msgReportGameData,
    { roundid: 2 ** 32, length: 2, data: 'ab', md5check: 'c' },
    `${'00'.repeat(8)} 0000000001000000 ${'00'.repeat(12)} 02000000 6162 01 63`,
  ],
])('%o is the same on both sides', expectBothWays);

it('has a class for every id but the bounds and the two of video', () => {
  const declared = Object.values(FW).flatMap(member => (typeof member === 'function' ? [member.cmdid] : []));
  const bare = Object.values(FW_XYID).filter(id => typeof id === 'number' && !declared.includes(id));
  expect([declared.length, bare]).toEqual([37, [0, 15, 16, 256]]);
});

it("puts a player's money and seat where the server has them", () => {
  const body = new FW.msgPlayerData({ nPlayTypeScore: -2, nSeat: 3, isAnonymity: true }).bostream().getBuff();
  const numbers = body.subarray(10);
  expect([hex(numbers.subarray(39, 47)), numbers[93], numbers.length]).toEqual([
    `fe${'ff'.repeat(7)}`,
    3,
    123,
  ]);
});

it('reads a nickname alike in both games, until its length is 255', () => {
  const written = (szNickname: string) =>
    new FWProtocol2.msgPlayerData({ szNickname, nSeat: 3 }).bostream().getBuff();
  for (const type of [FW.msgPlayerData, FWProtocol2.msgPlayerData])
    expect(read(type, written('西湖牌友'))).toMatchObject({ szNickname: '西湖牌友', nSeat: 3 });
  const long = written('x'.repeat(300));
  expect(read(FWProtocol2.msgPlayerData, long).szNickname).toHaveLength(300);
  expect(read(FW.msgPlayerData, Uint8Array.of(...long, ...Array(999).fill(0))).szNickname).toHaveLength(255);
});

it('takes a box without a text, and writes every digest under the id 1', () => {
  expect(read(FW.msgMessageBox, `${'00'.repeat(19)} 01 41`)).toMatchObject({ szTitle: 'A', szText: '' });
  expect(hex(new FW.msgFpMD5({ saveid: 9 }).bostream().getBuff())).toBe('010000000000000000');
});
