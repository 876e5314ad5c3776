import { type BoxContent, type ButtonInfo, openBox } from '#framework/ui/boxes';

export { showToast } from '#framework/ui/boxes';

export interface BoxOptions extends Pick<BoxContent, 'pinned'>, Pick<ButtonInfo, 'isCostly'> {
  ok?: () => void;
  cancel?: () => void;
  okText?: string;
}

const opener =
  (box: 'messageBox1' | 'messageBox2') =>
  (text: string, { okText, isCostly, ...options }: BoxOptions = {}): void =>
    openBox(box, { ...options, text, buttons: { btnOkText: okText, isCostly } });

/** The lobby's box with one button. */
export const showNotice = opener('messageBox1');

/** The lobby's box with two buttons. */
export const showQuestion = opener('messageBox2');
