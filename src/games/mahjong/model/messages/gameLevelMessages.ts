import {
  bool,
  entries,
  type Field,
  gameMessage,
  gbkText,
  i16,
  i32,
  i64,
  list,
  preset,
  record,
  rows,
  tail,
  text,
  u8,
  u32,
  when,
} from '#net/messages/declare';
import { SEATS } from '../config/seats';
import { DIALECT_FLAG, KICK_REASON, SCORE_TYPE, USE_PROP_FLAG, USE_PROP_NEW_FLAG } from './gameLevelFlags';
import { GL_XYID } from './gameLevelIds';

const flag = { flag: i32 };
const seat = { nSeat: i32 };

const escapedUrl: Field<string> = {
  ...text,
  read: (from, message) => decodeURIComponent(text.read(from, message)),
  write: (to, value, message) => text.write(to, encodeURIComponent(value ?? ''), message),
};

const finishedGame = record({ tEndTime: i32 }, rows(SEATS, { username: gbkText, numid: i32, nScore: i32 }));
const dressProp = record({ nDressType: i32, nPropID: i32, lPropCount: i64 });

export type GameTimeRecord = ReturnType<typeof finishedGame.read>;

/** `nHuDanFang` is the winning tile; `nEscapeSeat` is the seat whose leaving ended the hand. */
export class msgResult extends gameMessage(
  GL_XYID.GLXY_RESULT,
  { nWinLost: list(i64, SEATS), nHuDanFang: u8 },
  tail({ nEndType: i32 }, tail({ nEscapeSeat: preset(i32, -1) })),
) {}
/** The seats that are liable, and those under counter-liability, which are padded to four with -1. */
export class msgChengbao_Fchengbao extends gameMessage(
  GL_XYID.GLXY_CBFCB,
  { cbnum: i32, ncbSeat: list(i32, 'cbnum'), fcbnum: i32 },
  when('fcbnum', { nfcbSeat: list(i32, SEATS) }),
) {}
export class msgExtraBonus extends gameMessage(
  GL_XYID.GLXY_EXTRA_BONUS,
  rows(SEATS, { nHeadBonus: i32, nHeadBonusRate: i32, nVipBonus: i32, nVipBonusRate: i32 }),
  tail(rows(SEATS, { nRoleBonus: i32, nRoleBonusRate: i32 })),
) {}
/** How many no-loss and double cards a player owns. */
export class msgPayProp extends gameMessage(GL_XYID.GLXY_PAY_PROP, seat, {
  nNoPayProp: i64,
  nDoublePayProp: i64,
}) {}
/** The amounts that those cards changed in this hand. */
export class msgUsePayProp extends gameMessage(
  GL_XYID.GLXY_USE_PAY_PROP,
  rows(SEATS, { nUseNoPayProp: i64, nUseDoublePayProp: i64 }),
) {}

export class msgRoomRuleExx extends gameMessage(
  GL_XYID.GLXY_ROOMRULEEXX,
  { nChiSanTan: u8, nPungBuSuanTan: u8, nCaiKaoXiang: u8 },
  tail(
    { nRoomIndex: i32, nPassword: i32, nTableID: i32, nBoxMode: i32 },
    tail({ nTrust: u8, nRound: u8, nJokerType: u8, nBankFrom: u8, nHuType: u8 }),
  ),
  tail({ nBoxPlayMode: u8, nInitScore: u8 }),
) {}
/** The games of a private table; `nFirstFlag` is 1 in the one message that ends the last of them. */
export class msgGameTimeInfo extends gameMessage(
  GL_XYID.GLXY_GAMETIMEINFO,
  { nGameTime: i32, nCurGameTime: i32, GameTimeInfo: entries(finishedGame, 'nCurGameTime') },
  { username: entries(gbkText, SEATS) },
  tail({ nBoxScore: entries(i32, SEATS), nFirstFlag: i32 }),
) {}
export class msgGameConfig extends gameMessage(GL_XYID.GLXY_GAME_CONFIG, { nCanEscape: i32 }) {}
export class msgTax extends gameMessage(GL_XYID.GLXY_TAX, { tax: i32 }) {}
export class msgPlayerScoreType extends gameMessage(GL_XYID.GLXY_PLAYER_SCORE_TYPE, { nScoreType: i32 }) {
  get ENUM() {
    return { FLAG: SCORE_TYPE };
  }
}
export class msgRelinkStart extends gameMessage(GL_XYID.GLXY_RELINK_START, flag) {}
export class msgKickReason extends gameMessage(GL_XYID.GLXY_KICK_REASON, seat, { nReason: i32 }) {
  get ENUM() {
    return { FLAG: KICK_REASON };
  }
}
/** 1 lets lookers see the player's tiles. */
export class msgSeeSet extends gameMessage(GL_XYID.GLXY_SEEING_SET, { m_see: i32 }) {}

export class msgDialectType extends gameMessage(GL_XYID.GLXY_DIALECT_TYPE, { nSeat: u8, nType: u8 }) {
  get ENUM() {
    return { FLAG: DIALECT_FLAG };
  }
}
/** `strContent` is JSON: {"emojiType":5} or {"qiaopihuaType":3}, as `sID` says. */
export class msgClientForward extends gameMessage(GL_XYID.GLXY_CLIENT_FORWARD, {
  sSeat: i16,
  sID: i16,
  strContent: gbkText,
}) {}
export class msgAvaterUrl extends gameMessage(GL_XYID.GLXY_AVATER_URL, { seat: i16, url: text }) {}
export class msgHeadProps extends gameMessage(GL_XYID.GLXY_HEAD_PROPS, seat, {
  nPropTypeCount: i32,
  nPropID: list(i32, 'nPropTypeCount'),
  nPropCount: list(i64, 'nPropTypeCount'),
}) {}
export class msgPlayerDressProps extends gameMessage(GL_XYID.GLXY_PLAYER_DRESS_PROPS, seat, {
  nCount: u32,
  nDressProp: entries(dressProp, 'nCount'),
}) {}
export class msgHeadBonus extends gameMessage(GL_XYID.GLXY_HEAD_BONUS, { nBonus: i32 }) {}

export class msgUseProp extends gameMessage(GL_XYID.GLXY_USE_PROP, { nPropID: i32, nToSeat: i32 }) {}
export class msgRespUseProp extends gameMessage(GL_XYID.GLXY_RESP_USE_PROP, flag) {
  get ENUM() {
    return { FLAG: USE_PROP_FLAG };
  }
}
export class msgPlayerUseProp extends gameMessage(GL_XYID.GLXY_PLAYER_USE_PROP, {
  nFromSeat: i32,
  nToSeat: i32,
  nPropID: i32,
}) {}
/** An owned prop was thrown; `info` is "client_param=[[propsid=…;addcharm=…;propId=…;toSeat=…;]];". */
export class msgPlayerUseProps extends gameMessage(GL_XYID.GLXY_PLAYER_USE_PROPS, {
  seat: i32,
  info: text,
}) {}
/** Throws a prop that is paid for with gold. */
export class msgReqUsePropNew extends gameMessage(GL_XYID.GLXY_REQ_USE_PROP_NEW, {
  nPropID: i32,
  nTargetSeat: i32,
}) {}
export class msgRespUsePropNew extends gameMessage(GL_XYID.GLXY_RESP_USE_PROP_NEW, {
  nPropID: i32,
  nFlag: i32,
}) {
  get ENUM() {
    return { FLAG: USE_PROP_NEW_FLAG };
  }
}
export class msgPlayerUsePropNew extends gameMessage(GL_XYID.GLXY_PLAYER_USE_PROP_NEW, seat, {
  nTargetSeat: i32,
  nPropID: i32,
}) {}

export class msgReqDismiss extends gameMessage(GL_XYID.GLXY_REQ_DISMISS, flag) {}
export class msgRespDismiss extends gameMessage(GL_XYID.GLXY_RESP_DISMISS, flag) {}
/** `name` asks to dissolve the table. */
export class msgQueryDismiss extends gameMessage(GL_XYID.GLXY_QUERY_DISMISS, flag, { name: gbkText }) {}
export class msgVoteOnDismiss extends gameMessage(GL_XYID.GLXY_VOTE_ON_DISMISS, flag) {}
export class msgDismissResult extends gameMessage(GL_XYID.GLXY_DISMISS_RESULT, flag, {
  rejectPlayerName: gbkText,
}) {}

// A server may send the rest; the client decodes them and takes no notice.
export class msgTest extends gameMessage(GL_XYID.GLXY_TEST, { nFlag: i16 }) {}
export class msgGameClose extends gameMessage(GL_XYID.GLXY_CLOSE, { nFlag: i16 }) {}
export class msgGameUrl extends gameMessage(GL_XYID.GLXY_URL, {
  shopurl: escapedUrl,
  vipurl: escapedUrl,
  helpurl: escapedUrl,
}) {}
export class msgGameRuleZhuaDa extends gameMessage(GL_XYID.GLXY_GAME_RULE_ZHUA_DA, { nFlag: bool }) {}
export class msgAllWinLost extends gameMessage(GL_XYID.GLXY_ALL_WIN_LOST, { nAllWinLost: i32 }) {}
export class msgGameReqJieSan extends gameMessage(GL_XYID.GLXY_REQ_JIESAN, { m_seat: u8, m_flag: u8 }) {}
export class msgGameWaitLastType extends gameMessage(GL_XYID.GLXY_WAIT_LAST_TYPE, {
  cfWaitLastReadyType: u8,
}) {}
export class msgGameSpeak extends gameMessage(GL_XYID.GLXY_SPEAK, {
  szNickName: gbkText,
  id: i32,
  bIsMan: u8,
  speakSeat: i32,
}) {}
export class msgPlayTypeTQ extends gameMessage(GL_XYID.GLXY_PLAY_TYPE_TQ, { playType: i32, extenal: i32 }) {}
export class msgAwardToClinet extends gameMessage(GL_XYID.GLXY_AWARD_TOCLIENT, {
  type: i32,
  subType: i32,
  count: i32,
  seat: i32,
}) {}
export class msgSetGameRule extends gameMessage(GL_XYID.GLXY_SETGAMERULR, { nGameTime: i32 }) {}
