import { Component, component, fields, Label, Node, RichText, type Touch } from '#engine';
import type { ButtonInfo, Callback } from '#framework/ui/boxes';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { recolour } from '#kit';
import { playClick } from '../data/soundConfig';

export type { ButtonInfo, Callback };

const EXCUSE = '系统开小差了，请稍后再试~';

/** A text with an OK and a cancel button. The same box is used again and again within a scene. */
@activeUIEmit(true)
@component('MessageBoxLayer')
export class MessageBoxLayer extends fields(Component, {
  btnClose: Node,
  btnOK: Node,
  imgBack: Node,
  content: Label,
  richText: RichText,
}) {
  okCallback: Callback = null;
  cancleCallback: Callback = null;
  bgCallback: Callback = null;

  override onLoad(): void {
    this.node.on('touch-end', this.onTapBeside, this);
  }

  override onEnable(): void {
    this.bgCallback = null;
  }

  setContent(
    text?: string | null,
    ok?: Callback,
    cancel?: Callback,
    buttons?: ButtonInfo | null,
    background?: Callback,
  ): void {
    this.content.text = text || EXCUSE;
    if (this.richText) this.richText.text = '';
    this.setContentBase(ok, cancel, buttons, background);
  }

  /** The text may have markup. */
  setRichText(text?: string | null, ok?: Callback, cancel?: Callback, buttons?: ButtonInfo | null): void {
    if (this.richText) this.richText.text = text ?? '';
    this.content.text = this.richText && text ? '' : EXCUSE;
    this.setContentBase(ok, cancel, buttons);
  }

  setBtnInfo({ btnOkText, btnCloseText }: ButtonInfo): void {
    if (btnOkText) caption(this.btnOK, btnOkText);
    if (btnCloseText) caption(this.btnClose, btnCloseText);
  }

  /** Hears what is sent to any box, so a sender shows the box that it means first. */
  override hears() {
    return { updateInfo: this.setContent.bind(this) };
  }

  onBtnOK(): void {
    this.answer(this.okCallback);
  }

  onBtnClose(): void {
    this.answer(this.cancleCallback);
  }

  private setContentBase(
    ok: Callback,
    cancel: Callback,
    buttons?: ButtonInfo | null,
    beside?: Callback,
  ): void {
    const { isCostly, noBlackBack, showCloseBtn, showOkBtn, ...captions } = buttons ?? {};
    this.okCallback = ok;
    this.cancleCallback = cancel;
    this.bgCallback = beside;
    if (noBlackBack === 1) this.imgBack.active = false;
    recolour(this.btnOK, isCostly ? 'red' : 'gold');
    this.btnOK.active = showOkBtn !== 0;
    this.btnClose.active = showCloseBtn !== 0;
    this.setBtnInfo({ btnOkText: '确定', btnCloseText: '取消' });
    this.setBtnInfo(captions);
  }

  private onTapBeside({ holder }: Touch): void {
    // A button has taken the tap.
    if (holder) return;
    if (this.bgCallback) this.answer(this.bgCallback);
    else playClick();
  }

  /** The callback may open the same box again. */
  private answer(callback: Callback): void {
    playClick();
    this.node.active = false;
    callback?.();
  }
}

function caption(button: Node, text: string): void {
  const label = button.getChildByName('Label')?.getComponent(Label);
  if (label) label.text = text;
}

declare module '#framework/uibus/views' {
  interface Views {
    messageBoxLayer: MessageBoxLayer;
  }
}
