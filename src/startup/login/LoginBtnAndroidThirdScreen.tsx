/*
 * Offers thirdLogin and guestLogin, and puts a notice button ahead of the age and repair buttons
 * in the corner. The age button keeps its default name age16, so `binds` leads the field age16Node
 * to it. Without a `mark`, neither login button gets a badge.
 */
import { calls } from '#engine';
import { SignButton } from '#kit';
import { LoginButton, LoginPanelScreen } from './LoginPanelScreen';
import { LoginBtn_Android_Third } from './loginPanels';

export default (
  <LoginPanelScreen
    view={LoginBtn_Android_Third}
    binds={{ age16Node: 'age16' }}
    corner={
      <SignButton
        name="noticeBtnVivo"
        icon="mail"
        text="公告"
        on={calls<LoginBtn_Android_Third>('onBtnNoticeVivo')}
      />
    }
  >
    <LoginButton
      name="thirdLoginBtn"
      kind="gold"
      text="登录游戏"
      on={calls<LoginBtn_Android_Third>('thirdLogin')}
    />
    <LoginButton name="youkeLoginBtn" text="游客登录" on={calls<LoginBtn_Android_Third>('guestLogin')} />
  </LoginPanelScreen>
);
