import { component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { Format } from '#framework/format/format';
import * as read from '#framework/format/read';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isWeChatMode } from '#framework/util/builds';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { OK_OR_CANCEL, showMessage, showTip } from '#lobby/base/boxes/openBoxes';
import { accountAge } from '#lobby/base/data/accountTimes';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { goldHeap, OfferView, PriceTag, showPrizes } from '#lobby/base/offer/index';
import { askForGoods, diamondPrice, exchange, PayMode, refusesToSell } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { UserData } from '#session/userData';
import { getGiftPackPrice } from './chooseGift';
import { gradedGifts, type RoomGift } from './enterRoomGiftPackConfig';

const KEY = 'enterRoomGiftPack';
const readBought = read.record({ count: read.number, lastTime: read.number });
const readExt = read.record({ jiazeng: read.number, exchange: read.number });

function hasBoughtToday(): boolean {
  const { count, lastTime } = readBought(readLocalDataByNumid(UserData.numid, KEY));
  return count > 0 && Format.isSameDay(lastTime, Date.now());
}

function giftFor(level: number): RoomGift {
  const age = accountAge();
  const gift = getGiftPackPrice(level, hasBoughtToday(), { age, ...HallData.get7DayCharge() });
  return isWeChatMode() && gift.wxprice && gift.wxid ? { ...gift, price: gift.wxprice, id: gift.wxid } : gift;
}

/** Gold for a room that is too dear: for diamonds, or for the money that these would cost. */
@activeUIEmit
@component('EnterRoomGiftPack')
export class EnterRoomGiftPack extends fields(OfferView, {
  prizes: Node,
  addMoreBg: Node,
  addMore: Label,
  tipNode: Node,
  btnBuy: PriceTag,
}) {
  protected readonly goodsName = '金币不足';
  private gift?: RoomGift;

  override onEnable(): void {
    super.onEnable();
    this.report(TK_ID.ZW_TK_EVENT_BTN_ENTERROOM_GIFTPACK_SHOW, '进房礼包展示');
  }

  setData({ roomLv = 0 }: { roomLv?: number; minscore?: number }): void {
    this.gift = giftFor(roomLv);
    this.goods = undefined;
    this.tipNode.active = !this.gift.isDef;
    askForGoods(this, this.gift.shopId, this.gift.id, goods => this.show(goods));
  }

  setCloseCallBack(closed: () => void): void {
    this.callbackClose(closed);
  }

  onBuyBtn(): void {
    const { gift, goods } = this;
    playClick();
    if (!gift || !goods) return;
    this.report(TK_ID.ZW_TK_EVENT_BTN_ENTERROOM_GIFTPACK_CLICK_BUY, '进房礼包-点击购买按钮');
    const coin = diamondPrice(goods);
    if (refusesToSell(goods)) return;
    if (!gift.isDef && hasBoughtToday()) showMessage('已到达购买次数上限！');
    else if (Number(UserData.yb) >= coin) this.onExchangeProduct(goods);
    else if (!HallData.showInviewPayMessageTip()) {
      const question = `当前钻石不足，是否花${gift.price}元购买${coin}钻石，购买成功后自动兑换礼包`;
      showTip(question, OK_OR_CANCEL, () =>
        this.pay({ paymode: PayMode.money, arrived: () => this.finish() }),
      );
    }
  }

  onGotoShopBtn(): void {
    playClick();
    openFeature('StoreLayer').callFun('onInitData', {});
  }

  private show(goods: Product): void {
    const { jiazeng } = readExt(goods.ext);
    const gold = goods.itemqty ?? 0;
    this.goods = goods;
    this.addMoreBg.active = jiazeng > 0;
    this.addMore.text = `加赠${jiazeng}%`;
    showPrizes(this.prizes, [{ picture: goldHeap(gold), name: '立即到账', amount: `${gold}金币` }]);
    this.btnBuy.showDiamonds(diamondPrice(goods));
    const place = gradedGifts.findIndex(({ id }) => id === Number(goods.id));
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_ENTERROOM_GIFTPACK_NEW + Math.max(0, place), `展示进房礼包${goods.id}`);
  }

  private onExchangeProduct(goods: Product): void {
    const arrived = ({ message }: Reply) => {
      this.finish();
      showMessage(message);
    };
    exchange(readExt(goods.ext).exchange, { name: this.goodsName, goods, arrived });
  }

  /** The day's gift is used up even if the screen has gone first. */
  private finish(): void {
    if (!this.gift?.isDef) saveLocalDataByNumid(UserData.numid, KEY, { count: 1, lastTime: Date.now() });
    if (this.isValid) this.close();
  }

  private report(event: number, label: string): void {
    reportEvent(event, label, { gameId: HallData.getEnterGameId(), goodsId: this.gift?.id ?? 0 });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    enterRoomGiftPack: EnterRoomGiftPack;
  }
}
