import { component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { OK_OR_CANCEL, showMessage, showTip } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { PriceTag, prizeOf, showPrizes } from '#lobby/base/offer/index';
import { askForShop, itemsOf, PayMode, StoreConfig, yuanPrice } from '#lobby/base/purchase/index';
import { openShop } from '#lobby/base/screens/openScreen';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { ChainOffer } from '../chainOffer';

/** The pack that a player can buy once. */
@activeUIEmit
@component('FirstChargeLayer')
export class FirstChargeLayer extends fields(ChainOffer, { line: Label, prizes: Node, btnBuy: PriceTag }) {
  protected readonly goodsName = '首充礼包';

  override start(): void {
    askForShop(this, StoreConfig.lobbyFirstShop, ([pack]) => pack && this.showPack(pack));
  }

  override onEnable(): void {
    super.onEnable();
    if (!HallData.isWeChatIosInview())
      return reportEvent(TK_ID.ZW_TK_EVENT_FIRST_CHARGE_SHOW, '显示首冲礼包');
    this.close();
    showTip('金币不足，立刻补充一些？', OK_OR_CANCEL, () => openShop('gold'));
  }

  onBtnBugProp(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_FIRST_CHARGE_BTN_GET, '点击领取首冲礼包');
    if (!HallData.getUserIsFisrtCharge()) showMessage('首次充值只可完成一次哦~');
    else this.pay({ paymode: PayMode.money, arrived: () => this.leaveBought() });
  }

  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_FIRST_CHARGE_BTN_CLOSE, '点击关闭首冲礼包');
    super.onBtnClose();
  }

  private showPack(pack: Product): void {
    this.goods = pack;
    this.line.text = `首次充值${yuanPrice(pack)}元，即可获得`;
    this.btnBuy.showText(`${yuanPrice(pack)}元`);
    showPrizes(this.prizes, itemsOf(pack).map(prizeOf));
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    firstChargeLayer: FirstChargeLayer;
  }
}
