import { type ButtonInfo, type Callback, openBox } from '#framework/ui/boxes';
import { pfbm } from '#framework/ui/pfbm';
import type { MessageOptions } from '#startup/layers/messageBoxTip';

export { showToast } from '#framework/ui/boxes';

/** Tells the player something, above everything else. */
export const showMessage = (text?: string, ok?: Callback, cancel?: Callback, buttons?: ButtonInfo): void =>
  openBox('messageBox1', { text, ok, cancel, buttons });

/** Asks the player a question with two answers. */
export const askPlayer = (text: string, yes?: Callback, no?: Callback, buttons?: ButtonInfo): void =>
  openBox('messageBox2', { text, ok: yes, cancel: no, buttons });

/** The box whose title and buttons the caller names. */
export function showTip(
  text: string,
  options: MessageOptions,
  ok: Callback = null,
  cancel: Callback = null,
): void {
  pfbm.async().ui('messageBoxTip').show().callFun('setContent', text, ok, cancel, options).autoTop();
}

export const OK_OR_CANCEL: MessageOptions = { btnOkText: '确定', btnCloseText: '取消' };
