import { Button, fields, Label, Node, stopTweens, tween } from '#engine';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { OfferView, PriceTag } from '#lobby/base/offer/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { type GiftOffer, readTerms } from './bankruptControllerEx';

/** Seconds after the delivery. */
export const LEAVE_AFTER = 1;

export const wishLuck = (): void => showToast('祝您东山再起，一把翻盘。', 2.5);

/** The bankrupt gift: much gold for little money, once. */
export abstract class GiftView extends fields(OfferView, {
  poster: Node,
  rate: Node,
  percent: Label,
  gold: Label,
  btnBuy: PriceTag,
}) {
  protected goodsName = '';
  protected abstract readonly buyEvent: number;
  /** Added to the ids of the events, to tell one gift from another. */
  protected offset = 0;

  override onEnable(): void {
    this.goodsName = `一把翻本${this.node.name}`;
    super.onEnable();
  }

  override hears() {
    return { callbackClose: this.callbackClose.bind(this), onUpdateData: this.onUpdateData.bind(this) };
  }

  onUpdateData(offer: GiftOffer & { propid?: number }, bought?: () => void): void {
    this.whenBought = bought;
    this.goods = undefined;
    this.poster.active = false;
    this.askForGoods(offer);
  }

  onBtnBuy(): void {
    playClick();
    const { whenBought } = this;
    const arrived = () => {
      if (!this.isValid) return;
      // It stays for a moment.
      this.btnBuy.getComponent(Button)!.interactable = false;
      this.onBought(whenBought);
    };
    const hasBegun = this.pay({ arrived });
    if (hasBegun) reportEvent(this.buyEvent + this.offset, `购买破产礼包${this.goods?.id}`);
  }

  protected abstract askForGoods(offer: GiftOffer & { propid?: number }): void;
  protected abstract onBought(bought?: () => void): void;

  protected showGoods(goods: Product): void {
    this.goods = goods;
    this.poster.active = true;
    this.percent.text = `${readTerms(goods.ext).mq.scale}%`;
    this.gold.text = `+${goods.itemqty ?? 0}`;
    this.btnBuy.showPrice(goods.parprice / 100, '抢购', ' 抢购');
    this.slamRate();
  }

  private slamRate(): void {
    const { rate } = this;
    stopTweens(rate);
    Object.assign(rate, { scale: 1.48, opacity: 0 });
    tween(rate).delay(0.53).to(0.1, { scale: 0.8, opacity: 255 }).to(0.2, { scale: 1 }, 'backOut').start();
  }
}
