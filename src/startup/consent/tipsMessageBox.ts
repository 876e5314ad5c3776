import { Button, component, fields, RichText } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { ClausePage, showClause, showUserAgreement } from './agreements';

type Callback = (() => void) | null;

/** Tells what follows from a refusal. OK stays with it, close goes back. */
@activeUIEmit
@component('tipsMessageBox')
export class tipsMessageBox extends fields(Closable, {
  btnClose: Button,
  btnOK: Button,
  content: RichText,
}) {
  okCallback: Callback = null;
  cancleCallback: Callback = null;

  setContent(text = '', okCallback: Callback = null, cancelCallback: Callback = null): void {
    this.content.text = text;
    this.okCallback = okCallback;
    this.cancleCallback = cancelCallback;
    this.btnOK.node.active = true;
  }

  override hears() {
    return { updateInfo: this.setContent.bind(this) };
  }

  onBtnOk(): void {
    console.log('点击了确定');
    this.close();
    this.okCallback?.();
  }

  override onBtnClose(): void {
    console.log('点击了关闭');
    super.onBtnClose();
    this.cancleCallback?.();
  }

  onBtnPrivacy(): void {
    showClause(ClausePage.privacy);
  }

  onBtnProtoco(): void {
    showUserAgreement();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    tipsMessageBox: tipsMessageBox;
  }
}
