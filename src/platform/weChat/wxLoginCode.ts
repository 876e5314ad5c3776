/** The steps of a login with WeChat. */
export const WxLoginCode = {
  loginSuccess: 0,
  /** WeChat knows the player but gives no code. */
  loginErr: 1,
  loginFail: 2,
  /** The player has let us read his profile before. */
  getSettingSuccess: 3,
  /** He has not; a button over the login button asks him. */
  getSettingNoting: 4,
  getSettingFail: 5,
  getUserInfoSucess: 6,
  getUserInfoFail: 7,
  tapSucess: 8,
  tapFail: 9,
} as const;
export type WxLoginCode = (typeof WxLoginCode)[keyof typeof WxLoginCode];
