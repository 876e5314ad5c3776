import { component, fields, localStore, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { ViewBase } from '#framework/views/viewBase';

const KEY = 'skipCustomerServiceTip';

/** Leads the player to the customer service. If that can't be opened it tells him so, unless he has had enough of it. */
@activeUIEmit
@component('SkipCustomerServiceTip')
export class SkipCustomerServiceTip extends fields(ViewBase, {
  /** The guide, while the conversation opens. */
  tipBg: Node,
  tipMessageBox: Node,
  Button_selectBox: Node,
  Button_noSelectBox: Node,
}) {
  override onLoad(): void {
    super.onLoad();
    this.tick(false);
  }

  override onEnable(): void {
    this.tipMessageBox.active = false;
    this.tipBg.active = true;
  }

  /** A tap makes the click sound; code that calls this makes none. */
  onClickSelectCheckBox(touch?: unknown): void {
    if (touch) this.playBtnSound();
    this.tick(!this.isTicked);
  }

  showMessageBox(): void {
    if (localStore.getItem(KEY)) return this.onClickClose();
    this.tipMessageBox.active = true;
    this.tipBg.active = false;
  }

  onClickClose(touch?: unknown): void {
    if (touch) this.playBtnSound();
    if (this.isTicked) localStore.setItem(KEY, '1');
    this.close();
  }

  private get isTicked(): boolean {
    return this.Button_selectBox.active;
  }

  private tick(isTicked: boolean): void {
    this.Button_selectBox.active = isTicked;
    this.Button_noSelectBox.active = !isTicked;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    skipCustomerServiceTip: SkipCustomerServiceTip;
  }
}
