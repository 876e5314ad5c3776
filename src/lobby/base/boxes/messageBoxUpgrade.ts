import { component, fields, Label } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { Closable } from '#framework/views/closable';
import type { Callback } from './messageBoxLayer';

/** Shows the account and the password that the player has from now on. */
@activeUIEmit
@component('MessageBoxUpgrade')
export class MessageBoxUpgrade extends fields(Closable, {
  labelAccount: Label,
  labelPassword: Label,
  content: Label,
}) {
  okCallback: Callback = null;
  strAccount = '';
  strPassword = '';

  setContent(text?: string | null, account?: string | null, password?: string | null, ok?: Callback): void {
    this.strAccount = account ?? '';
    this.strPassword = password ?? '';
    this.okCallback = ok;
    this.content.text = text ?? '';
    this.labelAccount.text = `新账号：${this.strAccount}`;
    this.labelPassword.text = `新密码：${this.strPassword}`;
  }

  override hears() {
    return { setContent: this.setContent.bind(this) };
  }

  onBtnCopyAccount(): void {
    Util.copyToClipboard(this.strAccount);
  }

  onBtnCopyPassword(): void {
    Util.copyToClipboard(this.strPassword);
  }

  onBtnOK(): void {
    this.onBtnClose();
    this.okCallback?.();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    messageBoxUpgrade: MessageBoxUpgrade;
  }
}
