export const Platform = {
  PC: 0,
  WX: 1,
  WEB: 2,
  ANDROID_MOBILE: 3,
  IOS_MOBILE: 4,
  /** The Windows desktop shell. */
  CEF: 5,
  /** The WeChat mini-game host. */
  WECHAT: 6,
  /** A host app's web view. */
  WEB_WV: 7,
  UNKNOW: 8,
} as const;
export type Platform = (typeof Platform)[keyof typeof Platform];

/** The platform of a build that names none. */
export const PLATFORM = Platform.WEB;
