import { bool, gameMessage, i16, i32, i64, list, rows, tail } from '#net/messages/declare';
import { GL_XYID as XYID } from './logicIds';
import { SEATS } from './parts';

/** `sGong` is a seat's balance of contributions; `sWinOrder` counts from 1, and is 0 for who was not out. */
export class msgWinLost extends gameMessage(
  XYID.GLXY_WIN_LOST,
  { sEndType: i16 },
  rows(SEATS, { sGong: i16, iScore: i32, sXianShu: list(i16, 13), sWinOrder: i16 }),
  { sChaoDiSeat: i16, sEscapeSeat: i16, sWinMut: i16 },
  rows(SEATS, { bTrust: bool, bDoule: bool }),
) {}
export class msgWinLostExtra extends gameMessage(
  XYID.GLXY_WINLOST_EXTRA,
  { nMut: list(i32, SEATS) },
  tail({ nDouble: list(i32, SEATS) }),
) {}
/** 1 for a winner who would have won more, had he had more gold. */
export class msgResultYxbd extends gameMessage(XYID.GLXY_RESULT_YXBD, { nYXBD: list(i32, SEATS) }) {}
/** What the house adds for head frames and roles. */
export class msgExtraBonus extends gameMessage(
  XYID.GLXY_EXTRA_BONUS,
  rows(SEATS, { nHeadBonus: i32, nHeadBonusRate: i32, nVipBonus: i32, nVipBonusRate: i32 }),
  rows(SEATS, { nRoleBonus: i32, nRoleBonusRate: i32 }),
) {}
/** The gold that a prop has saved, or won on top. */
export class msgUsePayProp extends gameMessage(
  XYID.GLXY_USE_PAY_PROP,
  rows(SEATS, { nUseNoPayProp: i64, nUseDoublePayProp: i64 }),
) {}
/** The seats that were on auto-play for too long, and what that costs each of the four. */
export class msgTrustPunishment extends gameMessage(
  XYID.GLXY_TRUST_PUNISHMENT,
  { nCount: i32, seats: list(i32, 'nCount') },
  { nPunishment: list(i64, SEATS) },
) {}
export class msgKickReason extends gameMessage(XYID.GLXY_KICK_REASON, { nSeat: i32, nReason: i32 }) {
  static readonly ENUM = {
    FLAG: {
      KICK_REASON_VS_LOW_LIMIT: 0,
      KICK_REASON_VS_HIGH_LIMIT: 1,
      KICK_REASON_RS_LOW_LIMIT: 2,
      KICK_REASON_RS_HIGH_LIMIT: 3,
      KICK_REASON_LOST_CONNECTION: 4,
      KICK_REASON_NOT_READY: 5,
      KICK_REASON_NONE: 6,
    },
  } as const;
}
/** The audition's points. */
export class msgGameMatchInfo extends gameMessage(
  XYID.GLXY_GAMEMATCH_INFO,
  rows(SEATS, { bSignUp: bool, nChangeScore: i32, nMatchScore: i32 }),
  { bResult: bool, nMatchExtraScore: list(i32, SEATS) },
) {}
export class msgGameEnd extends gameMessage(XYID.GLXY_GAME_END, { bIsGameEnd: bool }) {}
