import { component, fields, Node, RichText } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showRules } from '#lobby/base/boxes/showSpecialBox';
import { playClick } from '#lobby/base/data/soundConfig';
import { goldHeap, PriceTag, propPicture, showPrizes } from '#lobby/base/offer/index';
import { PropConfig } from '#lobby/base/props/propConfig';
import { askForGoods, StoreConfig } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { ChainOffer } from '../chainOffer';

export const readDoubleGift = read.record({
  gameId: read.number,
  /** The id of its goods. */
  propId: read.number,
  /** How many wins pay double, and the most that this brings. */
  propCnt: read.number,
  goldMax: read.number,
  roomLv: read.number,
  winScale: read.number,
  zsr: read.number,
});

const range = (first: number, last: number) => Array.from({ length: last - first + 1 }, (_, i) => first + i);

/** The place of a gift's goods is added to the ids of its events. */
const propidMap = [...range(1742, 1770), 1772, 1774, 1775, 1776, 1778, 1779, 1780, ...range(2405, 2410)];

const RULES = [
  '1、乘胜追击礼包每天限量触发，关闭后将无法再次购买；',
  '2、购买后金币奖励将立即到账；下一把对局胜利将翻倍获得金币，若对局失败，翻倍特权将在再下一把使用；',
  '3、若对局存在逃跑、异常对局或者抄底，将不会使用翻倍特权，会直接再下一局进行判定；触发输赢封顶的玩家，将根据自身携带金币量进行翻倍获得；',
  '4、乘胜追击礼包的翻倍特权和翻倍卡效果只能同时触发一种；',
  '5、双扣在法律允许范围内拥有对本活动的解释权利。',
];

/** After a win: gold at once, and the next wins pay double. */
@activeUIEmit
@component('DoubleGiftLayer')
export class DoubleGiftLayer extends fields(ChainOffer, {
  prizes: Node,
  RichText_max: RichText,
  btnBuy: PriceTag,
}) {
  protected readonly goodsName = '乘胜追击';
  private gift = readDoubleGift({});
  private place = 0;

  override hears() {
    return { ...super.hears(), onUpdateData: this.onUpdateData.bind(this) };
  }

  onUpdateData(gift: unknown, bought?: () => void): void {
    this.gift = readDoubleGift(gift);
    this.whenBought = bought;
    this.goods = undefined;
    if (this.shop && this.gift.propId)
      askForGoods(this, this.shop, this.gift.propId, goods => this.show(goods));
  }

  onBtnBuy(): void {
    playClick();
    if (!this.shop) return;
    const arrived = () => {
      this.report(TK_ID.ZW_TK_EVENT_DOUBLEGIFT_BUY_SUC);
      this.leaveBought();
    };
    if (this.pay({ arrived })) this.report(TK_ID.ZW_TK_EVENT_DOUBLEGIFT_BUY);
  }

  override onBtnClose(): void {
    this.report(TK_ID.ZW_TK_EVENT_DOUBLEGIFT_CLOSE);
    super.onBtnClose();
  }

  onBtnInfo(): void {
    playClick();
    showRules(RULES);
  }

  private get shop(): number | undefined {
    return StoreConfig.gameDoubleGift[this.gift.gameId];
  }

  private show(goods: Product): void {
    const { propId, propCnt, goldMax } = this.gift;
    const gold = goods.itemqty ?? 0;
    this.goods = goods;
    this.btnBuy.showPrice(read.number(goods.parprice) / 100);
    showPrizes(this.prizes, [
      { picture: goldHeap(gold), name: '金币立即到账', amount: `金币 ${gold}` },
      { picture: propPicture(PropConfig.propBufWin), name: '下次获胜生效', amount: `赢翻倍 ${propCnt}次` },
    ]);
    this.RichText_max.text = `<color=#f1694e>最高额外获得</color><color=#ff8b03>${goldMax / 10_000}</color><color=#f1697e>万</color>`;
    if (propidMap.includes(propId)) this.place = propidMap.indexOf(propId);
    this.report(TK_ID.ZW_TK_EVENT_DOUBLEGIFT_SHOW, `展示翻倍礼包${propId}`);
  }

  private report(event: number, label = '购买成功翻倍礼包'): void {
    const { roomLv, gameId, winScale, propId, zsr } = this.gift;
    reportEvent(event + this.place, label, { roomleve: roomLv, gameid: gameId, winScale, propId, zsr });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    doubleGiftLayer: DoubleGiftLayer;
  }
}
