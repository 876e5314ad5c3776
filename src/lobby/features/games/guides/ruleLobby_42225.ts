import { Button, component, fields, Node, type Touch } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { playClick } from '#lobby/base/data/soundConfig';

/** How 干瞪眼 is played. The page with its combinations has no tab to reach it by. */
@component('ruleLobby_42225')
export class ruleLobby_42225 extends fields(baseUI, {
  ZW_WanFan_Layer: Node,
  ZW_PaiXing_Layer: Node,
  ZW_Btn_WanFa: Button,
  ZW_Btn_PaiXing: Button,
}) {
  override onEnable(): void {
    super.onEnable();
    this.onBtnShowWanFa();
  }

  onReset(): void {
    for (const tab of [this.ZW_Btn_WanFa, this.ZW_Btn_PaiXing]) tab.node.active = tab.interactable = false;
    this.ZW_WanFan_Layer.active = true;
    this.ZW_PaiXing_Layer.active = false;
  }

  onBtnShowWanFa(): void {
    this.onReset();
  }

  onBtnShowPaiXing(): void {
    this.onReset();
    this.ZW_WanFan_Layer.active = false;
    this.ZW_PaiXing_Layer.active = true;
  }

  onBtnClose(touch?: Touch | null): void {
    if (touch) playClick();
    this.node.active = false;
  }
}
