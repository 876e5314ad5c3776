import { expect, it } from 'vitest';
import { expectBothWays, read } from '#net/messages/bothWays.fixture';
import { GLProtocol as GL, GL_XYID } from './GLProtocol';

const zeros = (count: number) => '00'.repeat(count);

it.each([
  [
    GL.msgOutCards,
    { ucCount: 2, ucCards: [3, 54], sSeat: 1, sCardType: 201, sTurn: 4 },
    '02 0336 0100 c900 00 0400',
  ],
  [
    GL.msgHandCard,
    { ucSeat: 1, ucCount: 2, bIsShow: false, bPlayAni: true, ucCards: [5, 6] },
    '01 02 00 01 0506',
  ],
  [
    GL.msgHeadProps,
    { nPropTypeCount: 2, nPropID: [1, 2], nPropCount: [3, 4] },
    `${zeros(4)} 02000000 01000000 02000000 03${zeros(7)} 04${zeros(7)}`,
  ],
  [
    GL.msgGameConfig,
    {
      nGameMode: 1,
      nTWZ: 2,
      n6JunksLimit: 3,
      nBoxMode: 4,
      nMaxRound: 5,
      nDivided: 6,
      nBoxModeBase: 7,
      nBombMultiType: 8,
      nBombGongType: 9,
      nSwapSeat: 10,
      nOpenCards: 11,
      nNoShuffleCards: 12,
      nPlayTimeLimit: 13,
      nCanMix: 14,
      nMixFee: 15,
      strBoxRoomCode: 'a',
      nSarvoLianZha: 17,
      nCanEscape: 18,
      nSKMultType: 19,
    },
    `01000000 02000000 03000000 04000000 05000000 06000000 07000000 08000000 09000000 0a000000
     0b000000 0c000000 0d000000 0e000000 0f000000 0161 11000000 12000000 13000000`,
  ],
  [GL.msgAvatarUrl, { seat: 1, avatarUrl: 'a/b' }, '0100 05 6125324662'],
  [GL.msgQueryDismiss, { name: '岚' }, '00000000 02 e1b0'],
  [
    GL.msgWinLost,
    {
      sEndType: 5,
      iScore: [0, -1, 0, 0],
      sWinOrder: [1, 0, 0, 0],
      sWinMut: 2,
      bTrust: [false, true, false, false],
    },
    `0500 ${zeros(32)} 0100 0000 ffffffff ${zeros(28 + 68)} 0000 0000 0200 0000 0100 0000 0000`,
  ],
  [
    GL.msgAllOutRecord,
    {
      sOutRecordCount: [0, 2, 0, 0],
      sOutRecorfCardsType: [[], [101, 0], [], []],
      ucOutRecordCardsCount: [[], [1, 0], [], []],
      ucOutRecordCards: [[], [[9], []], [], []],
    },
    '0000 0200 6500 01 09 0000 00 0000 0000 00',
  ],
  [
    GL.msgBoxRecordList,
    {
      nCurRound: 1,
      nMaxRound: 8,
      boxRecord: [{ numid: [7, 0, 0, 0], score: [-1, 0, 0, 0] }],
      nBoxRoomUID: 3,
    },
    `01000000 08000000 07000000 ${'ff'.repeat(8)} ${zeros(36)} 03${zeros(7)}`,
  ],
])('%o is the same on both sides', expectBothWays);

it('has one class for each id, but for the one that replays skip', () => {
  const ids = Object.values(GL_XYID).filter(
    id => typeof id === 'number' && id !== GL_XYID.GLXY_TRUST_PLAY_COUNT,
  );
  expect(
    Object.values(GL)
      .map(type => type.cmdid)
      .sort(),
  ).toEqual(ids.sort());
});

it('does without what later servers have appended', () => {
  expect(read(GL.msgOutCards, '00 0100 0000 00').sTurn).toBe(0);
  expect(read(GL.msgGameMut, zeros(12)).iDouble).toBe(0);
  expect(read(GL.msgWinLostExtra, zeros(16)).nDouble).toEqual([]);
});

it.each([
  [GL.msgAvatarUrl, '0000 01 25'],
  [GL.msgPlayerDressProps, '00000000 ffffffff 01000000'],
  [GL.msgWinLost, zeros(151)],
])('%o refuses a damaged body', (type, body) => {
  expect(() => read<InstanceType<typeof type>>(type, body)).toThrow();
});
