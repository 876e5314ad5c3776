import {
  entries,
  enumeration,
  gbkString,
  i16,
  i32,
  i64,
  ifAny,
  Layout,
  list,
  normalMessages,
  offWire,
  preset,
  record,
  rows,
  tail,
  text,
  u8,
} from '../messages/declare';
import { Processid } from '../messages/Processid';
import { anyData, gbkData } from './dataText';
import { CONNECT, PRODUCT, PURCHASE, PURCHASE_TEXTS, RANKING } from './exchangeValues';

export const XYID = enumeration({
  CMDT_PLAYERCONNECT: 1,
  CMDT_RESPCONNECTINFO: 2,
  CMDT_CHECKACT: 8,
  CMDT_REQEXCHANGEINFO: 15,
  CMDT_RESPEXCHANGEINFO: 16,
  CMDT_REQEXCHANGE: 17,
  CMDT_RESPEXCHANGE: 18,
  CMDT_REQRANKLIST: 19,
  CMDT_RESPRANKLIST: 20,
  CMDT_REQEXCHANGEHISTROY: 21,
  CMDT_RESPEXCHANGEHISTROY: 22,
  CMDT_REQEXCHANGEPROPS: 23,
  CMDT_RESPEXCHANGEPROPS: 24,
  CMDT_REQONLINEMSG: 29,
  CMDT_RESPONLINEMSG: 30,
  CMDT_RESPCONNECTINFOEX: 31,
  CMDT_REQEXCHANGE3: 32,
  CMDT_RESPEXCHANGE3: 33,
});

export const processid = Processid.exchange;

const message = normalMessages(processid);

// Times are in seconds. The service reads the texts of requests as GBK.

export class ReqPlayerConnect extends message(XYID.CMDT_PLAYERCONNECT, {
  nAskid: preset(i32, 1),
  nGameLobbyId: i32,
  szName: gbkString,
  szUrl: gbkString,
  nChannelid: i32,
  ucClienttype: u8,
  nOsver: i32,
  szIdentify: gbkString,
  nGameId: i32,
  ucType: u8,
}) {}

/** The products on offer. */
export class RespConnectInfo extends message(XYID.CMDT_RESPCONNECTINFO, {
  nAskid: i32,
  ucFlag: u8,
  nSize: i16,
  nTreasureID: list(i32, 'nSize'),
  ucType: u8,
  nIDType: list(i32, 'nSize'),
}) {
  static readonly ENUM = CONNECT;
}

/** The prices by which the products can be chosen. */
export class RespConnectInfoEx extends message(XYID.CMDT_RESPCONNECTINFOEX, {
  nAskid: i32,
  ucFlag: u8,
  ucType: u8,
  nSize: i16,
  nPrice: list(i32, 'nSize'),
}) {
  static readonly ENUM = CONNECT;
}

/** Keeps the link alive; the service sends it back. */
export class CheckAct extends message(XYID.CMDT_CHECKACT, { nActive: i32 }) {}

export class ReqExchangeInfo extends message(XYID.CMDT_REQEXCHANGEINFO, {
  nSize: i32,
  nID: list(i32, 'nSize'),
}) {}

/** One product; a request for several gets as many answers. */
export class RespExchangeInfo extends message(XYID.CMDT_RESPEXCHANGEINFO, {
  nID: i32,
  /** The prop that pays for it, and how many of it. */
  nUsePid: i32,
  nUseCnt: i32,
  szName: text,
  szUrl: text,
  nStart: i32,
  /** 0 is never. */
  nEnd: i32,
  nType: i32,
  nFlag: i32,
  /** Percent of the price that are to be paid; 0 means all. */
  nDiscount: i32,
  nPrice: i32,
  nGrabCnt: i32,
  /** The most units in one purchase; 0 is any number. */
  nMaxCnt: i32,
  nState: i32,
  nTotalCnt: i32,
  szDesc: text,
  szData: gbkData,
}) {
  static readonly ENUM = PRODUCT;
}

export class ReqExchange extends message(
  XYID.CMDT_REQEXCHANGE,
  {
    nID: i32,
    nCnt: i32,
    szName: gbkString,
    szHead: gbkString,
    nOsver: i32,
    nChannelid: i32,
    ucClienttype: u8,
    szIdentify: gbkString,
    /** Where phone credit goes. */
    szPhone: gbkString,
  },
  // By this number some services know a purchase that comes again.
  tail({ reqid: ifAny(gbkString) }),
) {}

export class RespExchange extends message(XYID.CMDT_RESPEXCHANGE, { nID: i32, ucFlag: u8, szMsg: text }) {
  static readonly ENUM = PURCHASE;
  static readonly MSG = PURCHASE_TEXTS;
}

export class ReqRankList extends message(XYID.CMDT_REQRANKLIST, {
  nAskid: i32,
  nType: i32,
  /** The first place wanted. */
  nRank: i32,
  nSize: i32,
  ucSelf: u8,
}) {
  static readonly ENUM = RANKING;
}

const ranked = record({
  nRank: i32,
  szNick: text,
  szName: text,
  szUrl: text,
  nPrice: i32,
  nCount: i32,
  ucSelf: u8,
});

/** A piece of a page; `nFinish` marks the last. */
export class RespRankList extends message(XYID.CMDT_RESPRANKLIST, {
  nAskid: i32,
  nType: i32,
  nTotal: i32,
  nSize: i32,
  nRinkInfo: entries(ranked, 'nSize'),
  nFinish: u8,
}) {
  static readonly ENUM = RANKING;
}

export class ReqExchangeHistroy extends message(XYID.CMDT_REQEXCHANGEHISTROY, {
  nCount: i16,
  nExcID: i32,
  nExcType: i32,
  nType: preset(i32, 1),
}) {}

const purchase = record({
  nID: i32,
  szName: text,
  szUrl: text,
  szNick: text,
  nStart: i64,
  nCnt: i32,
  ucSelf: u8,
  szData: anyData,
  nState: offWire<number | undefined>(undefined),
  nType: offWire<number | undefined>(undefined),
});

/** The last two fields of the purchases stand together behind all of them, or are missing. */
const purchaseStates = new Layout<{}>(
  () => {},
  (from, { eHistroy }) => {
    for (const each of eHistroy) {
      each.nState = from.readInt();
      each.nType = from.readInt();
    }
  },
  (to, { eHistroy }) => {
    for (const { nState, nType } of eHistroy) to.writeIntArr([nState, nType], 2);
  },
);

/** A piece of the history, which is complete with `nTotal` purchases. */
export class RespExchangeHistroy extends message(
  XYID.CMDT_RESPEXCHANGEHISTROY,
  { nTotal: i32, nSize: i32, nExcType: i32, nType: i32, eHistroy: entries(purchase, 'nSize') },
  tail(purchaseStates),
) {}

export class ReqExchangeProps extends message(XYID.CMDT_REQEXCHANGEPROPS, { nAskid: i32 }) {}

export class RespExchangeProps extends message(
  XYID.CMDT_RESPEXCHANGEPROPS,
  { nAskid: i32, exptime: i32, nSize: i32 },
  rows('nSize', { propid: i32, propcnt: i32 }),
) {}
