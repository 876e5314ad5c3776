export const ENUM_GAME_STEP = {
  GAME_STEP_NONE: 0,
  GAME_STEP_START_GAME: 1,
  GAME_STEP_ANTE: 2,
  GAME_STEP_SPECF_MAH: 3,
  GAME_STEP_THROW_CHIP_1: 4,
  GAME_STEP_THROW_CHIP_2: 5,
  GAME_STEP_TAKE_FIRST: 6,
  GAME_STEP_THROW_CHIP_3: 7,
  GAME_STEP_OPEN_MAH: 8,
  GAME_STEP_FIRST_REPLACE: 9,
  GAME_STEP_PLAY_MAH: 10,
  GAME_STEP_WIN_LOST: 11,
  GAME_STEP_END_GAME: 12,
  GAME_STEP_COUNT: 13,
  GAME_STEP_USER: 100,
} as const;

export const isHandRunning = (step: number): boolean =>
  step >= ENUM_GAME_STEP.GAME_STEP_START_GAME && step < ENUM_GAME_STEP.GAME_STEP_WIN_LOST;

/** The `nFlag` of a hand's start; only a new hand is dealt before the player's eyes. */
export const START_FLAG = { newHand: 0, resumed: 1 } as const;

/** What has happened in a turn; the table keeps a stack of these. */
export const ENUM_MAH_STEP = {
  MAH_STATE_NONE: 0,
  MAH_STATE_REPLACE: 1,
  MAH_STATE_PLAY: 2,
  MAH_STATE_TAKE: 3,
  MAH_STATE_CHOW: 4,
  MAH_STATE_PUNG: 5,
  MAH_STATE_MKONG: 6,
  MAH_STATE_CKONG: 7,
  MAH_STATE_TKONG: 8,
  MAH_STATE_MAHJONG: 9,
  MAH_STATE_TWAIT: 10,
  MAH_STATE_CWAIT: 11,
  MAH_STATE_PWAIT: 12,
  MAH_STATE_HU_WAIT: 13,
  MAH_STATE_END: 14,
} as const;

export const isKongState = (state: number): boolean =>
  state >= ENUM_MAH_STEP.MAH_STATE_MKONG && state <= ENUM_MAH_STEP.MAH_STATE_TKONG;

/** The bits of what a seat may do now. `CANCEL` is to pass, `PLAY` to discard, `HU` to win. */
export const ENUM_ACTION_POWER = {
  POWER_ID_NONE: 0,
  POWER_ID_CANCEL: 1,
  POWER_ID_PLAY: 2,
  POWER_ID_CHOW: 4,
  POWER_ID_PUNG: 8,
  POWER_ID_HU: 16,
  POWER_ID_MKONG: 32,
  POWER_ID_CKONG: 64,
  POWER_ID_TKONG: 128,
  POWER_ID_TWAIT: 256,
  POWER_ID_CWAIT: 512,
  POWER_ID_PWAIT: 1024,
  POWER_ID_REPLACE: 2048,
} as const;

export const KONG_POWERS =
  ENUM_ACTION_POWER.POWER_ID_MKONG | ENUM_ACTION_POWER.POWER_ID_CKONG | ENUM_ACTION_POWER.POWER_ID_TKONG;

/** Whether a set of bits holds this one. */
export const getActPower = (bits: number, bit: number): boolean => (bits & bit) !== 0;

/** The bits of what a seat may pick in a specified deal; `REQ` lets it ask to pick. */
export const ENUM_SPECF_POWER = {
  SPECF_POWER_ID_NONE: 0,
  SPECF_POWER_ID_HAND: 1,
  SPECF_POWER_ID_DANFANG: 2,
  SPECF_POWER_ID_WALL: 4,
  SPECF_POWER_ID_REQ: 8,
} as const;

export const ENUM_PROP_TYPE = {
  TYPE_PROP_HEART: 0,
  TYPE_PROP_BOMB: 1,
  TYPE_PROP_TEA: 2,
  TYPE_PROP_ROSE: 3,
  TYPE_PROP_TOMATO: 4,
  TYPE_PROP_COUNT: 5,
} as const;

/** A seat's voice. `NORMAL` is Mandarin. */
export const ENUM_DIALECT_TYPE = {
  TYPE_NONE: 0,
  TYPE_DIALECT_MAN: 1,
  TYPE_DIALECT_WOMAN: 2,
  TYPE_NORMAL_MAN: 3,
  TYPE_NORMAL_WOMAN: 4,
  TYPE_DIALECT_MAN_OLD: 5,
  TYPE_DIALECT_WOMAN_OLD: 6,
} as const;

/** The white dragon is wild, or a tile is turned up and the white dragon stands for its face. */
export const ENUM_JOKER_TYPE = {
  TYPE_JOKER_BAI: 0,
  TYPE_JOKER_SEL: 1,
} as const;
