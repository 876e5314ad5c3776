import { expect, it } from 'vitest';
import { expectBothWays, read } from '#net/messages/bothWays.fixture';
import { protocolManager } from '#net/messages/ProtocolManager';
import { GLProtocol2 as GL, GL_XYID } from './GLProtocol2';
import { QVLProtocol2 as ML, ML_XYID } from './QVLProtocol2';

const pung = { nFlag: 2, nFromSeat: 1, nCount: 3, nMahs: [17, 17, 17], nInCount: 1, nInMahs: [17] };

it.each([
  [ML.msgPower, { nSeat: 2, nPower: 0x803 }, '02 03080000'],
  [ML.msgSpecfPower, { nSeat: 2, nPower: 3 }, '02 03'],
  [ML.msgEndWait, { nStepID: 6, nSeat: 2 }, '06 02'],
  [ML.msgAction, { nSeat: 2, tCombs: pung }, '02 02 01 03111111 0111'],
  [ML.msgPlayerMah, { nSeat: 1, nHandCount: 1, nHands: [83], nDFCount: 0 }, '01 00 0153 00'],
  [
    ML.msgPlayerMah,
    { nCombCount: 1, tCombs: [pung], nDFCount: 2, nDanFang: 33 },
    '00 01 0201031111110111 00 0221',
  ],
  [ML.msgPlayerBack, { nSeat: 3, nHandCount: 13, nDFCount: 1 }, '03 00 0d 01'],
  [ML.msgFanCnt, { nSeat: 1, nCount: 1, Fans: [{ nFanID: 1001, nCount: 1 }] }, '01 01 e90301'],
  [ML.msgPanData, { nBanker: 3, nLaoZhuang: 2, nBaseScore: 500 }, `${'00'.repeat(14)} 03 02000000 f4010000`],
  [GL.msgChengbao_Fchengbao, { cbnum: 1, ncbSeat: [2], fcbnum: 0 }, '01000000 02000000 00000000'],
  [
    GL.msgChengbao_Fchengbao,
    { fcbnum: 1, nfcbSeat: [3, -1, -1, -1] },
    `00000000 01000000 03000000 ${'ff'.repeat(12)}`,
  ],
  [
    GL.msgRoomRuleExx,
    {
      nChiSanTan: 1,
      nPungBuSuanTan: 2,
      nCaiKaoXiang: 3,
      nRoomIndex: 4,
      nPassword: 5,
      nTableID: 6,
      nBoxMode: 7,
      nTrust: 8,
      nRound: 9,
      nJokerType: 10,
      nBankFrom: 11,
      nHuType: 12,
      nBoxPlayMode: 13,
      nInitScore: 14,
    },
    '01 02 03 04000000 05000000 06000000 07000000 08 09 0a 0b 0c 0d 0e',
  ],
  [GL.msgQueryDismiss, { name: '老叶' }, '00000000 04c0cfd2b6'],
  [GL.msgGameUrl, { shopurl: 'a b' }, '05 6125323062 00 00'],
  [
    GL.msgUsePayProp,
    { nUseNoPayProp: [1, 0, 0, 0], nUseDoublePayProp: [2, 0, 0, 0] },
    `01${'00'.repeat(7)} 02${'00'.repeat(55)}`,
  ],
])('%# has its layout both ways', (type, fields, body) => expectBothWays(type, fields, body));

it.each([
  [GL.msgResult, 33, { nEndType: 0, nEscapeSeat: -1 }],
  [GL.msgResult, 37, { nEndType: 0x01010101, nEscapeSeat: -1 }],
  [GL.msgResult, 41, { nEscapeSeat: 0x01010101 }],
  [GL.msgRoomRuleExx, 3, { nCaiKaoXiang: 1, nBoxMode: 0 }],
  [GL.msgRoomRuleExx, 19, { nBoxMode: 0x01010101, nTrust: 0 }],
  [GL.msgRoomRuleExx, 24, { nHuType: 1, nBoxPlayMode: 0 }],
  [GL.msgRoomRuleExx, 26, { nInitScore: 1 }],
  [GL.msgExtraBonus, 64, { nRoleBonus: [] }],
  [GL.msgExtraBonus, 96, { nRoleBonusRate: Array(4).fill(0x01010101) }],
])('%# reads later fields only when the body has them', (type, length, fields) => {
  expect(read<{ unpack(body: Uint8Array): void }>(type, '01'.repeat(length))).toMatchObject(fields);
});

it('fails on a missing die or fan, but completes a list of tiles', () => {
  expect(() => read(ML.msgThrowChip, '00 02 05')).toThrow();
  expect(() => read(ML.msgFanCnt, '00 02 140001')).toThrow();
  expect(read(ML.msgOutMah, '00 02 11').nMahs).toEqual([17, 0]);
});

it('has a class under every id but the markers and two that are only named', () => {
  const ids = [...Object.values(ML_XYID), ...Object.values(GL_XYID)].filter(id => typeof id === 'number');
  expect(ids.filter(id => !protocolManager.getGameProtocol(id, 42092))).toEqual([
    512, 555, 556, 557, 768, 1024, 1028, 1124, 1155,
  ]);
});
