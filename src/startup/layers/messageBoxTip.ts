import { Component, component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { titleWidth } from '#kit';

export interface MessageOptions {
  /** A fixed set of buttons, see `buttonsOf`; any other value leaves the choice to the next fields. */
  style?: number;
  showCancelBtn?: boolean;
  showCloseBtn?: boolean;
  /** 1 leaves the screen behind the box bright. */
  noBlackBack?: number;
  btnOkText?: string;
  /** Caption of the cancel button. */
  btnCloseText?: string;
  titleText?: string;
}

type Callback = (() => void) | null;

/** Whether there is a cancel and a close button. OK is always there. */
const buttonsOf: Record<number, [cancel: boolean, close: boolean]> = {
  1: [false, false],
  2: [true, false],
  3: [true, true],
  4: [false, true],
};

/** A text with up to three buttons. The box is used again within a scene, and keeps the captions that no caller changes. */
@activeUIEmit
@component('MessageBoxTip')
export class MessageBoxTip extends fields(Component, {
  content: Label,
  okBtn: Node,
  cancelBtn: Node,
  closeBtn: Node,
  imgBack: Node,
  title1: Node,
  title2: Node,
}) {
  okCallback: Callback = null;
  cancleCallback: Callback = null;

  setContent(
    text = '',
    okCallback: Callback = null,
    cancelCallback: Callback = null,
    options: MessageOptions = {},
  ): void {
    const { style = 0, btnCloseText, showCancelBtn = !!btnCloseText, showCloseBtn = false } = options;
    this.content.text = text;
    this.okCallback = okCallback;
    this.cancleCallback = cancelCallback;
    const fixed = buttonsOf[style];
    [this.cancelBtn.active, this.closeBtn.active] = fixed ?? [showCancelBtn, showCloseBtn];
    if (!fixed && options.noBlackBack === 1) this.imgBack.active = false;
    this.setBtnInfo(options);
  }

  setBtnInfo({ btnOkText, btnCloseText, titleText }: MessageOptions = {}): void {
    if (btnOkText) labelOf(this.okBtn).text = btnOkText;
    if (btnCloseText) labelOf(this.cancelBtn).text = btnCloseText;
    this.title1.active = !titleText;
    this.title2.active = !!titleText;
    if (!titleText) return;
    labelOf(this.title2).text = titleText;
    this.title2.width = titleWidth(titleText);
  }

  onOkBtnCB(): void {
    this.close('确定', this.okCallback);
  }

  onCancelBtnCB(): void {
    this.close('取消', this.cancleCallback);
  }

  onBtnClose(): void {
    this.close('关闭');
  }

  override hears() {
    return { updateInfo: this.setContent.bind(this), updateBtnInfo: this.setBtnInfo.bind(this) };
  }

  /** The callback may open the box again. */
  private close(button: string, callback: Callback = null): void {
    console.log(`点击了${button}`);
    this.node.active = false;
    callback?.();
  }
}

const labelOf = (node: Node): Label => node.getComponentInChildren(Label) as Label;

declare module '#framework/uibus/views' {
  interface Views {
    messageBoxTip: MessageBoxTip;
  }
}
