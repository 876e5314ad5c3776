/*
 * Offers guest, WeChat, Apple and account login in one row, each button with a hidden badge for
 * the last way in.
 */
import { calls } from '#engine';
import { LoginButton, LoginPanelScreen } from './LoginPanelScreen';
import { LoginBtn_IOS_Shen } from './loginPanels';

/**
 * Narrower than the default 288 to fit four in a row: with gaps of 32 they take 4 × 250 + 3 × 32 =
 * 1096 instead of 1248.
 */
const size: [number, number] = [250, 88];

export default (
  <LoginPanelScreen view={LoginBtn_IOS_Shen}>
    <LoginButton
      size={size}
      kind="gold"
      text="游客登录"
      on={calls<LoginBtn_IOS_Shen>('guestLogin')}
      mark="ZW_LastLogin_Identify"
    />
    <LoginButton
      name="wxLoginBtn"
      size={size}
      text="微信登录"
      on={calls<LoginBtn_IOS_Shen>('wxLogin')}
      mark="ZW_LastLogin_WeiXin"
    />
    <LoginButton
      name="iosLoginBtn"
      size={size}
      text="苹果登录"
      on={calls<LoginBtn_IOS_Shen>('iosLogin')}
      mark="ZW_LastLogin_Apple"
    />
    <LoginButton
      size={size}
      text="账号登录"
      on={calls<LoginBtn_IOS_Shen>('accountLogin')}
      mark="ZW_LastLogin_Userid"
    />
  </LoginPanelScreen>
);
