import {
  bool,
  entries,
  type Field,
  gameMessage,
  i16,
  i32,
  i64,
  list,
  record,
  text,
  u32,
} from '#net/messages/declare';
import { GL_XYID as XYID } from './logicIds';

export class msgGameConfig extends gameMessage(XYID.GLXY_GAME_CONFIG, {
  nGameMode: i32,
  nTWZ: i32,
  n6JunksLimit: i32,
  /** 1 is a private room, 2 a gold room. */
  nBoxMode: i32,
  nMaxRound: i32,
  /** The cards are dealt in packets of so many. */
  nDivided: i32,
  nBoxModeBase: i32,
  /** 2: bombs do not multiply the score. */
  nBombMultiType: i32,
  /** 2: bombs earn no contribution. */
  nBombGongType: i32,
  /** A shown card chooses the partners. */
  nSwapSeat: i32,
  /** Partners see each other's hands. */
  nOpenCards: i32,
  nNoShuffleCards: i32,
  nPlayTimeLimit: i32,
  /** The players may pay `nMixFee` to cut the cards. */
  nCanMix: i32,
  nMixFee: i32,
  strBoxRoomCode: text,
  /** Runs of bombs count although no joker is wild. */
  nSarvoLianZha: i32,
  nCanEscape: i32,
  /** 1: a double win counts 4, not 3. */
  nSKMultType: i32,
}) {}
/** `nGameID` says which of the games that share this table he has joined. */
export class msgPlayerConfig extends gameMessage(XYID.GLXY_PLAYER_CONFIG, {
  vslvl: i32,
  bDoubleBomb: bool,
  nGameID: i32,
}) {}
export class msgBase extends gameMessage(XYID.GLXY_BASE, { iBase: i32 }) {}
/** The size of the dealt packets, the table's fee and the least gold. */
export class msgGameZhang extends gameMessage(XYID.GLXY_GAME_ZHANG, {
  sDivideCount: i16,
  nServicePay: i32,
  nMinStartJF: i32,
}) {}
export class msgLianZhaBuDai extends gameMessage(XYID.GLXY_LIAN_ZHA_BU_DAI, { bLianZhaBuDai: bool }) {}
/** The card counter. */
export class msgEnableRememberCard extends gameMessage(XYID.GLXY_ENABLE_REMEMBER_CARD, { bEnable: bool }) {}
/** Milliseconds of auto-play that go unpunished. */
export class msgTrustLimit extends gameMessage(XYID.GLXY_TRUST_LIMIT, {
  trustPunishTime: i64,
  sTrustCountLimit: i16,
}) {}
export class msgFreeMixCardsCount extends gameMessage(XYID.GLXY_MIX_CARDS_COUNT, { count: i32 }) {}
/** From the client: 2 in an audition room, else 1. */
export class msgGameClientMode extends gameMessage(XYID.GLXY_GAMECLIENT_MODE, { nGameClientMode: i32 }) {}

// What the players wear and hold.

const percentEncoded: Field<string> = {
  first: () => '',
  read: from => decodeURIComponent(from.readString()),
  write: (to, value) => to.writeString(encodeURIComponent(value ?? '')),
};

export class msgAvatarUrl extends gameMessage(XYID.GLXY_AVATAR_URL, {
  seat: i16,
  avatarUrl: percentEncoded,
}) {}
export class msgHeadProps extends gameMessage(
  XYID.GLXY_HEAD_PROPS,
  { nSeat: i32, nPropTypeCount: i32 },
  { nPropID: list(i32, 'nPropTypeCount'), nPropCount: list(i64, 'nPropTypeCount') },
) {}
export class msgCardBackProps extends gameMessage(XYID.GLXY_CARD_BACK_PROPS, { nSeat: i32, nPropID: i32 }) {}
export class msgPlayerDressProps extends gameMessage(
  XYID.GLXY_PLAYER_DRESS_PROPS,
  { nSeat: i32, nCount: u32 },
  { nDressProp: entries(record({ nDressType: i32, nPropID: i32, lPropCount: i64 }), 'nCount') },
) {}
/** How many cards he holds that undo a loss, and that double a win. */
export class msgPayProp extends gameMessage(XYID.GLXY_PAY_PROP, {
  nSeat: i32,
  nNoPayProp: i64,
  nDoublePayProp: i64,
}) {}
