import { Component, component, fields, Label, Node } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { buy } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import type { Card } from './cardPage';
import { canSubscribe, MonthCardData } from './monthCardController';
import { cardConfigs, TableKey } from './monthConfig';
import { firstPeriodPrice, priceOf } from './prices';
import { showTotals } from './Totals';

const GOODS_NAME = '周卡月卡';
const PAYING = '正在支付中~';
const WAIT_SECONDS = 15;
/** Seconds in which the service learns of the payment. */
const REWARD_AFTER = 3;

function goodsFor(store: 'common' | 'huawei', yuan: number): Product | undefined {
  const entry = MonthCardData.activePageData.payConfigs[store][yuan];
  const shop = entry && sanFangFuManager.getInstance().getProductInfo(entry.shopid);
  return shop?.find(({ id }) => Number(id) === entry?.pid);
}

/** A card that the player does not hold: what it brings, and the ways to buy it. */
@activeUIEmit
@component('MonthCardShop')
export class MonthCardShop extends fields(Component, {
  totals: Node,
  Label_count: Label,
  Label_start: Label,
  sealText: Label,
  Button_buy: Node,
  Button_subscribeHW: Node,
  subscribePrice: Label,
  renewal: Label,
}) {
  private shown: TableKey = TableKey.week;
  /** In fen. */
  private firstPrice?: number;
  private isPaid = false;

  override onEnable(): void {
    analyticsController.trackThinkGoods(GOODS_NAME);
  }

  override hears() {
    return { checkBuySubscribe: this.checkBuySubscribe.bind(this) };
  }

  askForGoods(): void {
    const { common, huawei } = MonthCardData.activePageData.payConfigs;
    const shops = new Set([common, huawei].flatMap(Object.values).map(({ shopid }) => shopid));
    for (const shop of shops) sanFangFuManager.getInstance().reqProductList(shop);
  }

  updateUnBuyDataRight(key: TableKey, card: Card): void {
    const config = cardConfigs[key];
    const { unit, awardPrice, awardPriceDY } = config;
    const price = priceOf(config);
    this.shown = key;
    this.firstPrice = firstPeriodPrice(card);
    showTotals(this.totals, config);
    this.Label_count.text = `${price}元购买`;
    this.Label_start.text = `原价${awardPrice.originalPrice}元`;
    this.sealText.text = `${Math.ceil((100 * price) / awardPrice.originalPrice) / 10}折`;

    this.Button_subscribeHW.active = canSubscribe();
    this.Button_buy.x = canSubscribe() ? -80 : 0;
    this.Button_buy.width = canSubscribe() ? 220 : 320;
    this.sealText.node.parent!.active = !canSubscribe();
    this.subscribePrice.text = `${this.firstPrice ? this.firstPrice / 100 : awardPriceDY.nowPrice}元订阅`;
    this.renewal.text = `下${unit}续费${awardPriceDY.nowPrice}元`;
    this.renewal.node.active = !!this.firstPrice;
  }

  onBtnBuy(): void {
    playClick();
    this.pay(goodsFor('common', priceOf(cardConfigs[this.shown])), GOODS_NAME);
  }

  onBtnBuySubscribe(): void {
    playClick();
    openFeature('monthCardProLayerHW').callFun('onRestData', this.shown);
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_SUBSCRIBE_TOUCH, '订阅按钮点击');
  }

  private checkBuySubscribe(): void {
    const { nowPrice } = cardConfigs[this.shown].awardPriceDY;
    const goods = goodsFor('huawei', nowPrice);
    this.pay(goods && { ...goods, parprice: this.firstPrice ?? 100 * nowPrice });
  }

  private pay(goods?: Product, name?: string): void {
    if (this.isPaid) return;
    const success = () => {
      if (!this.isValid || !goods) return;
      this.isPaid = true;
      showWaiting(PAYING, REWARD_AFTER);
      setTimeout(() => {
        this.isPaid = false;
        if (this.isValid) this.emit('monthCardLayer', 'showBuyAniCheck', goods);
      }, REWARD_AFTER * 1000);
    };
    buy(goods, { name, ownReward: true, waitText: PAYING, waitSeconds: WAIT_SECONDS, success });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    monthCardShop: MonthCardShop;
  }
}
