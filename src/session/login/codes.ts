/** How a player logs in: picks the component that does it. */
export const LoginType = {
  none: 0,
  account: 1,
  wechat: 2,
  wxMiniGame: 3,
  session: 4,
  identify: 5,
  vkr: 6,
  sessionMD5: 12,
} as const;
export type LoginType = (typeof LoginType)[keyof typeof LoginType];

/** How the login request proves who the player is: its `usertype`. */
export const UserType = {
  /** Account and password as the player typed them. */
  userid: 0,
  /** Account and password. */
  ptid: 1,
  /** A guest: the device id alone. */
  identify: 5,
  /** A session of the partner platform, or a signed WeChat code. */
  vkr: 6,
  /** The session of an earlier login. */
  session: 7,
  /** Player number and session digest, handed over by an older package of the app. */
  sessionMD5: 12,
} as const;
export type UserType = (typeof UserType)[keyof typeof UserType];

export const ClientType = { pc: 0, tv: 1, mobile: 2, web: 3 } as const;

/** Whether a signed WeChat code brings the player's profile along. */
export const WXAuthType = { auth: 0, no_auth: 1 } as const;
export type WXAuthType = (typeof WXAuthType)[keyof typeof WXAuthType];
