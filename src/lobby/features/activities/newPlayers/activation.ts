import type { Component } from '#engine';
import { showWaiting } from '#lobby/base/boxes/waits';
import { askForShop, type BuyOptions, buy } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';

const SHOP = 1033;
/** By then the services know of the payment. */
const SETTLED_AFTER = 3000;

/** The one yuan with which a new player activates the paid week card and the paid subsidy. */
export class Activation {
  private goods?: Product;

  constructor(private readonly owner: Component) {}

  askForGoods(): void {
    askForShop(this.owner, SHOP, ([first]) => {
      this.goods = first?.name ? first : undefined;
    });
  }

  /** It brings no reward of its own. `activated` ends the wait. */
  buy(activated: () => void, options: BuyOptions): boolean {
    const success = () => {
      showWaiting('正在支付中...');
      setTimeout(() => this.owner.isValid && activated(), SETTLED_AFTER);
    };
    return buy(this.goods, { ...options, ownReward: true, success });
  }
}
