import {
  block,
  bytes,
  type Field,
  gameMessage,
  gbkText,
  i16,
  i32,
  i64,
  preset,
  tail,
  text,
  u8,
  u16,
  u32,
} from '#net/messages/declare';
import { CHAT } from '#net/relay/messages/valueLists';
import { FW_XYID as XYID } from './frameIds';
import { ACTION_SETUP, AD_TYPE, BTN, EndGameType, PLAYACTION, SHOWMETHOD, ShowItem } from './frameValues';
import { player, playerDataBody } from './playerDataBody';

export { XYID as xyid };

const seat = { nSeat: i16 };

// The table and who sits at it.

export class msgTableData extends gameMessage(
  XYID.FWXY_TABLEDATA,
  { nGameID: u32, nRoomID: u32, nTableID: u16 },
  { nRoomMode: u16, nPlayType: u16, nMatchMode: u16 },
) {}
export class msgServiceFee extends gameMessage(XYID.FWXY_SERVICE_FEE, { serviceFee: i32 }) {}
export class msgPlayerItem extends gameMessage(XYID.FWXY_PLAYERITEM, {
  nShowItemCount: u8,
  nShowItems: bytes,
  nShowItemWidth: bytes,
}) {
  static readonly ENUM = { ShowItem };
}

/** Its length is one byte, even when that is 255. */
const shortText: Field<string> = { ...text, read: from => from.readString(from.readByte()) };

export class msgPlayerData extends gameMessage(XYID.FWXY_PLAYERDATA, playerDataBody(shortText)) {}
export class msgPlayerDataEx extends gameMessage(XYID.FWXY_PLAYERDATAEX, player, { nPlayState: u8 }) {}
export class msgPlayerEnter extends gameMessage(XYID.FWXY_PLAYERENTER, player, { IsContinue: u8 }) {}
export class msgPlayerLeave extends gameMessage(XYID.FWXY_PLAYERLEAVE, player, { szCause: gbkText }) {}
export class msgKickPlayer extends gameMessage(XYID.FWXY_KICK_PLAYER, player) {}
export class msgPlayerBreak extends gameMessage(XYID.FWXY_PLAYER_BREAK, player) {}
export class msgPlayerRelink extends gameMessage(XYID.FWXY_PLAYER_RELINK, player) {}
export class msgDialectType extends gameMessage(XYID.FWXY_DIALECT_TYPE, seat, { nType: i16 }) {}
export class msgAvatarUrl extends gameMessage(XYID.FWXY_AVATAR_URL, seat, { url: text }) {}
/** His counters in this game, then in all games. */
export class msgPlayerGameInfo extends gameMessage(
  XYID.FWXY_PLAYER_GAME_INFO,
  player,
  { nGameID: u32, start: u32, enter: u32, win: u32, total: u32 },
  { allstart: u32, allenter: u32, allwin: u32, alltotal: u32, viplevel: u32 },
) {}

// A hand begins and ends.

export class msgShowBtn extends gameMessage(XYID.FWXY_SHOWBTN, { nBtns: u8 }) {
  static readonly ENUM = { BTN };
}
/** The player is ready. */
export class msgPlayerStart extends gameMessage(XYID.FWXY_PLAYERSTART, player, { nReserved: u32 }) {}
export class msgPlayerTimer extends gameMessage(XYID.FWXY_PLAYERTIMER, player, {
  nSecond: u32,
  nPower: u32,
  nSeat: u32,
}) {}
export class msgStarted extends gameMessage(XYID.FWXY_STARTED, { nReserved: u32 }) {}
/** `nReserved` says how the hand ends. */
export class msgEnding extends gameMessage(XYID.FWXY_ENDING, { nReserved: u32 }) {
  static readonly ENUN = { EndGameType };
}

// Boxes, talk and questions.

export class msgMessageBox extends gameMessage(
  XYID.FWXY_MESSAGEBOX,
  player,
  { nShowMethod: preset(u8, SHOWMETHOD.SM_DIALOG), nShowStyle: u8, nPlayAction: u8 },
  { nTimeDelay: u32, nTextColor: u32, szTitle: gbkText },
  tail({ szText: gbkText }),
) {
  static readonly ENUM = { SHOWMETHOD, PLAYACTION };
}
export class msgAdUrl extends gameMessage(XYID.FWXY_ADURL, { nFlag: u8, szUrl: text }) {
  static readonly ENUM = { AD_TYPE };
}
export class msgBtnToRoom extends gameMessage(XYID.FWXY_BTNTOROOM, { szKey: text }) {}
export class msgTalkMsg extends gameMessage(
  XYID.FWXY_TALKMSG,
  { m_channel: u8, m_color: u32 },
  { m_areaid: u32, m_numberid: u32, m_talkindex: i16 },
) {
  static readonly ENUM = CHAT;
}
export class msgCommonString extends gameMessage(XYID.FWXY_COMMON_STRING, seat, {
  nType: i32,
  strInfo: text,
}) {}

const query = { nToBrandID: u32, nToNumberID: u32, nFromBrandID: u32, nFromNumberID: u32, nActionFlags: u32 };

export class msgQueryAction extends gameMessage(XYID.FWXY_QUERYACTION, query, { nActionStatus: u32 }) {}
export class msgReplyAction extends gameMessage(XYID.FWXY_REPLYACTION, query, { nActionResult: u32 }) {}
export class msgReplyActionSetup extends gameMessage(XYID.FWXY_REPLYACTIONSETUP, {
  nActionFlags: u32,
  nActionSetup: u32,
}) {
  static readonly ENUM = { ACTION_SETUP };
}

// The data of a round.

const round = { gameid: i32, roundid: i64 };

/** Text of as many bytes as the message's `length` says. */
const roundData: Field<string> = {
  first: () => '',
  read: (from, { length }) => from.readString(length),
  write: (to, value, { length }) => to.writeBlock(new TextEncoder().encode(value), length),
};

export class msgReqGameData extends gameMessage(XYID.FWXY_REQ_GAMEDATA, { askid: i32 }, round) {}
export class msgRespGameData extends gameMessage(XYID.FWXY_RESP_GAMEDATA, {
  askid: i32,
  flag: i32,
  totalcnt: i32,
}) {}
export class msgReportGameData extends gameMessage(
  XYID.FWXY_REPORT_GAMEDATA,
  { askid: i32 },
  round,
  { playercount: i32, current: i32, total: i32 },
  { length: i32, data: roundData, md5check: text },
) {}
export class msgReqCheckGameData extends gameMessage(XYID.FWXY_REQ_CHECK_GAMEDATA, round, {
  md5check: text,
}) {}
export class msgRespCheckGameData extends gameMessage(XYID.FWXY_RESP_CHECK_GAMEDATA, { flag: i32 }, round) {}

// A replay file: its length, a first part, middle parts and a last part.

export const REPLAY_PART = 2048;

const part = { stream: block(REPLAY_PART) };

/** The server takes a digest under the id 1 alone. */
const saveid: Field<number> = { ...i64, write: to => to.writeLong(1) };

export class msgFpHead extends gameMessage(XYID.FWXY_FUPAN_HEAD, { len: i32 }) {}
export class msgFpBody0 extends gameMessage(XYID.FWXY_FUPAN_BODY0, part) {}
export class msgFpBody1 extends gameMessage(XYID.FWXY_FUPAN_BODY1, part) {}
export class msgFpBody2 extends gameMessage(XYID.FWXY_FUPAN_BODY2, part) {}
export class msgFpBody3 extends gameMessage(XYID.FWXY_FUPAN_BODY3, part) {}
export class msgFpMD5 extends gameMessage(XYID.FWXY_FUPAN_MD5, { saveid, md5: bytes }) {}
