import type { Component } from '#engine';
import { askForShop, type BuyOptions, buy, onArrival } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';

const SHOP = 1033;

/** The one yuan with which a new player activates the paid week card and the paid subsidy. */
export class Activation {
  private goods?: Product;

  constructor(
    private readonly owner: Component,
    private readonly activated?: () => void,
  ) {}

  askForGoods(): void {
    if (this.activated) onArrival(this.owner, this.activated);
    askForShop(this.owner, SHOP, ([first]) => {
      this.goods = first?.name ? first : undefined;
    });
  }

  /** It brings no reward of its own. */
  buy(options: BuyOptions): boolean {
    return buy(this.goods, { ...options, arrived: () => this.owner.isValid });
  }
}
