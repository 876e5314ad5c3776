import { game_cli } from '../../messages/catalogue/game_cli';
import {
  block,
  bytes,
  type Field,
  i16,
  i32,
  i64,
  nested,
  normalMessages,
  preset,
  record,
  u8,
  u16,
  u32,
  when,
} from '../../messages/declare';
import { Processid } from '../../messages/Processid';
import { XYID } from './ids';
import { LONG, longBytes } from './longBytes';
import { CHAT, CLIENT_VER, MSG_BOX, PLAYER_ACT, PLAYER_CONNECT, SR } from './valueLists';

const GAME = game_cli.GameProcessXYId;

export { XYID, XYID as xyid };

/** The process of the classes that name none. */
export const processid = Processid.game;

const game = normalMessages();
const gate = normalMessages(Processid.srs);

// The link: key agreement, heartbeat, and the player's way to his table.

export class EncryptVer extends gate(XYID.CMDT_ENCRYPTVER, { version: i32 }) {}
export class ReqKey extends gate(XYID.CMDT_REQKEY) {}
export class RespKey extends gate(XYID.CMDT_RESPKEY, { m_len1: u8, aeskey: block('m_len1') }) {}
export class HeartBeat extends gate(XYID.CMDT_CHECKACT, { m_nActive: i16 }) {}
export class ReqPlayerConnect extends gate(GAME.kPlayerConnect, {
  session_id: bytes,
  roomid: i32,
  areaid: i32,
  numid: i32,
}) {}
export class RespPlayerConnect extends gate(GAME.kRespPlayerConnect, { flag: u8 }) {
  static readonly ENUM = PLAYER_CONNECT;
}

// The carriers of the table games' own messages.

export class ClientToServerMessage extends gate(GAME.kClientToServerMessage, {
  cmd_id: i16,
  msg_len: i16,
  message: block('msg_len'),
}) {}
export class RespGameCliProtocol extends game(GAME.kServerToClientMessage, {
  cmdid: i16,
  msglen: i16,
  message: block('msglen'),
}) {}

// What the server tells the player.

export class MsgBox extends game(
  GAME.kPlayerLeaveEx_ToClient,
  { m_type: u8, m_szCaption: bytes, m_szText: bytes, m_dwIconBtn: u32 },
  { m_delay: u8, m_colour: i32, m_szWeb: bytes, m_dwAction: u8 },
) {
  static readonly ENUM = MSG_BOX;
}
/** The server has taken the player from the table. */
export class PlayerLeaveEx_ToClient extends MsgBox {}
export class ReqCheckClientVer extends gate(XYID.CMDT_REQCHECKCLIENTVER, { m_dwVer: i32 }) {}
export class RespCheckClientVer extends gate(
  XYID.CMDT_RESPCHECKCLIENTVER,
  { m_flag: u8, m_nowVersion: i32 },
  when(({ m_flag }) => m_flag >= 1 && m_flag <= 3, { msgbox: nested(MsgBox) }),
) {
  static readonly ENUM = CLIENT_VER;
}

const longText = longBytes(LONG);

/** A long text may end before its bytes do, at a zero. */
const chatText: Field<Uint8Array> = {
  ...longText,
  read(from, message) {
    const text = longText.read(from, message);
    const end = text.length < LONG ? -1 : text.indexOf(0);
    return end < 0 ? text : text.subarray(0, end);
  },
};

export class chatMsg extends game(XYID.CMDT_CHATMSG, {
  m_channel: u8,
  m_color: u32,
  m_areaid: i32,
  m_numberid: u32,
  m_msg: chatText,
}) {
  static readonly ENUM = CHAT;
}
/** A JSON text. */
export class MsgLobbyGameClient extends game(XYID.CMDT_LOBBY_GAMECLIENT_MSG, { szJson: longBytes() }) {}
export class MsgCheatPlayerCount extends game(XYID.CMDT_CHEATPLAYERCOUNT, {
  nGameid: i32,
  nRoomid: i32,
  nCount: i32,
  szData: bytes,
}) {}

// What the player asks for.

/** The server takes no longer password. */
const LONGEST_PASSWORD = 20;

const password: Field<Uint8Array> = {
  ...bytes,
  read(from) {
    const length = from.readByte();
    return from.readBlock(length > LONGEST_PASSWORD ? 0 : length);
  },
};

export class ReqPlayerAct extends game(GAME.kReqPlayerAct, {
  m_Action: preset(u8, PLAYER_ACT.ACTION.CHANGETOSTART),
  /** −1 is any table. */
  m_TableID: preset(u16, -1),
  m_SitOrder: u8,
  m_PWD: password,
}) {
  static readonly ENUM = PLAYER_ACT;
}
export class ReqPlayerSet extends game(GAME.kPlayerSet, {
  data: record(
    { mask: i16, passwd: bytes, netspeed: i32, maxescape: i32 },
    { minscore: i64, maxscore: i64, minrich: i64, maxrich: i64 },
  ),
  name: bytes,
  rule: bytes,
}) {}
export class ReqPlayerLeave extends game(GAME.kPlayerLeave, { type: i32 }) {}
/** The table games send this form on every link, the direct one too. */
export class ReqSR extends game(XYID.CMDT_REQSR, { mode: preset(u8, 1) }) {}
export class RespSR extends game(XYID.CMDT_RESPSR, { flag: u8, purse: i64, bank: i64 }) {
  static readonly ENUM = SR;
}
export class ReqClientAward extends game(GAME.kReqClientAward, { data: bytes }) {}
export class ReqBtnToRoom extends game(XYID.CMDT_GAME_BTN_TO_ROOM, { key: bytes }) {}
