import { entries, gameMessage, i16, i32, list, nested, structure, text, u8, when } from '../messages/declare';
import { XYID } from './mahjongIds';

export { XYID, XYID as xyid };

/** A meld. Tiles are one byte each. */
export class MsgComb extends structure(
  { nFlag: i16, nFromSeat: u8 },
  { nCount: u8, nMahs: list(u8, 'nCount') },
  { nInCount: u8, nInMahs: list(u8, 'nInCount') },
) {}

const seat = { nSeat: u8 };
const tiles = { nCount: u8, nMahs: list(u8, 'nCount') };
const hand = { nHandCount: u8, nHands: list(u8, 'nHandCount') };
const melds = { nCombCount: u8, tCombs: entries(nested(MsgComb), 'nCombCount') };
const meld = { tComb: nested(MsgComb) };

/** The number of the server's question that the player answers. */
const answer = { askid: i32 };

// The game begins and ends.

export class MsgStartGame extends gameMessage(XYID.MLXY_START_GAME, seat, {
  nWallAll: u8,
  nFirstCount: u8,
  nFlag: u8,
}) {}
export class MsgEndGame extends gameMessage(XYID.MLXY_END_GAME, { nFlag: u8 }) {}
export class MsgLookerEnter extends gameMessage(XYID.MLXY_LOOKER_ENTER, { nFlag: u8 }) {}
export class MsgRoomLevel extends gameMessage(XYID.MLXY_ROOM_LEVEL, seat, { nRoomLevel: u8, nEnough: u8 }) {}
export class MsgJuData extends gameMessage(
  XYID.MLXY_JU_DATA,
  { nJuCount: i32, nQuanCount: i32, nFirstZhuang: u8, nQuanFeng: u8 },
  { nMenCount: u8, nMenFeng: list(u8, 'nMenCount') },
  { nZhuang: u8, nLianZhuang: i32 },
) {}

// The wall, the chips and the first hands.

export class MsgWallMah extends gameMessage(
  XYID.MLXY_WALL_MAH,
  { nWallLeft: u8, nAsc: u8, nDesc: u8 },
  { nFirstAsc: u8, nFirstDesc: u8, nRelink: u8 },
) {}
export class MsgThrowChip extends gameMessage(
  XYID.MLXY_THROW_CHIP,
  seat,
  { nCount: u8, nChips: list(u8, 'nCount') },
  { nRelink: u8 },
) {}
export class MsgTakeFirst extends gameMessage(XYID.MLXY_TAKE_FIRST, seat, hand) {}
export class MsgReplaceFirst extends gameMessage(XYID.MLXY_REPLACE_FIRST, seat, hand) {}
/** The wild tiles. */
export class MsgJoker extends gameMessage(
  XYID.MLXY_JOKER,
  { nType: u8, nOpenIdx: u8, nWallLeft: u8, nOpen: u8 },
  { nJokerCount: u8, nJokers: list(u8, 'nJokerCount') },
  { nJokerExCount: u8, nJokersEx: list(u8, 'nJokerExCount') },
  { nInstdCount: u8, nInstds: list(u8, 'nInstdCount') },
) {}

// Turns. Of a pair of messages, C comes from the client and S from the server.

export class MsgPower extends gameMessage(
  XYID.MLXY_POWER,
  seat,
  answer,
  { nPower: i16 },
  { nCombCount: u8, nCombs: entries(nested(MsgComb), 'nCombCount') },
) {}
export class MsgClock extends gameMessage(XYID.MLXY_CLOCK, seat, { nTime: u8, nTimeTotal: u8 }) {}
export class MsgTurnData extends gameMessage(XYID.MLXY_TURN_DATA, { nJustPlayMah: u8, nJustPlaySeat: u8 }) {}
export class MsgTrust extends gameMessage(XYID.MLXY_TRUST, seat, { nFlag: u8 }) {}
export class MsgTake extends gameMessage(XYID.MLXY_TAKE, seat, { nMah: u8, nDir: u8, nTcnt: u8 }) {}
export class MsgReplace extends gameMessage(XYID.MLXY_REPLACE, seat, {
  nFlowerCount: u8,
  nFlowers: list(u8, 'nFlowerCount'),
}) {}
export class MsgFlower extends gameMessage(XYID.MLXY_FLOWER, seat, meld, answer) {}
export class MsgPlayC extends gameMessage(XYID.MLXY_PLAY_C, seat, { nMah: u8 }, answer) {}
export class MsgPlayS extends gameMessage(XYID.MLXY_PLAY_S, seat, { nMah: u8 }) {}
export class MsgPlayLmts extends gameMessage(
  XYID.MLXY_PLAY_LMTS,
  seat,
  { nCount: u8, nHands: list(u8, 'nCount') },
  { nDangFang: u8 },
) {}
export class MsgCancel extends gameMessage(XYID.MLXY_CANCEL, seat, answer) {}
export class MsgChowC extends gameMessage(XYID.MLXY_CHOW_C, seat, meld, answer) {}
export class MsgChowS extends gameMessage(XYID.MLXY_CHOW_S, seat, meld, { bWait: u8 }, answer) {}
export class MsgPungC extends gameMessage(XYID.MLXY_PUNG_C, seat, meld, answer) {}
export class MsgPungS extends gameMessage(XYID.MLXY_PUNG_S, seat, meld, { bWait: u8 }, answer) {}
export class MsgKongC extends gameMessage(XYID.MLXY_KONG_C, seat, meld, answer) {}
export class MsgKongS extends gameMessage(XYID.MLXY_KONG_S, seat, meld, { bWait: u8 }, answer) {}

// Waits.

export class MsgWaitC extends gameMessage(XYID.MLXY_WAIT_C, seat, answer) {}
export class MsgWaitS extends gameMessage(XYID.MLXY_WAIT_S, answer, {
  nSeatCount: u8,
  nSeats: list(u8, 'nSeatCount'),
}) {}
export class MsgEndWait extends gameMessage(XYID.MLXY_END_WAIT, seat, { nType: i16 }) {}
export class MsgWaitAnim extends gameMessage(XYID.MLXY_WAIT_ANIM, { nType: i16, nWait: u8 }) {}

// Wins.

export class MsgHuC extends gameMessage(XYID.MLXY_HU_C, seat, answer) {}
export class MsgHuS extends gameMessage(
  XYID.MLXY_HU_S,
  seat,
  { nHuType: u8, nDuoXiang: u8, bWait: u8 },
  answer,
  melds,
  hand,
  { nDFCount: u8, nDanFang: u8, nDfFrom: u8 },
  { nFanName: text, nFanPoint: i32, nStay: u8 },
  { nBigHu: u8, nBigFan: u8, nBigName: text },
) {}
export class MsgHuEx extends gameMessage(XYID.MLXY_HU_EX, {
  nCount: u8,
  nHu: entries(nested(MsgHuS), 'nCount'),
}) {}
export class MsgNotMinFan extends gameMessage(XYID.MLXY_NOT_MIN_FAN, seat) {}
export class MsgXunLimitHu extends gameMessage(XYID.MLXY_XUN_LIMIT_HU, seat) {}
export class MsgTingPaiFu extends gameMessage(
  XYID.MLXY_TING_PAI_FU,
  seat,
  { nMahCount: u8, nMahs: list(u8, 'nMahCount') },
  { nPerCent: u8 },
) {}
export class MsgDaHuLing extends gameMessage(
  XYID.MLXY_DA_HU_LING,
  seat,
  { nFan: u8, nPerCentCount: u8, nPerCents: list(u8, 'nPerCentCount') },
  { nMahCount: u8, nMahs: list(u8, 'nMahCount') },
  { nOrigMah: u8, nOrigFan: u8 },
) {}

// What lies before a player.

export class MsgDrawn extends gameMessage(XYID.MLXY_DRAWN, seat, { nType: u8 }, melds, hand) {}
export class MsgPlayerMah extends gameMessage(
  XYID.MLXY_PLAYER_MAH,
  seat,
  melds,
  hand,
  { nDFCount: u8 },
  when('nDFCount', { nDanFang: u8 }),
) {}
/** The same from behind: the hand's size without its tiles. */
export class MsgPlayerBack extends gameMessage(XYID.MLXY_PLAYER_BACK, seat, melds, {
  nHandCount: u8,
  nDFCount: u8,
}) {}
export class MsgOutMah extends gameMessage(XYID.MLXY_OUT_MAH, seat, tiles, {
  nStayCount: u8,
  nStays: list(u8, 'nStayCount'),
}) {}

// Specified deals: a seat with the right picks the tiles itself.

export class MsgSpecfPower extends gameMessage(XYID.MLXY_SPECF_POWER, seat, { nPower: u8 }) {}
export class MsgSpecfData extends gameMessage(XYID.MLXY_SPECF_DATA, tiles) {}
export class MsgSpecfHand extends gameMessage(XYID.MLXY_SPECF_HAND, seat, tiles) {}
export class MsgSpecfTake extends gameMessage(XYID.MLXY_SPECF_TAKE, seat, tiles) {}
export class MsgSpecfSuccess extends gameMessage(XYID.MLXY_SPECF_SUCCESS, seat) {}
export class MsgSpecfJoker extends gameMessage(XYID.MLXY_SPECF_JOKER, { nMah: u8 }) {}
export class MsgSpecfZhuangTake extends gameMessage(XYID.MLXY_SPECF_ZHUANGTAKE, { nMah: u8 }) {}
export class MsgGodReq extends gameMessage(XYID.MLXY_GOD_REQ, seat) {}
export class MsgGodResp extends gameMessage(XYID.MLXY_GOD_RESP, { nSuccess: u8 }) {}

// For the server's own players.

export class MsgRobotGoodCard extends gameMessage(XYID.MLXY_ROBOT_CARD, {
  isGoodCard: u8,
  fatherSeat: u8,
  fatherType: u8,
}) {}
export class MsgRobotRespWaitInfo extends gameMessage(XYID.MLXY_RESP_WAITINFO, meld) {}
export class MsgRobotReqMah extends gameMessage(XYID.MLXY_ROBOT_REQ_MAH, seat, melds) {}
export class MsgRobotNeedReFresh extends gameMessage(XYID.MLXY_ROBOT_NEED_REFRESH, seat) {}
