import { bool, type Field, gameMessage, i32, i64, list, rows, text, u8, u32 } from '../messages/declare';
import { askedPlayers } from './askedPlayers';
import { XYID } from './roomIds';

export { XYID, XYID as _XYID, XYID as xyid };

const perSeat = <T>(element: Field<T>) => list(element, 4);

// The table: its rule, its hands and its stakes.

export class MsgRoomRule extends gameMessage(XYID.RLXY_ROOM_RULE, { strRule: text }) {}
export class MsgPlayLevel extends gameMessage(XYID.RLXY_PLAY_LEVEL, { nLevel: u8 }) {}
export class MsgGameRoundid extends gameMessage(XYID.RLXY_GAME_ROUNDID, { nRoundId1: u32, nRoundId2: u32 }) {}
export class MsgCurPanShu extends gameMessage(
  XYID.RLXY_CUR_PAN_SHU,
  { nCur: i32, nTotal: i32 },
  { nEndType: i32, nRemainSecond: i32, nStatus: i32 },
) {}
export class MsgFeeAndBaseScore extends gameMessage(
  XYID.RLXY_FEE_BASESCORE,
  { nServcieFee: i32, nBaseScore: i32 },
  { nMults: i32, nMenPiao: i32 },
) {}
export class MsgWaitTime extends gameMessage(XYID.RLXY_RESP_WAIT_TIME, { m_WaitTime: i32 }) {}
export class MsgReadyForStartBtn extends gameMessage(XYID.RLXY_SHOW_START_BTN, { nSeat: u8 }) {}
export class MsgPlayerSort extends gameMessage(XYID.RLXY_PLAYER_SORT, { m_idx: perSeat(u8) }) {}

// What each seat has won and lost.

const winLost = { nWinLost: perSeat(i64) };

export class MsgResult extends gameMessage(XYID.RLXY_RESULT, winLost) {}
export class MsgResultTally extends gameMessage(XYID.RLXY_RESULT_TALLY, { isRelink: bool }, winLost) {}
export class MsgTotalLiuShui extends gameMessage(XYID.RLXY_TOTAL_LIUSHUI, { lun: u8 }, winLost) {}
export class MsgTotalWinLost extends gameMessage(
  XYID.RLXY_TOTAL_WINLOST,
  { nTotalWinLost: perSeat(i64) },
  { nLoseScoreEndGame: i64, bIsGameEnd: bool },
) {}
export class MsgRankEndResult extends gameMessage(
  XYID.RLXY_RANK_END_RESULT,
  { star: i32, LvExp: i32, elo: i32 },
  { nSR: perSeat(i64) },
) {}

// What the whole table must agree on: to dissolve it, and the 23-start.

const request = { m_seat: i32, m_flag: i32 };
const votes = { m_remainingTime: i32, m_state: perSeat(i32) };

export class MsgGameReqJieSan extends gameMessage(XYID.RLXY_REQ_JIESAN, request) {}
export class MsgGameRespJieSan extends gameMessage(XYID.RLXY_RESP_JIESAN, votes) {}
export class MsgJieSanSuccess extends gameMessage(XYID.RLXY_JIESAN_SUC, { nType: i32 }) {}
export class MsgAutoJieSanTime extends gameMessage(XYID.RLXY_REQ_AUTO_JIESAN_TIME, {
  nAutoJieSanTime: i32,
}) {}
export class MsgGameReq23Start extends gameMessage(XYID.RLXY_REQ_23START, request) {}
export class MsgGameResp23Start extends gameMessage(XYID.RLXY_RESP_23START, votes) {}

// Players who give up, go broke, are asked to come or made to go.

export class MsgPlayerStateForRank extends gameMessage(XYID.RLXY_PLAYER_STATE, {
  m_seat: i32,
  m_state: i32,
}) {}
export class MsgPlayerGoBroke extends gameMessage(XYID.RLXY_BROKE_PLAYER, { m_Broke: perSeat(bool) }) {}
export class MsgPlayeGiveUp extends gameMessage(XYID.RLXY_PLAYER_GIVEUP, { seat: i32 }) {}
export class MsgGiveUpPlayers extends gameMessage(
  XYID.RLXY_GIVEUP_PLAYER,
  { m_WaitTime: i32 },
  { m_GiveUp: perSeat(i32) },
) {}
export class MsgAskPlayersByIM extends gameMessage(
  XYID.RLXY_REQ_ASK_PLAYERS,
  { nRoomID: i32 },
  askedPlayers,
) {}
export class MsgVIPKickPlayer extends gameMessage(
  XYID.RLXY_KICK_PLAYER,
  { from: i32, to: i32 },
  { result: u8, flag: u8 },
) {}
export class MsgAntiCheatInfo extends gameMessage(
  XYID.RLXY_ANTI_CHEATINT_INFO,
  { usetype: i32, nCount: i32 },
  { result: u8, flag: u8 },
) {}

// Props bought at the table, and scripts.

export class MsgBuyAndUseProp extends gameMessage(
  XYID.RLXY_BUY_AND_USE_PROP,
  { from: i32, to: i32 },
  { propid: i32, propnum: i32, flag: i32 },
) {}
export class MsgBuyPropExpend extends gameMessage(XYID.RLXY_BUY_PROP_EXPEND, { propExpend: perSeat(i64) }) {}
export class MsgBuyPropList extends gameMessage(
  XYID.RLXY_BUY_PROP_LIST,
  { cont: i32 },
  rows('cont', { propValueList: i32, propNumList: i32 }),
) {}
export class MsgLuaAward extends gameMessage(XYID.RLXY_LUAAWARD_STRING, { string: text }) {}
