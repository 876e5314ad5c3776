import { component, fields, Node, RichText, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { baseUI } from '#framework/views/baseUI';
import { OK_OR_CANCEL, showMessage, showTip } from '#lobby/base/boxes/openBoxes';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { StoreShelves } from '#lobby/base/offer/index';
import { buy, diamondPrice, keepFresh, refusesToSellAnything } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { type Product, paysWithDiamonds } from '#platform/payment/product';
import { UserData } from '#session/userData';
import { SHOP_NAME } from '../analytics';
import { showTickets } from './CouponTicket';
import { askForCoupons, type Coupon, endsSoon, goldText, goodsOf, wallet } from './coupons';

/** The shop's page of the player's coupons. */
@component('Store_Coupon_Bg')
export class Store_Coupon_Bg extends fields(baseUI, {
  shelves: StoreShelves,
  ZW_GuoQi_Tip: RichText,
  ZW_Wu_Tip: Node,
}) {
  override onEnable(): void {
    super.onEnable();
    lobbyAwardController.follow(this, { respSkGetCoupon: () => this.onCoupons() });
    this.show([]);
    keepFresh(this, askForCoupons);
  }

  show(coupons: readonly Coupon[]): void {
    const now = Date.now() / 1000;
    const ending = coupons.filter(coupon => endsSoon(coupon, now)).length;
    showTickets(this.shelves, coupons, now);
    this.ZW_Wu_Tip.active = !coupons.length;
    this.ZW_GuoQi_Tip.node.active = ending > 0;
    this.ZW_GuoQi_Tip.text = `您有<color=#fff119>${ending}</color>张优惠券即将过期，请尽快使用`;
  }

  onBtnBuy(_touch: Touch | null, place: number): void {
    playClick();
    const coupon = wallet().coupon[place];
    if (!coupon) return showMessage('未获取到优惠券信息~');
    const goods = goodsOf(coupon);
    const price = diamondPrice(goods);
    if (refusesToSellAnything()) return;
    if (!paysWithDiamonds(goods) || UserData.yb < price) return this.pay(goods);
    const question = `是否使用${price}钻石兑换${goldText(coupon)}`;
    showTip(question, OK_OR_CANCEL, () => this.pay(goods));
  }

  private onCoupons(): void {
    if (!this.node.activeInHierarchy) return;
    hideWaiting();
    this.show(wallet().coupon);
  }

  private pay(goods: Product): void {
    if (buy(goods, { name: SHOP_NAME }))
      reportEvent(TK_ID.ZW_TK_EVENT_BTN_CLICK_COUPON_START_BUY, '优惠券下单埋点');
  }
}
