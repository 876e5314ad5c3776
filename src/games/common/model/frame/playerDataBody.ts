import { bool, type Field, i8, i16, i32, i64, text, u32 } from '#net/messages/declare';

/** A player as every message names him: area and number. */
export const player = { nBrandID: u32, nNumberID: u32 };

/** The fields of a player's record. The games count the nickname's length in different ways. */
export const playerDataBody = (szNickname: Field<string>) => ({
  ...player,
  szNickname,
  szPTNumberID: text,
  nSex: i8,
  nVipID: i32,
  nBankRich: i64,
  nRight: i32,
  nCharm: i32,
  nContribution: i32,
  nYuanBao: i32,
  nFamily: u32,
  nFamilyDatePower: i16,
  nFaceID: u32,
  /** What he plays with at this table: gold, or a private table's running score. */
  nPlayTypeScore: i64,
  nGameMoney: i64,
  nGameScore: i64,
  nGameDou: i64,
  nGameExp: i32,
  nWin: i32,
  nLose: i32,
  nDraw: i32,
  nEscape: i32,
  nState: i16,
  nSeat: i16,
  isClientEntered: i32,
  nIP: i32,
  szIPName: text,
  nNetSpeed: i16,
  nClientType: i32,
  nHardWareFlag: i32,
  nLeftBreakCount: i32,
  isRobot: i32,
  isAnonymity: bool,
});
