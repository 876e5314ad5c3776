import { bool, gameMessage, i16, i32, ifAny, list, rows, tail, u8, u32 } from '#net/messages/declare';
import { GL_XYID as XYID } from './logicIds';
import { cards, SEATS } from './parts';

/** Whose turn it is, and whose play he has to beat: his own at a free lead. */
export class msgPower extends gameMessage(XYID.GLXY_POWER, {
  sPowerSeat: i16,
  sPrePowerSeat: i16,
  sTurn: i16,
}) {}
/** `nTime` of the `nTimeTotal` seconds are used up. */
export class msgClock extends gameMessage(XYID.GLXY_CLOCK, { nSeat: u8, nTime: u8, nTimeTotal: u8 }) {}
/** A play, or without cards a pass. `bIsReconntce` marks one that is told again to a player who has come back. */
export class msgOutCards extends gameMessage(
  XYID.GLXY_OUT_CARDS,
  cards,
  { sSeat: i16, sCardType: i16, bIsReconntce: bool },
  tail({ sTurn: i16 }),
) {}
/** Every play of the hand so far, seat by seat. */
export class msgAllOutRecord extends gameMessage(
  XYID.GLXY_ALL_OUT_RECORD,
  rows(
    SEATS,
    { sOutRecordCount: i16 },
    rows('sOutRecordCount', {
      sOutRecorfCardsType: i16,
      ucOutRecordCardsCount: u8,
      ucOutRecordCards: list(u8, 'ucOutRecordCardsCount'),
    }),
  ),
  { bFlag: bool },
) {}
/** A seat is out. The first one has `ucOrder` 0. */
export class msgWinOrder extends gameMessage(XYID.GLXY_WIN_ORDER, { ucSeat: u8, ucOrder: u8 }) {}

/** Auto-play, and for a player who comes back to it the seconds that it has lasted. */
export class msgTrust extends gameMessage(
  XYID.GLXY_TRUST,
  { sTrustSeat: i16, bTrust: bool },
  tail({ sTrustTime: ifAny(i16) }),
) {}

// A player with a huge bomb may end the hand before its first play.

const chaoDi = { bCanChaodi: bool, sSeat: i16 };

export class msgCanChaoDi extends gameMessage(XYID.GLXY_CAN_CHAODI, chaoDi) {}
export class msgPlayerChaoDi extends gameMessage(XYID.GLXY_PLAYER_CHAODI, chaoDi) {}

// What the bombs have done to the stakes.

/** The multiples of the receiver's side and of the other, and his balance of contributions. */
export class msgGameMut extends gameMessage(
  XYID.GLXY_GAME_MUT,
  { iWinTime: i32, iLostTime: i32, iGong: i32 },
  tail({ iDouble: i32 }),
) {}
export class msgGameGong extends gameMessage(XYID.GLXY_GAME_GONE, { sSeat: i16, iGongXian: i32 }) {}
export class msgDoubleBombMult extends gameMessage(XYID.GLXY_DOUBLE_BOMB_MMULT, {
  sSeat: i16,
  sCardType: i16,
  unDoubleMult: u32,
}) {}
/** A bomb's contribution in gold. */
export class msgBombBonus extends gameMessage(XYID.GLXY_BOMB_BONUS, { nBonus: list(i32, SEATS) }) {}
