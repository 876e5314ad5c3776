import { SceneName } from '#framework/config/index';
import { pfbm } from '#framework/ui/pfbm';

// The login scene has boxes of its own, which the lobby's would otherwise stand in for once they are loaded.

const inLogin = (ui: string) => pfbm.async().ui(ui, '', SceneName.loading);

const openBox = (ui: string, ...content: unknown[]): void =>
  void inLogin(ui)
    .show()
    .callFun(['messageBoxLayer'], 'setContent', ...content)
    .autoTop();

export const showMessage = (text: string): void => openBox('messageBox1', text);

/** A refusal changes nothing. */
export const askPlayer = (text: string, onYes: () => void): void => openBox('messageBox2', text, onYes);

export function showWaiting(text: string): void {
  inLogin('waitingLayer').show().callFun('onResetText', text).autoTop();
}

export function hideWaiting(): void {
  inLogin('waitingLayer').hide();
}
