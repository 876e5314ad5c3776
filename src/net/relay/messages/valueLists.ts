/** What the numbers in the relay's messages mean; each message class offers its own as `ENUM`. */

export const MSG_BOX = {
  FLAG: { SIMPLE: 0, COMPLEX: 1 },
  BTNFLAG: {
    MBMB_OK: 0,
    MBMB_OKCANCEL: 1,
    MBMB_ABORTRETRYIGNORE: 2,
    MBMB_YESNOCANCEL: 3,
    MBMB_YESNO: 4,
    MBMB_RETRYCANCEL: 5,
  },
  ICONFLAG: { MBMB_ICONHAND: 16, MBMB_ICONQUESTION: 32, MBMB_ICONEXCLAMATION: 48, MBMB_ICONASTERISK: 64 },
  COLOUR: { BLACK: 0, BLUE: 0x0000ff, GREEN: 0x008000, RED: 0xff0000, YELLOW: 0xffff00 },
  ACTION: { QUIT: 0, IE: 1, DIALOG: 2, CHATFRAME: 3 },
} as const;

export const CLIENT_VER = {
  FLAG: { SUCCESS: 0, SHOW_MESSAGE_OK: 1, SHOW_MESSAGE_MUSTUPDATE: 2, SHOW_MESSAGE_OLDSVR: 3 },
} as const;

export const PLAYER_CONNECT = {
  FLAG: {
    SUCCEED: 0,
    ERRROOMID: 1,
    NOUSER: 2,
    ERRUSER: 3,
    ERRSTEP: 4,
    ERRUUID: 5,
    ERRSTATE: 6,
    HASTUOGUAN: 7,
    LIMITED: 8,
  },
} as const;

export const PLAYER_ACT = {
  ACTION: {
    SITDOWN: 1,
    STANDUP: 2,
    READY: 3,
    SEEGAME: 4,
    CHANGETOSTART: 5,
    CHANGETOSEEGAME: 6,
    CHANGESEAT: 7,
    LEAVEROOM: 8,
  },
} as const;

export const CHAT = {
  CHANNEL: { USER: 0, TABLE: 1, ROOM: 2, SERVER: 3, GAME: 4, All: 5 },
  COLORTYPE: {
    CT_COMMON: 0,
    CT_VIP: 1,
    CT_INFO: 2,
    CT_ERROR: 3,
    CT_WARNING: 4,
    CT_MANAGE_1: 5,
    CT_MANAGE_2: 6,
    CT_MANAGE_3: 7,
    CT_AD_1: 8,
    CT_AD_2: 9,
    CT_AD_3: 10,
    CT_SYSTEM_1: 11,
    CT_SYSTEM_2: 12,
    CT_SYSTEM_3: 13,
    CT_OTHER: 14,
  },
} as const;

export const SR = {
  FLAG: {
    SUCCESS: 0,
    DBERR: 1,
    GAMETABLENOTFIND: 2,
    DBCONNNOTFIND: 3,
    NOTSUPPORT: 20,
    SERVING: 21,
    SHOULDSTAND: 22,
  },
} as const;
