import { type ButtonInfo, type Callback, openBox, showToast } from '#framework/ui/boxes';
import { pfbm } from '#framework/ui/pfbm';
import type { MessageOptions } from '#startup/layers/messageBoxTip';

export { showToast };

/** A word of success, on the second kind of toast. */
export const showNote = (text: string, seconds = 1): void => showToast(text, seconds, 'messageSimpleBox2');

export const USED = '使用成功!';

/** Tells the player something, above everything else. */
export const showMessage = (text?: string, ok?: Callback, cancel?: Callback, buttons?: ButtonInfo): void =>
  openBox('messageBox1', { text, ok, cancel, buttons });

/** The same with a rich text, into which nothing from outside may go. */
export function showRichMessage(richText: string, ok?: Callback): void {
  pfbm
    .async()
    .ui('messageBox1')
    .show()
    .callFun(['messageBoxLayer'], 'setRichText', richText, ok)
    .playAnimation()
    .autoTop();
}

/** Tells why a service has refused, also when it has not said. */
export const showFailure = ({ message }: { message?: string }): void =>
  showMessage(message || '未知错误~请稍后再试');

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
