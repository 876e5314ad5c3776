import { bool, gameMessage, i16, i32, list, u8 } from '#net/messages/declare';
import { GL_XYID as XYID } from './logicIds';
import { cards } from './parts';

export class msgGameStart extends gameMessage(XYID.GLXY_GAME_START, { bIsStart: bool }) {}
export class msgGameStep extends gameMessage(XYID.GLXY_GAME_STEP, { iGameStep: i32 }) {}

// Cutting the cards.

export class msgReqMixCards extends gameMessage(XYID.GLXY_REQ_MIX_CARDS, { flag: i32 }) {}
export class msgRespMixCards extends gameMessage(XYID.GLXY_RESP_MIX_CARDS, { flag: i32 }) {
  static readonly ENUM = {
    FLAG: {
      RESP_MIX_CARDS_SUCCESS: 0,
      RESP_MIX_CARDS_INVALID_STATE: 1,
      RESP_MIX_CARDS_REPEATED: 2,
      RESP_MIX_CARDS_FAILED_TO_PAY: 3,
      RESP_MIX_CARDS_FAILED_CHARGE: 4,
    },
  } as const;
}
export class msgRespReportMixCost extends gameMessage(XYID.GLXY_RESP_REPORT_MIX_COST, { flag: i32 }) {
  static readonly ENUM = {
    FLAG: { RESP_REPORT_MIX_COST_SUCCESS: 0, RESP_REPORT_MIX_COST_FAILED: 1 },
  } as const;
}
/** The seats that have cut. */
export class msgMixCardsInfo extends gameMessage(XYID.GLXY_MIX_CARDS_INFO, {
  count: i32,
  seat: list(i32, 'count'),
}) {}

// The hands.

/** The own hand, ahead of the deal's animation. */
export class msgPlayerCardsEx extends gameMessage(XYID.GLXY_PLAYER_CARDS_EX, cards) {}
export class msgHandCard extends gameMessage(
  XYID.GLXY_HAND_CARD,
  { ucSeat: u8, ucCount: u8, bIsShow: bool, bPlayAni: bool },
  { ucCards: list(u8, 'ucCount') },
) {}
/** The server's copy of a hand, to compare with. */
export class msgPlayerCardsCheck extends gameMessage(XYID.GLXY_PLAYER_CARDS_CHECK, { nSeat: i32 }, cards) {}
/** The faces, not the cards, whose bombs double the multiple. */
export class msgDoubleBombCards extends gameMessage(
  XYID.GLXY_DOUBLE_BOMB_CARDS,
  { ucCardCount: u8, ucCards: list(u8, 'ucCardCount') },
  { ucReconnect: u8 },
) {}

// The shown card, whose two holders become partners.

/** From the client: the animation is over. */
const done = { sSeat: i16, bSuccess: bool };

export class msgOpenCard extends gameMessage(XYID.GLXY_OPEN_CARD, { ucCardID: u8, bPlayAni: bool }) {}
export class msgOpenCardSeat extends gameMessage(XYID.GLXY_OPEN_CARD_SEAT, {
  sFirstSeat: i16,
  sSecondSeat: i16,
  bPlayAni: bool,
}) {}
export class msgWaitOpenCard extends gameMessage(XYID.GLXY_WAIT_OPEN_CARD, done) {}
/** `bIsHuanWei` is false when the partners sit opposite each other already. */
export class msgSwapSeat extends gameMessage(
  XYID.GLXY_SWAP_SEAT,
  { ucnowseat: u8, ucotherseat: u8 },
  { bIsHuanWei: bool, bPlayAni: bool, bIsSwapSeatEnd: bool },
) {}
export class msgWaitSwapSeat extends gameMessage(XYID.GLXY_WAIT_SWAP_SET, done) {}

// A deal in which the player picks his own cards: the pool, and his picks.

const picked = { ucCardCount: u8, ucCard: list(u8, 'ucCardCount') };

export class msgSendAllCard extends gameMessage(XYID.GLXY_SEND_ALL_CARD, picked) {}
export class msgWaitSelectCard extends gameMessage(XYID.GLXY_WAIT_SELECT_CARD, picked) {}
