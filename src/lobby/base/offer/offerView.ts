import { analyticsController } from '#framework/analytics/analyticsController';
import { baseUI } from '#framework/views/baseUI';
import type { Product } from '#platform/payment/product';
import { HallData } from '../data/hallData';
import { type BuyOptions, buy } from '../purchase/buy';
import { isOnItsWay } from '../purchase/orders';

/** A screen that sells one thing, and tells a chain of offers how that went. */
export abstract class OfferView extends baseUI {
  /** In the analytics of goods. */
  protected abstract readonly goodsName: string;
  /** Absent until the shop has answered. */
  protected goods?: Product;
  protected whenBought?: () => void;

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
