/** Where the player is. */
export const SCENE_STATUS = {
  NONE: -1,
  LOGIN_HALL: 0,
  SHOW_RESULT_UI: 1,
  ROOM_LIST: 2,
  PLAY_GAME: 3,
  GAME_BACK_HALL: 4,
  QIUCK_GAME: 5,
} as const;

/** Steps of the login. Each is the number of its text in `login_flow_info`. */
export const LOGIN_ENUM = {
  NONE: -1,
  CLICK_PRIVATE_BTN: 1,
  LOGIN_SAFE: 2,
  LOGIN_IOS: 5,
  LOGIN_WX: 8,
  LOGIN_ACCOUNT: 11,
  LOGIN_GUEST: 14,
  LOGIN_THREE: 17,
  REAL_NAME_SHOW: 20,
  REAL_NAME_CLICK_SUBMIT: 21,
  REAL_NAME_SUBMIT_FAIL: 22,
  REAL_NAME_SUBMIT_SUCCESS: 23,
} as const;

/** Numbers under which the receiver knows the kinds of client. */
export const AnalyticsClientType = {
  Android: 1,
  iOS: 2,
  WinPhone: 3,
  AIR: 4,
  Android_TV: 5,
  Win32: 6,
  WinPC: 11,
  WEB: 12,
  android: 21,
  android_pad: 22,
  iphone: 23,
  ipad: 24,
  android_tv: 25,
  pc: 26,
} as const;
