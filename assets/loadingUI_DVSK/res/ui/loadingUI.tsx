/*
 * Gives `LoginScreen` the DVSK view and a hint with colour markup.
 */
import { LoadingUI_DVSK } from '#startup/login/loadingUI_DVSK';
import { LoginScreen } from '#startup/login/screens';

export default (
  <LoginScreen
    view={LoadingUI_DVSK}
    hint="请先<color=#FFC94D>勾选</color>同意隐私政策和用户协议，才能进入游戏！"
  />
);
