import { component, fields, Node, Toggle } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { playClick } from '#lobby/base/data/soundConfig';

/** How 干瞪眼 is played, and its combinations. */
@component('ruleLobby_42225')
export class ruleLobby_42225 extends fields(baseUI, {
  ZW_WanFan_Layer: Node,
  ZW_PaiXing_Layer: Node,
  ZW_Btn_WanFa: Toggle,
}) {
  override onEnable(): void {
    super.onEnable();
    this.ZW_Btn_WanFa.isChecked = true;
  }

  onTab(tab: Toggle): void {
    if (tab.pressed) playClick();
    this.ZW_WanFan_Layer.active = tab === this.ZW_Btn_WanFa;
    this.ZW_PaiXing_Layer.active = tab !== this.ZW_Btn_WanFa;
  }
}
