import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';

export interface BoxOptions {
  ok?: () => void;
  cancel?: () => void;
  okText?: string;
  /** The box stays above whatever opens after it. */
  pinned?: boolean;
}

function open(
  box: 'messageBox1' | 'messageBox2',
  text: string,
  { ok, cancel, okText, pinned }: BoxOptions,
): void {
  const chain = pfbm
    .async()
    .ui(box)
    .show()
    .callFun(['messageBoxLayer'], 'setContent', text, ok, cancel, { btnOkText: okText })
    .playAnimation();
  if (pinned) chain.top();
  else chain.autoTop();
}

/** The lobby's box with one button. */
export const showNotice = (text: string, options: BoxOptions = {}): void =>
  open('messageBox1', text, options);

/** The lobby's box with two buttons. */
export const showQuestion = (text: string, options: BoxOptions = {}): void =>
  open('messageBox2', text, options);

type Toast = 'messageSimpleBox' | 'messageSimpleBox2';

/** A text that goes by itself, after 3 seconds unless the caller says otherwise. */
export function showToast(text: string, seconds?: number, box: Toast = 'messageSimpleBox'): void {
  pfbm.async().ui(box, '', SceneName.hall).show().callFun('setContent', text, seconds).autoTop();
}
