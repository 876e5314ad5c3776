// The table games' most awkward layouts, for the tests of the declarations and of the codec.

import { bool, gameMessage, i16, i32, list, rows, tail, u8 } from './declare';

export class msgWinLost extends gameMessage(
  1435,
  { sEndType: i16 },
  rows(4, { sGong: i16, iScore: i32, sXianShu: list(i16, 13), sWinOrder: i16 }),
  { sChaoDiSeat: i16, sEscapeSeat: i16, sWinMut: i16 },
  rows(4, { bTrust: bool, bDoule: bool }),
) {}

export class msgAllOutRecord extends gameMessage(
  1434,
  rows(
    4,
    { sOutRecordCount: i16 },
    rows('sOutRecordCount', {
      sOutRecorfCardsType: i16,
      ucOutRecordCardsCount: u8,
      ucOutRecordCards: list(u8, 'ucOutRecordCardsCount'),
    }),
  ),
  { bFlag: bool },
) {}

export class msgRoomRuleExx extends gameMessage(
  1127,
  { nChiSanTan: u8, nPungBuSuanTan: u8, nCaiKaoXiang: u8 },
  tail({ nRoomIndex: i32, nPassword: i32, nTableID: i32, nBoxMode: i32 }, tail({ nTrust: u8, nRound: u8 })),
  tail({ nBoxPlayMode: u8, nInitScore: u8 }),
) {}
