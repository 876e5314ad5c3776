import { Button, component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { GameConfig } from '#framework/config/gameConfig';
import { roundedAmount, wholeWan } from '#framework/format/amounts';
import * as read from '#framework/format/read';
import { minutesClock } from '#framework/format/times';
import { outsideName } from '#framework/ui/names';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { UIEmit } from '#framework/uibus/uiEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { playClick } from '#lobby/base/data/soundConfig';
import { goldHeap, PriceTag, showPrizes } from '#lobby/base/offer/index';
import { askForShop, isOnItsWay, refusesToSellAnything } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { members, readPayload } from '#lobby/base/requests/payload';
import { Script } from '#lobby/base/requests/scripts';
import { Countdown } from '#lobby/base/screens/countdown';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { ChainOffer } from '../chainOffer';

const readGift = read.record({
  /** The lost gold, and what comes on top for money. */
  award: read.number,
  awardext: read.number,
  /** In yuan, and the id of its goods. */
  price: read.number,
  id: read.number,
  countdown: read.number,
  oldsr: read.maybe(read.number),
  per: read.maybe(read.number),
});
type Gift = read.Read<typeof readGift>;
export const readReply = read.record({ flag: read.code, data: read.maybe(readGift) });

const OFFERED = 1;
const FREE = 1;
/** By the lobby's game id. */
const SHOPS: Readonly<Record<number, number>> = { 42108: 1158, 42215: 1159 };
/** The landlord game's table, which is no part of this client. */
const TABLE = outsideName('gameCenter');

/** Gives back what was lost in the landlord game: free through its table, or with more on top for money. */
@activeUIEmit
@component('LiabilityFreeGift')
export class LiabilityFreeGift extends fields(ChainOffer, {
  btnClose: Node,
  prizes: Node,
  seal: Node,
  labelOff: Label,
  labelTotal: Label,
  labelCountDown: Label,
  btnBuy: PriceTag,
}) {
  protected readonly goodsName = '系统包赔liabilityFreeGift';
  private type = FREE;
  private productid = 0;
  private left = 0;
  private stock: Product[] = [];
  private readonly countdown = new Countdown(this, left => this.showTime(left));

  override start(): void {
    askForShop(this, SHOPS[GameConfig.gameid], goods => {
      this.stock = goods;
    });
  }

  override onEnable(): void {
    super.onEnable();
    this.left = 0;
    this.btnClose.active = this.labelCountDown.node.active = false;
    const parameters = { reqActInfo: 1, usegameid: GameIDList.DVDDZ_SK };
    lobbyAwardController.onReqLobbyAward(parameters, Script.noLossGift, GameConfig.gameid, reply => {
      if (this.isValid && this.node.active) this.updateUI(readPayload(reply, members));
    });
  }

  override onDisable(): void {
    super.onDisable();
    this.countdown.stop();
  }

  /** 1 the free gift, 2 the paid one. */
  setType(type: number): void {
    this.type = type;
    this.btnClose.active = this.labelCountDown.node.active = type !== FREE;
  }

  setCallBack(bought?: () => void, closed?: () => void): void {
    this.callbackClose(closed, false, bought);
  }

  updateUI(reply: unknown): void {
    const { flag, data } = readReply(reply);
    if (flag !== OFFERED) return;
    if (this.type === FREE) this.showFree(data);
    else if (data.countdown > 0 || isOnItsWay(data)) this.showPaid(data);
    else showMessage('礼包已超时！', () => this.isValid && this.close());
  }

  onBtnGet(): void {
    playClick();
    if (this.type === FREE) this.emit(TABLE, 'getLiabilityFreeAward');
    else this.onBtnBuy();
  }

  private showFree({ award }: Gift): void {
    showPrizes(this.prizes, [{ picture: goldHeap(award), name: '送您转运', amount: `${award}金币` }]);
    this.seal.active = false;
    this.labelTotal.text = '';
    this.btnBuy.showText('免费领取');
  }

  private showPaid({ award, awardext, price, id, countdown, oldsr, per }: Gift): void {
    const total = award + awardext;
    const proportion = awardext ? Math.round((total / awardext) * 100) : 0;
    this.productid = id;
    this.btnBuy.showPrice(price, ' 领取');
    this.seal.active = proportion > 0;
    this.labelOff.text = `${proportion}%`;
    this.labelTotal.text = `共${wholeWan(total, 100_000)}`;
    showPrizes(this.prizes, [
      { picture: goldHeap(award), name: '返还输分', amount: `${roundedAmount(award)}金币` },
      { picture: goldHeap(awardext), name: '额外赠送', amount: `${roundedAmount(awardext)}金币` },
    ]);
    this.countdown.start(countdown, true);
    const facts = { oldsr, per, price, proportion };
    reportEvent(TK_ID.ZW_TK_EVENT_GAME_SHOW_LIABILITYFREE, '斗地主专属免赔礼包曝光次数', facts);
  }

  /** Also when the screen was closed since, and has not asked for its goods. */
  protected override get isSold(): boolean {
    return isOnItsWay({ id: this.productid });
  }

  private showTime(left: number): void {
    this.left = left;
    this.btnBuy.getComponent(Button)!.interactable = !this.isSold;
    if (this.isSold) return this.countdown.hold();
    if (left < 0) this.close();
    else this.labelCountDown.text = `倒计时：${minutesClock(left)}`;
  }

  private onBtnBuy(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_GAME_BTN_PAY_LIABILITYFREE, '斗地主专属免赔礼包点击购买次数');
    // Perhaps he has bought it, and it is no longer offered.
    if (this.left <= 0 && refusesToSellAnything()) return;
    this.goods = this.stock.find(({ id }) => Number(id) === this.productid);
    if (this.left <= 0) showMessage('您已超时，下次早点来哦~');
    else if (!this.goods) showMessage('商品信息获取失败，请稍后再试！');
    else
      this.pay({
        arrived: () => this.finish(),
        failureText: () =>
          this.left > 3 ? '支付失败，请重新支付，如有问题可联系客服' : '支付失败，如有问题可联系客服',
      });
  }

  /** The room list's button goes even if the screen has gone first. */
  private finish(): void {
    UIEmit.emit(TABLE, 'reqSr');
    UIEmit.emit('roomList', 'hideLiabilityFreeGift');
    this.leaveBought();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    liabilityFreeGift: LiabilityFreeGift;
  }
}
