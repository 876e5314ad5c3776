import { TK_ID } from '#framework/analytics/ids';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { LoginManager } from '#session/login/index';
import { LOGIN_ELSEWHERE } from '#session/login/refusals';
import { reportLogin } from '#session/login/reportLogin';
import { askPlayer, hideWaiting, showMessage, showWaiting } from '../account/prompts';

// The bus keeps these listeners after the login scene has gone. The lobby then has its own.

const isAtLogin = (): boolean => getSceneName() === SceneName.loading;

/** The lobby link has been lost; `tries` counts the attempts before this one. */
export function reConnect(success: boolean, isLast: boolean, tries: number): void {
  if (!isAtLogin()) return;
  if (success || (isLast && tries)) hideWaiting();
  else showWaiting(`尝试第${tries + 1}次重连中`);
  if (!success && isLast && tries)
    askPlayer('请检查您的网络状态,再尝试重新连接.', () => void LoginManager.getInstance().reLogin());
  const id = success ? TK_ID.ZW_TK_EVENT_LOADING_RELINK_SUCCESS : TK_ID.ZW_TK_EVENT_LOADING_RELINK;
  reportLogin(id, `loading界面重连${tries}`);
}

export function otherLogin(): void {
  if (!isAtLogin()) return;
  hideWaiting();
  showMessage(LOGIN_ELSEWHERE);
}
