export const MAX_PLAYER = 4;

/** How a hand has ended. */
export const EndType = {
  EndType_None: 0,
  /** A player has escaped. */
  EndType_TaoPao: 1,
  EndType_ChaoDi: 2,
  /** The winners were out first and last. */
  EndType_PingKou: 3,
  /** First and third. */
  EndType_DanKou: 4,
  /** First and second. */
  EndType_ShuangKou: 5,
} as const;

export const ENUM_GAME_STEP = {
  ZW_GAME_STEP_NONE: 0,
  ZW_GAME_STEP_GAME_START: 1,
  ZW_GAME_STEP_INTERVENE_OPEN_CARD: 2,
  ZW_GAME_STEP_INTERVENE_FRIEND: 3,
  ZW_GAME_STEP_INTERVENE_HAND_CARD: 4,
  ZW_GAME_STEP_OPEN_CARD: 5,
  ZW_GAME_STEP_TAKE_CARD: 6,
  ZW_GAME_STEP_SWAP_SEAT: 7,
  ZW_GAME_STEP_SEND_FRIEND_CARD: 8,
  ZW_GAME_STEP_PLAY_CARD: 9,
  ZW_GAME_STEP_WIN_LOST: 10,
  ZW_GAME_STEP_ESCAPE_WIN_LOST: 11,
  ZW_GAME_STEP_MAKE_CARD: 12,
} as const;

export { ENUM_PLAYER_STATE } from '#games/common/model/frame/frameValues';

/** The artwork on the back of a seat's cards; 0 is the plain one. */
export const CARD_BACK_TYPE = {
  TYPE_0: 0,
  TYPE_1: 1,
  TYPE_2: 2,
  TYPE_3: 3,
  TYPE_4: 4,
  TYPE_5: 5,
  TYPE_6: 6,
  TYPE_7: 7,
  TYPE_8: 8,
} as const;

const CARD_BACK_PROPS: Readonly<Record<number, number | undefined>> = {
  120339: CARD_BACK_TYPE.TYPE_1,
  120340: CARD_BACK_TYPE.TYPE_2,
  120188: CARD_BACK_TYPE.TYPE_2,
  120341: CARD_BACK_TYPE.TYPE_3,
  120353: CARD_BACK_TYPE.TYPE_4,
  120371: CARD_BACK_TYPE.TYPE_5,
  120386: CARD_BACK_TYPE.TYPE_6,
  120392: CARD_BACK_TYPE.TYPE_7,
  120394: CARD_BACK_TYPE.TYPE_8,
};

export const NORMAL = {
  GAMEID: 42038,
  MAX_PLAYER_CARD_COUNT: 27,
  CARD_BACK_PROPS,
} as const;
