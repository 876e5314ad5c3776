/*
 * The shared login screen for LoadingUI_DVSK, with its own hint and no extra children.
 */
import { LoginScreen } from './LoginScreen';
import { LoadingUI_DVSK } from './loadingUI_DVSK';

export default (
  <LoginScreen
    view={LoadingUI_DVSK}
    hint="请先<color=#FFC94D>勾选</color>同意隐私政策和用户协议，才能进入游戏！"
  />
);
