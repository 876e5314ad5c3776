import { entries, gameMessage, i16, i32, list, record, text, u8, when } from '#net/messages/declare';
import { ML_XYID } from './logicIds';

const flag = { nFlag: u8 };
const seat = { nSeat: u8 };
const tile = { nMah: u8 };
const tiles = { nCount: u8, nMahs: list(u8, 'nCount') };

/** `nInMahs` did not come from the hand: the claimed discard, or the pung under an added kong. */
const comb = record({ nFlag: u8, nFromSeat: u8 }, tiles, { nInCount: u8, nInMahs: list(u8, 'nInCount') });
const melds = { nCombCount: u8, tCombs: entries(comb, 'nCombCount') };
const fan = record({ nFanID: i16, nCount: u8 });

export type CombRecord = ReturnType<typeof comb.read>;
export type FanCountEntry = ReturnType<typeof fan.read>;

export class msgStartGame extends gameMessage(ML_XYID.MLXY_START_GAME, flag) {}
export class msgEndGame extends gameMessage(ML_XYID.MLXY_END_GAME, flag) {}
/** Ends the messages that show a running hand to a player who came back. */
export class msgRelinkEnter extends gameMessage(ML_XYID.MLXY_RELINK_ENTER, flag) {}
export class msgLookerEnter extends gameMessage(ML_XYID.MLXY_LOOKER_ENTER, flag) {}
/** Auto-play: 1 on, 0 off. */
export class msgTrust extends gameMessage(ML_XYID.MLXY_TRUST, seat, flag) {}
export class msgPower extends gameMessage(ML_XYID.MLXY_POWER, seat, { nPower: i32 }) {}
export class msgGameStep extends gameMessage(ML_XYID.MLXY_GAME_STEP, { nStepID: u8 }) {}
/** `nTime`: seconds left. */
export class msgClock extends gameMessage(ML_XYID.MLXY_CLOCK, seat, { nTime: u8 }) {}
/** The client has shown the step's animation. */
export class msgEndWait extends gameMessage(ML_XYID.MLXY_END_WAIT, { nStepID: u8 }, seat) {}

export class msgSpecfReq extends gameMessage(ML_XYID.MLXY_SPECF_REQ, seat) {}
/** The tiles that a specified deal may pick from. */
export class msgSpecfData extends gameMessage(ML_XYID.MLXY_SPECF_DATA, tiles) {}
export class msgSpecfPower extends gameMessage(ML_XYID.MLXY_SPECF_POWER, seat, { nPower: u8 }) {}
export class msgSpecfHand extends gameMessage(ML_XYID.MLXY_SPECF_HAND, seat, tiles) {}
export class msgSpecfDanFang extends gameMessage(ML_XYID.MLXY_SPECF_DANFANG, seat, { nDanFang: u8 }) {}
export class msgSpecfWall extends gameMessage(ML_XYID.MLXY_SPECF_WALL, tiles) {}
export class msgSpecfEnd extends gameMessage(ML_XYID.MLXY_SPECF_END, seat) {}

/** `nAsc` is the place of the wall's head and `nDesc` that of its tail, now and at the deal. */
export class msgWallMah extends gameMessage(
  ML_XYID.MLXY_WALL_MAH,
  { nWallCnt: u8, nAsc: u8, nDesc: u8 },
  { nFirstAsc: u8, nFirstDesc: u8, bShow: u8 },
) {}
export class msgOpenWall extends gameMessage(ML_XYID.MLXY_OPEN_WALL, { nIndex: u8 }, tile) {}
export class msgInvldWall extends gameMessage(ML_XYID.MLXY_INVLD_WALL, { nIndex: u8 }, tile) {}
/** The dice. */
export class msgThrowChip extends gameMessage(ML_XYID.MLXY_THROW_CHIP, seat, {
  nCount: u8,
  nChips: entries(u8, 'nCount'),
}) {}
export class msgTakeFirst extends gameMessage(ML_XYID.MLXY_TAKE_FIRST, flag) {}
/** `nDanFang` is the drawn tile, which is held apart from `nHands`. */
export class msgPlayerMah extends gameMessage(
  ML_XYID.MLXY_PLAYER_MAH,
  seat,
  melds,
  { nHandCount: u8, nHands: list(u8, 'nHandCount'), nDFCount: u8 },
  when('nDFCount', { nDanFang: u8 }),
) {}
/** A hand whose faces the receiver may not see. */
export class msgPlayerBack extends gameMessage(ML_XYID.MLXY_PLAYER_BACK, seat, melds, {
  nHandCount: u8,
  nDFCount: u8,
}) {}
/** The wild tiles, and the substitutes that stand for their face. */
export class msgJoker extends gameMessage(
  ML_XYID.MLXY_JOKER,
  { nJokerCount: u8, nJokers: list(u8, 'nJokerCount') },
  { nInstdCount: u8, nInstds: list(u8, 'nInstdCount') },
) {}

export class msgReplace extends gameMessage(ML_XYID.MLXY_REPLACE, seat, tile) {}
export class msgTake extends gameMessage(ML_XYID.MLXY_TAKE, seat, tile) {}
export class msgPlay extends gameMessage(ML_XYID.MLXY_PLAY, seat, tile) {}
export class msgCancel extends gameMessage(ML_XYID.MLXY_CANCEL, seat) {}
export class msgHu extends gameMessage(ML_XYID.MLXY_HU, seat) {}
export class msgHuEx extends gameMessage(ML_XYID.MLXY_HU_EX, { nCount: u8, nSeats: list(u8, 'nCount') }) {}
export class msgAction extends gameMessage(ML_XYID.MLXY_ACTION, seat, { tCombs: comb }) {}

/** `nLaoZhuang` counts the hands that the dealer has kept the deal. */
export class msgPanData extends gameMessage(
  ML_XYID.MLXY_PAN_DATA,
  { nPanNum: i32, nQuanNum: i32, nJuNum: i32, nFirstBanker: u8, nQuanFeng: u8 },
  { nBanker: u8, nLaoZhuang: i32, nBaseScore: i32 },
) {}
export class msgTurnData extends gameMessage(
  ML_XYID.MLXY_TURN_DATA,
  { nStateCount: u8, nStates: list(u8, 'nStateCount') },
  { nJustReplaced: u8, nJustPlayed: u8, nJustTook: u8, nJustKong: u8 },
  { nJustIndex: u8, nJustSeat: u8, nWhoPlay: u8 },
) {}
export class msgFlower extends gameMessage(ML_XYID.MLXY_FLOWER, seat, tiles) {}
/** All that a seat has discarded. */
export class msgOutMah extends gameMessage(ML_XYID.MLXY_OUT_MAH, seat, tiles) {}
export class msgFanCnt extends gameMessage(ML_XYID.MLXY_FAN_CNT, seat, {
  nCount: u8,
  Fans: entries(fan, 'nCount'),
}) {}
export class msgEndResult extends gameMessage(ML_XYID.MLXY_END_RESULT, { szResult: text }) {}
export class msgTWait extends gameMessage(ML_XYID.MLXY_TWAIT, seat) {}
export class msgJustWaiting extends gameMessage(ML_XYID.MLXY_JUST_WAITING, seat) {}
export class msgWaiting extends gameMessage(ML_XYID.MLXY_WAITING, seat) {}
/** The tiles that a seat may not discard now. */
export class msgPlayLmts extends gameMessage(ML_XYID.MLXY_PLAY_LMTS, seat, tiles) {}
export class msgRobotLevel extends gameMessage(ML_XYID.MLXY_ROBOT_LEVEL, { nLevel: u8 }) {}
