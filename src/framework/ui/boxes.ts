import { page } from '#engine/assets/importChunk';
import { SceneName } from '../config/sceneName';
import { pfbm } from './pfbm';
import { hideWaiting } from './waiting';

export type Callback = (() => void) | null | undefined;

/** What a caller changes about the buttons. A button is hidden by 0 alone. */
export interface ButtonInfo {
  btnOkText?: string;
  /** Caption of the cancel button, where it has one. */
  btnCloseText?: string;
  showOkBtn?: number | boolean;
  showCloseBtn?: number | boolean;
  /** The OK button costs gold, or ends something, and is red. */
  isCostly?: boolean;
  /** 1 leaves the screen behind the box bright, for as long as the box exists. */
  noBlackBack?: number;
}

export interface BoxContent {
  text?: string;
  ok?: Callback;
  cancel?: Callback;
  buttons?: ButtonInfo;
  /** The box stays above whatever opens after it. */
  pinned?: boolean;
  /** Names a box of its own, which no other message takes. */
  own?: string;
}

/** The box with one button or with two, for the lobby and the tables alike. */
export function openBox(box: 'messageBox1' | 'messageBox2', content: BoxContent): void {
  const { text, ok, cancel, buttons, pinned, own } = content;
  const chain = pfbm
    .async()
    .ui(box, own)
    .show()
    .callFun(['messageBoxLayer'], 'setContent', text, ok, cancel, buttons)
    .playAnimation();
  if (pinned) chain.top();
  else chain.autoTop();
}

type Toast = 'messageSimpleBox' | 'messageSimpleBox2';

/** A short text that goes by itself, after 3 seconds unless the caller says otherwise. */
export function showToast(text: string, seconds?: number, box: Toast = 'messageSimpleBox'): void {
  pfbm.async().ui(box, '', SceneName.hall).show().callFun('setContent', text, seconds).autoTop();
}

pfbm.tellOfLoss = name => {
  // These two are the means of telling.
  if (name === 'messageSimpleBox' || name === 'waitingLayer') return;
  hideWaiting();
  showToast(page.isOutdated ? '游戏已更新，请重启后再试' : '加载失败，请检查网络后重试');
};
