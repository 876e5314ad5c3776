import { analyticsController } from '#framework/analytics/analyticsController';
import { baseUI } from '#framework/views/baseUI';
import type { Product } from '#platform/payment/product';
import { HallData } from '../data/hallData';
import { type BuyOptions, buy } from '../purchase/buy';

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

  /**
   * Buys the goods in the way in which offers are paid. `bought` comes when they are there, so that whoever goes on then
   * has them. It and `success` come only while the screen exists.
   */
  protected pay({ success, bought, ...options }: BuyOptions & { bought?: () => void }): boolean {
    return buy(this.goods, {
      name: this.goodsName,
      paymode: HallData.getExchangeRechargeInfo(),
      delivered: () => this.isValid && bought?.(),
      ...options,
      success: () => {
        if (!this.isValid) return;
        // However long the delivery takes, nobody pays for them again here.
        this.goods = undefined;
        // Nor has he refused them when he closes the screen now.
        this.whenClosed = this.whenBought;
        success?.();
      },
    });
  }
}
