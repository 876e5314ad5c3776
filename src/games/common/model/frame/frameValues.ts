/** Where a message box appears; bits. */
export const SHOWMETHOD = {
  SM_DIALOG: 1,
  SM_FLOAT: 2,
  SM_CHAT: 4,
  SM_LINK: 8,
  SM_PAGE: 16,
  SM_TALK: 32,
  SM_TIP: 64,
} as const;

export const PLAYACTION = { PA_NORMAL: 0, PA_QUIT: 1 } as const;

/** The buttons that start a hand; bits. */
export const BTN = { BTN_START: 1, BTN_MATCH: 2 } as const;

export const EndGameType = {
  endGameType_Null: 0,
  endGameType_Forc: 1,
  endGameType_Normal: 2,
  endGameType_Count: 3,
} as const;

/** How a player answers the others' queries. */
export const ACTION_SETUP = { RAS_ALL_NO: 0, RAS_ALL_YES: 1, RAS_ALL_ASK: 2 } as const;

export const AD_TYPE = { ADURL: 0, ADTOP: 1, ADGAME: 2 } as const;

/** The columns of a list of players. */
export const ShowItem = {
  SI_BRANDID: 0,
  SI_NUMBERID: 1,
  SI_NICKNAME: 2,
  SI_SEX: 3,
  SI_VIPID: 4,
  SI_BANKRICH: 5,
  SI_RIGHT: 6,
  SI_CHARM: 7,
  SI_CONTRIBUTION: 8,
  SI_YUANBAO: 9,
  SI_FAMILY: 10,
  SI_FAMILYDATEPOWER: 11,
  SI_FACEID: 12,
  SI_PLAYTYPESCORE: 13,
  SI_GAMEMONEY: 14,
  SI_GAMESCORE: 15,
  SI_GAMEDOU: 16,
  SI_GAMEEXP: 17,
  SI_WIN: 18,
  SI_LOSE: 19,
  SI_DRAW: 20,
  SI_ESCAPE: 21,
  SI_STATE: 22,
  SI_SEAT: 23,
  SI_CLIENTENTERED: 24,
  SI_IP: 25,
  SI_IPNAME: 26,
  SI_NETSPEED: 27,
  SI_CLIENTTYPE: 28,
  SI_HARDWAREFLAG: 29,
  SI_ROBOT: 30,
  SI_ANONYMITY: 31,
  SI_MONEYTITLE: 32,
  SI_SCORETITLE: 33,
  SI_EXPTITLE: 34,
  SI_ROUNDCOUNT: 35,
  SI_PLAYSTATE: 36,
  SI_FRIEND: 37,
  SI_FOLLOW: 38,
  SI_WIN_PRO: 39,
  SI_LOSE_PRO: 40,
  SI_DRAW_PRO: 41,
  SI_ESCAPE_PRO: 42,
  SI_SEE_NICKNAME: 43,
  SI_COUNT: 44,
  SI_TOTAL: 64,
} as const;

/** What the text of a `msgCommonString` is at a mahjong table. */
export const TypeEnum = { headurl: 1, gps: 2, chat: 3, charm: 4 } as const;

/** The `nState` of a player. Who is `SEEING` looks on. */
export const UserState = {
  US_STAND: 0,
  US_SITDOWN: 1,
  US_READY: 2,
  US_START: 3,
  US_GAMING: 4,
  US_SEEING: 5,
  US_CNT: 6,
} as const;

/** The `nPlayState` of a player. */
export const ENUM_PLAYER_STATE = {
  ZW_PLAYER_STATE_NULL: 0,
  ZW_PLAYER_STATE_WAIT: 1,
  ZW_PLAYER_STATE_READY: 2,
  ZW_PLAYER_STATE_PLAYING: 3,
  ZW_PLAYER_STATE_ESCAPE: 4,
  ZW_PLAYER_STATE_EXITEARLY: 5,
  ZW_PLAYER_STATE_COUNT: 6,
} as const;
