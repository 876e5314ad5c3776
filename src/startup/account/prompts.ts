import { SceneName } from '#framework/config/index';
import type { UIName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';

// The login scene has boxes of its own, which the lobby's would otherwise stand in for once they are loaded.

const inLogin = <Name extends UIName>(ui: Name) => pfbm.async().ui(ui, '', SceneName.loading);

const openBox = (ui: 'messageBox1' | 'messageBox2', text: string, onYes?: () => void): void =>
  void inLogin(ui).show().callFun(['messageBoxLayer'], 'setContent', text, onYes).autoTop();

export const showMessage = (text: string): void => openBox('messageBox1', text);

/** A refusal changes nothing. */
export const askPlayer = (text: string, onYes: () => void): void => openBox('messageBox2', text, onYes);

export function showWaiting(text: string): void {
  inLogin('waitingLayer').show().callFun('onResetText', text).autoTop();
}

export function hideWaiting(): void {
  inLogin('waitingLayer').hide();
}
