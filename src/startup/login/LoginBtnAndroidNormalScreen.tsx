/*
 * Offers guest, WeChat and account login side by side, each button calling its method on
 * LoginBtn_Android_Normal. Each also names a mark, which LoginButton turns into a badge that is
 * hidden at first.
 */
import { calls } from '#engine';
import { LoginButton, LoginPanelScreen } from './LoginPanelScreen';
import { LoginBtn_Android_Normal } from './loginPanels';

export default (
  <LoginPanelScreen view={LoginBtn_Android_Normal}>
    <LoginButton
      kind="gold"
      text="游客登录"
      on={calls<LoginBtn_Android_Normal>('guestLogin')}
      mark="ZW_LastLogin_Identify"
    />
    <LoginButton
      name="wxLoginBtn"
      text="微信登录"
      on={calls<LoginBtn_Android_Normal>('wxLogin')}
      mark="ZW_LastLogin_WeiXin"
    />
    <LoginButton
      text="账号登录"
      on={calls<LoginBtn_Android_Normal>('accountLogin')}
      mark="ZW_LastLogin_Userid"
    />
  </LoginPanelScreen>
);
