import { component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { minutesClock } from '#framework/format/times';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { goldHeap, PriceTag, showPrizes } from '#lobby/base/offer/index';
import { askForGoods, StoreConfig } from '#lobby/base/purchase/index';
import { Countdown } from '#lobby/base/screens/countdown';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { ChainOffer } from '../chainOffer';

export const readRevenge = read.record({
  /** The id of its goods. */
  propid: read.number,
  /** In yuan. */
  price: read.number,
  /** The bonus in per cent. */
  scale: read.number,
  goldLose: read.number,
  goldEx: read.number,
  gameid: read.number,
  lv: read.number,
  zsr: read.number,
  scaleLose: read.number,
});

/** The ids of the events count on from those of these goods. */
const FIRST_GOODS = 1649;
const OPEN_SECONDS = 300;
export const OVER = '礼包已超时';

const shopOf = (game: number): number =>
  game === GameIDList.VQSK || game === GameIDList.SKRVD
    ? StoreConfig.gameRevengeShopVQ
    : StoreConfig.gameRevengeShopDV;

/** After a loss: the lost gold back and more, for five minutes. */
@activeUIEmit
@component('RevengePropLayer')
export class RevengePropLayer extends fields(ChainOffer, {
  prizes: Node,
  Label_numScale: Label,
  Label_time: Label,
  btnBuy: PriceTag,
  btnOver: Node,
}) {
  protected readonly goodsName = '对局免赔';
  private offer = readRevenge({});
  private isOpen = false;
  private readonly countdown = new Countdown(this, left => this.showTime(left));

  override onDisable(): void {
    super.onDisable();
    this.countdown.stop();
    hideWaiting();
  }

  override hears() {
    return { ...super.hears(), onUpdateData: this.onUpdateData.bind(this) };
  }

  onUpdateData(offer: unknown, bought?: () => void): void {
    this.offer = readRevenge(offer);
    const { propid, gameid, price, scale, goldLose, goldEx } = this.offer;
    this.whenBought = bought;
    this.goods = undefined;
    this.Label_numScale.text = `${scale}%`;
    this.btnBuy.showPrice(price);
    showPrizes(this.prizes, [
      { picture: goldHeap(goldLose), name: '返还本局输分', amount: `+${goldLose}` },
      { picture: goldHeap(goldEx), name: '额外赠送', amount: `+${goldEx}` },
    ]);
    askForGoods(this, shopOf(gameid), propid, goods => {
      this.goods = goods;
    });
    this.countdown.start(OPEN_SECONDS, true);
    this.report(TK_ID.ZW_TK_EVENT_REVEGE_SHOW, '弹出展示免赔礼包');
  }

  onBtnBuy(): void {
    playClick();
    if (!this.isOpen) return showMessage(OVER);
    const arrived = () => {
      this.report(TK_ID.ZW_TK_EVENT_REVEGE_BUY_SUC, '购买成功免赔礼包');
      this.leaveBought();
    };
    if (this.pay({ arrived })) this.report(TK_ID.ZW_TK_EVENT_REVEGE_BUY, '点击购买免赔礼包');
  }

  override onBtnClose(): void {
    this.report(TK_ID.ZW_TK_EVENT_REVEGE_CLOSE, '手动关闭免赔礼包');
    super.onBtnClose();
  }

  private showTime(left: number): void {
    if (this.isSold) return this.countdown.hold();
    this.isOpen = left >= 0;
    this.btnBuy.node.active = this.isOpen;
    this.btnOver.active = !this.isOpen;
    this.Label_time.text = minutesClock(Math.max(0, left));
    if (!this.isOpen) showToast('本次免赔机会已过期，请下次再来~', 2.5);
  }

  private report(event: number, label: string): void {
    const { propid, lv, gameid, zsr, scaleLose, scale, price } = this.offer;
    const facts = { roomleve: lv, gameid, playerGold: zsr, scaleLose, giftScale: scale, gifPrice: price };
    reportEvent(event + propid - FIRST_GOODS, label, facts);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    revengePropLayer: RevengePropLayer;
  }
}
