import { Component, component, fields, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';

/** Stands among a table's buttons, and brings back the gift that the player has declined. */
@activeUIEmit
@component('BankruptBtn')
export class BankruptBtn extends fields(Component, { button: Node }) {
  private whenPressed?: () => void;

  override onDisable(): void {
    this.showBankruptBtn(false);
    this.whenPressed = undefined;
  }

  override hears() {
    return {
      showBankruptBtn: this.showBankruptBtn.bind(this),
      hideBankruptBtn: (): void => this.showBankruptBtn(false),
      setBtnCallBack: (pressed: () => void): void => {
        this.whenPressed = pressed;
      },
    };
  }

  showBankruptBtn(isShown: boolean): void {
    this.button.active = isShown;
  }

  onBtnBankrupt(): void {
    if (!this.whenPressed) return;
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_TOUCH_BANKRUPT, '点击破产礼包按钮');
    this.whenPressed();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    bankruptBtn: BankruptBtn;
  }
}
