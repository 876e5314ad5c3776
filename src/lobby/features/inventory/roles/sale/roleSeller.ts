import { Closable } from '#framework/views/closable';
import { askForGoods, buy } from '#lobby/base/purchase/index';
import { Countdown } from '#lobby/base/screens/countdown';
import type { Product } from '#platform/payment/product';
import { roleData } from '../roleData';
import { ROLE_SHOP } from '../roleReplies';
import { askForSale } from '../roleRequests';
import { type Offer, offerOf } from './offerTexts';

/** A view that offers a role. What it pays is the product of the offer that it shows, and no other. */
export abstract class RoleSeller extends Closable {
  protected roleId = 0;
  private shownGoodsId?: number;
  private goods?: Product;
  /** Of the sale that is shown. */
  private readonly end = new Countdown(this, left => left < 0 && this.fillOffer());

  protected abstract showOffer(offer: Offer): void;

  /** Shows what is known of the offer, and again when the server has told its latest. */
  protected offer(): void {
    this.fillOffer();
    askForSale(() => this.isValid && this.fillOffer());
  }

  /** `arrived` is also called when the view is gone. */
  protected buyRole(arrived?: () => void): void {
    buy(Number(this.goods?.id) === this.shownGoodsId ? this.goods : undefined, { arrived });
  }

  private fillOffer(): void {
    const info = roleData.getSaleInfo(this.roleId);
    const offer = offerOf(info);
    this.end.stop();
    if (info.validTime !== undefined) this.end.start(info.validTime / 1000);
    this.shownGoodsId = offer.goodsId;
    this.showOffer(offer);
    if (!offer.goodsId) return;
    askForGoods(this, ROLE_SHOP, offer.goodsId, goods => {
      this.goods = goods;
    });
  }
}
