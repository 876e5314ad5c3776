import { restartClient } from '#engine';
import { page } from '#engine/assets/importChunk';
import { SceneName } from '#framework/config/index';
import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';

// The login scene has boxes of its own, which the lobby's would otherwise stand in for once they are loaded.

const inLogin = <Name extends UIName>(ui: Name) => pfbm.async().ui(ui, '', SceneName.loading);

const openBox = (ui: 'messageBox1' | 'messageBox2', text: string, onYes?: () => void): void =>
  void inLogin(ui).show().callFun(['messageBoxLayer'], 'setContent', text, onYes).autoTop();

export const showMessage = (text: string): void => openBox('messageBox1', text);

/** A refusal changes nothing. */
export const askPlayer = (text: string, onYes: () => void): void => openBox('messageBox2', text, onYes);

export function showWaiting(text: string, seconds?: number, onExpiry?: () => void): void {
  inLogin('waitingLayer')
    .show()
    .callFun('onResetText', text, seconds)
    .callFun('setExpiry', onExpiry)
    .autoTop();
}

/** Seconds for the gateway, or for a player who confirms his login in another app. */
const LOGIN_PATIENCE = 30;

/** Covers the login scene until the lobby opens or the login fails. */
export const waitForLogin = (): void =>
  showWaiting('正在登录中...', LOGIN_PATIENCE, () => showMessage('登录超时，请稍后重试'));

/** What is left of the wait is for the lobby, however long that takes to load. */
export const loginAnswered = (): void => UIEmit.emit('waitingLayer', 'setExpiry');

export function hideWaiting(): void {
  inLogin('waitingLayer').hide();
}

/** Tells of a failure that another try may mend. Without a caption for it there is no way around that try. */
export function offerRetry(
  text: string,
  again: () => void,
  btnOkText = '重试',
  cancel?: { text: string; chosen: () => void },
): void {
  const buttons = { btnOkText, btnCloseText: cancel?.text };
  // However often an outdated page tries, its code comes no more.
  const mend = page.isOutdated ? restartClient : again;
  pfbm
    .async()
    .ui('messageBoxTip')
    .show()
    .callFun('setContent', text, mend, cancel?.chosen ?? null, buttons)
    .autoTop();
}
