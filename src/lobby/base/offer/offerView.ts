import { Button } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { baseUI } from '#framework/views/baseUI';
import type { Product } from '#platform/payment/product';
import { HallData } from '../data/hallData';
import { type BuyOptions, buy } from '../purchase/buy';
import { isOnItsWay } from '../purchase/orders';
import { PriceTag } from './BuyButton';
import { sells } from './sells';

/** A screen that sells one thing, and tells a chain of offers how that went. */
export abstract class OfferView extends baseUI {
  /** In the analytics of goods. */
  protected abstract readonly goodsName: string;
  private offered?: Product;
  protected whenBought?: () => void;

  /** Absent until the shop has answered. */
  protected get goods(): Product | undefined {
    return this.offered;
  }

  protected set goods(goods: Product | undefined) {
    this.offered = goods;
    for (const { node } of this.node.getComponentsInChildren(PriceTag))
      if (node.getComponent(Button)) sells(node, goods);
  }

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods(this.goodsName);
  }

  override onDisable(): void {
    super.onDisable();
    this.whenBought = this.whenClosed = undefined;
  }

  /** `closed` gets the hint back when the player declines. Both hold for this showing only. */
  callbackClose(closed?: (endHint: boolean) => void, endHint = false, bought = this.whenBought): void {
    this.whenClosed = () => closed?.(endHint);
    this.whenBought = bought;
  }

  /** The goods are paid for, or about to be. */
  protected get isSold(): boolean {
    return isOnItsWay(this.goods);
  }

  override onBtnClose(): void {
    // He has refused nothing, however long the goods take.
    if (this.isSold) this.whenClosed = this.whenBought;
    super.onBtnClose();
  }

  /** Buys the goods in the way in which offers are paid. */
  protected pay(options: BuyOptions = {}): boolean {
    return buy(this.goods, {
      name: this.goodsName,
      paymode: HallData.getExchangeRechargeInfo(),
      ...options,
    });
  }
}
