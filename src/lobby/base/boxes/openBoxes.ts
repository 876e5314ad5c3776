import { pfbm } from '#framework/ui/pfbm';
import type { ButtonInfo, Callback } from './messageBoxLayer';

function open(
  box: 'messageBox1' | 'messageBox2',
  text?: string,
  ok?: Callback,
  cancel?: Callback,
  buttons?: ButtonInfo,
): void {
  pfbm
    .async()
    .ui(box)
    .show()
    .callFun(['messageBoxLayer'], 'setContent', text, ok, cancel, buttons)
    .playAnimation()
    .autoTop();
}

/** Tells the player something, above everything else. */
export const showMessage = (text?: string, ok?: Callback, cancel?: Callback, buttons?: ButtonInfo): void =>
  open('messageBox1', text, ok, cancel, buttons);

/** Asks the player a question with two answers. */
export const askPlayer = (text: string, yes?: Callback, no?: Callback, buttons?: ButtonInfo): void =>
  open('messageBox2', text, yes, no, buttons);

/** A short text that goes by itself, after 3 seconds unless the caller says otherwise. */
export const showToast = (text: string, seconds?: number): void => {
  pfbm
    .async()
    .ui('messageSimpleBox', '', 'hall')
    .show()
    .callFun(['messageSimpleBox'], 'setContent', text, seconds)
    .autoTop();
};
