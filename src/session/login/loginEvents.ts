import { addEventNames } from '#framework/events/eventTarget';
import { MEvents } from '#framework/events/moduleEvent';

/** The bus of the login, and the owner of its listeners on the connections. */
export const ModuleName = 'loginModule';

export const EventName = {
  /** Every step of a reconnect. */
  RE_CONNECT_UI: 'RE_CONNECT_UI',
  /** The account has logged in elsewhere. */
  OTHER_LOGIN: 'OTHER_LOGIN',
  /** The partner platform has taken the data of a WeChat web login. */
  UPDATE_HEAD_URL: 'UPDATE_HEAD_URL',

  // The steps of a WeChat mini-game login: WeChat's own login,
  WX_LOGIN_SUCCESS: 'WX_LOGIN_SUCCESS',
  WX_LOGIN_FAIL: 'WX_LOGIN_FAIL',
  /** It succeeded, but without a code. */
  WX_LOGIN_ERROR: 'WX_LOGIN_ERROR',
  // the authorisation that the player may have given earlier,
  WX_SETTING_SUCCESS: 'WX_SETTING_SUCCESS',
  WX_SETTING_FAIL: 'WX_SETTING_FAIL',
  WX_SETTING_NOTING: 'WX_SETTING_NOTING',
  // the one that he gives now,
  WX_AUTH_SUCCESS: 'WX_AUTH_SUCCESS',
  WX_AUTH_FAIL: 'WX_AUTH_FAIL',
  // and his profile.
  WX_USERINFO_FAIL: 'WX_USERINFO_FAIL',
} as const;

/** How an attempt to reconnect stands. */
export interface ReconnectNotice {
  success: boolean;
  /** No further attempt follows. */
  isLast: boolean;
  /** The attempts before this one. */
  rConnetTimes: number;
  /** Why the server refuses the player; he has to go back to the login scene. */
  tip?: string;
  isBackLoginLayer?: boolean;
}

export type LoginEvents = Record<Exclude<keyof typeof EventName, 'RE_CONNECT_UI'>, []> & {
  RE_CONNECT_UI: [notice: ReconnectNotice];
};

addEventNames(EventName);

export const loginBus = MEvents.Module<LoginEvents>(ModuleName);
