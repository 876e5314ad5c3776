import { Closable } from '#framework/views/closable';
import { HallData } from '#lobby/base/data/hallData';
import { askForGoods, buy, yuanPrice } from '#lobby/base/purchase/index';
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

  protected abstract showOffer(offer: Offer): void;

  /** Shows what is known of the offer, and again when the server has told its latest. */
  protected offer(): void {
    this.fillOffer();
    askForSale(() => this.isValid && this.fillOffer());
  }

  /** `paid` is also called when the view is gone. */
  protected buyRole(paid?: () => void): void {
    const goods = Number(this.goods?.id) === this.shownGoodsId ? this.goods : undefined;
    buy(goods, {
      success() {
        HallData.updateLobbyUserCharge(yuanPrice(goods!));
        paid?.();
      },
    });
  }

  private fillOffer(): void {
    const offer = offerOf(roleData.getSaleInfo(this.roleId));
    this.shownGoodsId = offer.goodsId;
    this.showOffer(offer);
    if (!offer.goodsId) return;
    askForGoods(this, ROLE_SHOP, offer.goodsId, goods => {
      this.goods = goods;
    });
  }
}
