export const DIALECT_FLAG = { Man_Dialect: 1, Woman_Dialect: 2, Man_Normal: 3, Woman_Normal: 4 } as const;

export const SCORE_TYPE = { Score: 0, Dou: 1 } as const;

export const USE_PROP_FLAG = {
  USE_PROP_SUCCESS: 0,
  USE_PROP_OUT_OF_COUNT: 1,
  USE_PROP_OUT_OF_SR: 2,
  USE_PROP_NOT_IN_GAME: 3,
} as const;

export const USE_PROP_NEW_FLAG = {
  RESP_USE_PROP_SUCCESS: 0,
  RESP_USE_PROP_OUT_OF_LIMIT: 1,
  RESP_USE_PROP_OUT_OF_SR: 2,
  RESP_USE_PROP_INVALID_PROP_ID: 3,
  RESP_USE_PROP_FAILED_TO_COST: 4,
} as const;

/** The answer to a request to dissolve a private table; the client leaves on any but the first two. */
export const DISMISS_ANSWER = { asked: 0, voteRunning: 1, leave: 2 } as const;

/** A player's vote, and the result of all votes. */
export const DISMISS_VOTE = { agree: 1, refuse: 2 } as const;

/** How a hand was won, the `nEndType` of its result. `DRAWN` is a hand without a winner. */
export const HU_ET = {
  NONE: 0,
  SELF: 1,
  DISCARD: 2,
  ROBKONG: 3,
  ROBFLOWER: 4,
  DRAWN: 5,
  HU_WAIT: 6,
} as const;

/** Why a player has to go; the card game numbers its reasons differently. `RS` is gold. */
export const KICK_REASON = {
  KICK_REASON_NONE: 0,
  KICK_REASON_NOT_READY: 1,
  KICK_REASON_RS_LOW_LIMIT: 2,
  KICK_REASON_RS_HIGH_LIMIT: 3,
  KICK_REASON_VS_LOW_LIMIT: 4,
  KICK_REASON_VS_HIGH_LIMIT: 5,
} as const;
