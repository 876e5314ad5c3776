// The most awkward layouts among the servers' messages, for the tests of the declarations and of the codec.

import {
  bool,
  bytes,
  entries,
  type Field,
  gameMessage,
  i16,
  i32,
  i64,
  Layout,
  list,
  nested,
  normalMessages,
  offWire,
  preset,
  record,
  rows,
  structure,
  tail,
  text,
  u8,
  u16,
  u32,
  when,
} from './declare';
import { Processid } from './Processid';

const linkServer = normalMessages(Processid.srs);
const gameServer = normalMessages(Processid.game);
const exchange = normalMessages(Processid.exchange);

export class MsgBox extends gameServer(
  11104,
  { m_type: u8, m_szCaption: bytes, m_szText: bytes, m_dwIconBtn: u32 },
  { m_delay: u8, m_colour: i32, m_szWeb: bytes, m_dwAction: u8 },
) {}

export class RespCheckClientVer extends linkServer(
  114,
  { m_flag: u8, m_nowVersion: i32 },
  when(({ m_flag }) => m_flag >= 1 && m_flag <= 3, { msgbox: nested(MsgBox) }),
) {
  static readonly ENUM = { FLAG: { SUCCESS: 0, SHOW_MESSAGE_OK: 1 } };
}

export class ReqPlayerAct extends gameServer(11016, {
  m_Action: preset(u8, 5),
  m_TableID: preset(u16, -1),
  m_SitOrder: u8,
  m_PWD: bytes,
}) {}

export class ReqPlayerSet extends gameServer(11022, {
  data: record(
    { mask: i16, passwd: bytes, netspeed: i32, maxescape: i32 },
    { minscore: i64, maxscore: i64, minrich: i64, maxrich: i64 },
  ),
  name: bytes,
  rule: bytes,
}) {}

/** A one-byte count, 255 announcing 255 more than the next two bytes say; the text ends at its first zero. */
const chatText: Field<Uint8Array> = {
  ...bytes,
  read(from) {
    const short = from.readByte();
    const long = from.readBlock(short === 255 ? 255 + from.readShort() : short);
    const end = long.indexOf(0);
    return end < 0 ? long : long.subarray(0, end);
  },
};

export class chatMsg extends gameServer(107, {
  m_channel: u8,
  m_color: u32,
  m_areaid: i32,
  m_numberid: u32,
  m_msg: chatText,
}) {}

/** The second table of a history: two values for each entry of the first. */
const states = new Layout<{}>(
  () => {},
  (from, { eHistroy }) => {
    for (const entry of eHistroy) Object.assign(entry, { nState: from.readInt(), nType: from.readInt() });
  },
  (to, { eHistroy }) => {
    for (const { nState, nType } of eHistroy) to.writeIntArr([nState, nType], 2);
  },
);

export class RespExchangeHistroy extends exchange(
  22,
  { nTotal: i32, nSize: i32, nExcType: i32, nType: i32 },
  {
    eHistroy: entries(
      record(
        {
          nID: i32,
          szName: text,
          szUrl: text,
          szNick: text,
          nStart: i64,
          nCnt: i32,
          ucSelf: u8,
          szData: text,
        },
        { nState: offWire<number | undefined>(undefined), nType: offWire<number | undefined>(undefined) },
      ),
      'nSize',
    ),
  },
  tail(states),
) {}

export class RespExchangeProps extends exchange(
  24,
  { nAskid: i32, exptime: i32, nSize: i32 },
  rows('nSize', { propid: i32, propcnt: i32 }),
) {}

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

export class MsgComb extends structure({
  nFlag: i16,
  nFromSeat: u8,
  nCount: u8,
  nMahs: list(u8, 'nCount'),
  nInCount: u8,
  nInMahs: list(u8, 'nInCount'),
}) {}

export class MsgChowC extends gameMessage(907, { nSeat: u8, tComb: nested(MsgComb), askid: i32 }) {}

export class MsgPlayerMah extends gameMessage(
  961,
  { nSeat: u8, nCombCount: u8, tCombs: entries(nested(MsgComb), 'nCombCount') },
  { nHandCount: u8, nHands: list(u8, 'nHandCount'), nDFCount: u8 },
  when('nDFCount', { nDanFang: u8 }),
) {}

/** Up to four pairs, as many as the body holds; their number is not on the wire. */
const askedPlayers = new Layout<{ count: number; n_AreaID: number[]; n_NumID: number[] }>(
  message => Object.assign(message, { count: 0, n_AreaID: [], n_NumID: [] }),
  (from, message) => {
    while (message.count < 4 && from.avail()) {
      message.n_AreaID.push(from.readInt());
      if (!from.avail()) return;
      message.n_NumID.push(from.readInt());
      message.count++;
    }
  },
  (to, message) => {
    for (let i = 0; i < message.count; i++) to.writeIntArr([message.n_AreaID[i], message.n_NumID[i]], 2);
  },
);

export class MsgAskPlayersByIM extends gameMessage(538, { nRoomID: i32 }, askedPlayers) {}
