import { component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { HallData } from '#lobby/base/data/hallData';
import type { Product } from '#platform/payment/product';
import { LargeCell, showCells } from './GiftCells';
import { contentsText, giftItems, priceText } from './giftItems';

/** Shows what there is to be had, before the player takes it. */
abstract class GiftPopup extends Closable {
  private confirm?: () => void;

  setTrueCall(confirm: () => void): void {
    this.confirm = confirm;
  }

  onBtnTrue(): void {
    this.confirm?.();
    this.onBtnClose();
  }
}

@activeUIEmit
@component('TeHui_EveryDay_Gift_Bg')
export class TeHui_EveryDay_Gift_Bg extends GiftPopup {}

@activeUIEmit
@component('TeHui_GiftInfo_Bg')
export class TeHui_GiftInfo_Bg extends fields(GiftPopup, {
  cells: Node,
  ZW_TeHui_Gift_Tip: Label,
  ZW_TeHui_Price: Node,
}) {
  initUI(goods: Product): void {
    const items = giftItems(goods, HallData.getLobbyVipLv());
    showCells(this.cells, items, LargeCell);
    this.ZW_TeHui_Gift_Tip.text = contentsText(items);
    this.ZW_TeHui_Price.getComponentInChildren(Label)!.text = priceText(goods);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    teHui_EveryDay_Gift_Bg: TeHui_EveryDay_Gift_Bg;
    teHui_GiftInfo_Bg: TeHui_GiftInfo_Bg;
  }
}
