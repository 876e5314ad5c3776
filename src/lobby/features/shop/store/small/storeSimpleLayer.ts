import { component, fields, type Touch } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import * as read from '#framework/format/read';
import { baseUI } from '#framework/views/baseUI';
import type { Callback } from '#lobby/base/boxes/messageBoxLayer';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { StoreShelves } from '#lobby/base/offer/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { askForShop, buy, exchange, StoreConfig } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';
import { carrierTiles, openCarrierPage } from '../products/carrier';
import { showTiles } from '../products/GoodsTile';
import { goldTile, offerGold, orderGold } from '../products/goldGoods';
import { voucherFor } from '../products/vouchers';
import { showPurchaseTips } from '../shell/purchaseTips';

const NAME = '小商城';

/** Sells gold at the tables. Diamonds go to the exchange here, so that no reward popup covers the game. */
@component('StoreSimpleLayer')
export class StoreSimpleLayer extends fields(baseUI, { shelves: StoreShelves }) {
  /** It keeps its list. */
  override isKept = true;
  private list: Product[] = [];
  private shown: Product[] = [];

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods(NAME);
  }

  onInitData(): void {
    // A voucher may have come or gone.
    lobbyPropController.follow(this, { UserYbInfo: () => this.draw() });
    if (this.list.length) this.draw();
    else askForShop(this, StoreConfig.lobbyDouShop, list => this.onList(list));
  }

  onList(list: Product[]): void {
    if (!list.length) return;
    this.list = list;
    this.draw();
  }

  /** Called when the player closes the shop. */
  setCloseCallBack(closed: Callback): void {
    this.whenClosed = closed;
  }

  onBtnBuyProduct(_touch: Touch | null, tile: string): void {
    playClick();
    const goods = this.shown[Number(tile.split('_')[1])];
    offerGold(goods, { money: () => this.pay(goods), diamonds: () => this.exchange(goods) });
  }

  onBtnCarrier(): void {
    openCarrierPage();
  }

  onBtnTips(): void {
    showPurchaseTips();
  }

  private draw(): void {
    if (!this.list.length) return;
    this.shown = orderGold(this.list);
    showTiles(this.shelves, [...this.shown.map(goldTile), ...carrierTiles()]);
  }

  private pay(goods: Product): void {
    buy(goods, { name: NAME, arrived: () => this.isValid && this.draw() });
  }

  private exchange(goods: Product): void {
    const id = read.number(goods.ext?.exchange);
    if (!id) return showMessage('无法购买，请联系客服！');
    const voucher = voucherFor(Math.floor(goods.parprice / 10))?.id;
    exchange(id, { name: NAME, goods, voucher, arrived: ({ message }) => showMessage(message) });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    storeSimpleLayer: StoreSimpleLayer;
  }
}
