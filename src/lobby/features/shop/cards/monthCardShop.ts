import { Component, component, fields, Label, Node } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { deployment } from '#framework/config/deployment';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { sells } from '#lobby/base/offer/index';
import { buy, refusesToSell } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import type { Card, PayEntry } from './cardPage';
import { MonthCardData } from './monthCardController';
import { cardConfigs, TableKey } from './monthConfig';
import { priceOf } from './prices';
import { type Subscription, subscriptionOf } from './subscriptions';
import { showTotals } from './Totals';

const GOODS_NAME = '周卡月卡';

function goodsAt(entry?: PayEntry): Product | undefined {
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
  Button_subscribe: Node,
  subscribePrice: Label,
  renewal: Label,
}) {
  private shown: TableKey = TableKey.week;
  private subscription?: Subscription;

  override onEnable(): void {
    analyticsController.trackThinkGoods(GOODS_NAME);
  }

  override hears() {
    return { checkBuySubscribe: this.checkBuySubscribe.bind(this) };
  }

  askForGoods(): void {
    const { common, huawei } = MonthCardData.activePageData.payConfigs;
    const entries: PayEntry[] = [common, huawei].flatMap(Object.values);
    const shops = new Set([...entries, deployment.appStoreSubscription].map(({ shopid }) => shopid));
    for (const shop of shops) if (shop) sanFangFuManager.getInstance().reqProductList(shop);
  }

  updateUnBuyDataRight(key: TableKey, card: Card): void {
    const config = cardConfigs[key];
    const { originalPrice } = config.awardPrice;
    const price = priceOf(config);
    this.shown = key;
    this.subscription = subscriptionOf(key, card);
    for (const button of [this.Button_buy, this.Button_subscribe]) sells(button, ...this.ways);
    showTotals(this.totals, config);
    this.Label_count.text = `${price}元购买`;
    this.Label_start.text = `原价${originalPrice}元`;
    this.sealText.text = `${Math.ceil((100 * price) / originalPrice) / 10}折`;

    const { caption = '', renewal = '' } = this.subscription ?? {};
    this.Button_subscribe.active = !!caption;
    this.Button_buy.x = caption ? -80 : 0;
    this.Button_buy.width = caption ? 220 : 320;
    this.sealText.node.parent!.active = !caption;
    this.subscribePrice.text = caption;
    this.renewal.text = renewal;
  }

  onBtnBuy(): void {
    playClick();
    if (!refusesToSell(...this.ways)) this.pay(goodsAt(this.entry), GOODS_NAME);
  }

  onBtnBuySubscribe(): void {
    const { terms, renewal } = this.subscription!;
    playClick();
    if (refusesToSell(...this.ways)) return;
    if (terms === 'monthCardProLayer')
      return void openFeature(terms).callFun('onRestData', this.shown, renewal);
    openFeature(terms).callFun('onRestData', this.shown);
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_SUBSCRIBE_TOUCH, '订阅按钮点击');
  }

  private checkBuySubscribe(): void {
    const { entry, price } = this.subscription ?? {};
    const goods = goodsAt(entry);
    this.pay(goods && { ...goods, parprice: price ?? goods.parprice });
  }

  private get entry(): PayEntry | undefined {
    const { common } = MonthCardData.activePageData.payConfigs;
    return common[priceOf(cardConfigs[this.shown])];
  }

  /** The subscription brings the same card. */
  private get ways(): { id?: number }[] {
    return [this.entry, this.subscription?.entry].map(entry => ({ id: entry?.pid }));
  }

  private pay(goods?: Product, name?: string): void {
    // What others bring is shown by the lobby.
    const isKnown = cardConfigs.some(card => card.goods.includes(Number(goods?.id)));
    const arrived = () =>
      this.isValid &&
      isKnown &&
      new Promise<void>(shown => this.emit('monthCardLayer', 'showBuyAniCheck', goods!, shown));
    buy(goods, { name, waitText: '正在支付中~', waitSeconds: 15, arrived });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    monthCardShop: MonthCardShop;
  }
}
