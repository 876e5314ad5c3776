import { Button, component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isXiaoMi } from '#framework/util/builds';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { DIAMONDS_PER_YUAN, goldHeap, OfferView, PriceTag, showPrizes } from '#lobby/base/offer/index';
import { onArrival, ProductItemList } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { Countdown } from '#lobby/base/screens/countdown';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { type MysteriousGift, mysteriousGiftController, nextGiftAt } from './mysteriousGiftController';
import { clockText, discountOf, timeLeftText } from './texts';

const BOUGHT = 1;
/** In ms, between two questions for the next gift. */
const ASK_EVERY = 5000;
const TOAST_SECONDS = 2.5;

const secondsUntil = (time: number): number => Math.floor(time - Date.now() / 1000);

/** Gold at a discount, for some days, and again some hours after each purchase. */
@activeUIEmit
@component('mysteriousGiftLayer')
export class mysteriousGiftLayer extends fields(OfferView, {
  prizes: Node,
  seal: Node,
  labelOff: Label,
  labelTime: Label,
  saleCountdown: Label,
  prices: Node,
  priceNow: PriceTag,
  pricePre: PriceTag,
  btnBuy: PriceTag,
  btnBuyFinish: Node,
}) {
  protected readonly goodsName = '神秘礼包';
  private gift?: MysteriousGift;
  private askedAt = 0;
  private readonly untilEnd = new Countdown(this, left => this.showTimeLeft(left));
  private readonly untilNext = new Countdown(this, left => this.showWait(left));

  override onEnable(): void {
    super.onEnable();
    mysteriousGiftController.follow(this, { getActInfo: gift => this.onRespActInfo(gift) });
    onArrival(this, mysteriousGiftController.askAnew);
    mysteriousGiftController.getActInfo(({ price }) =>
      reportEvent(TK_ID.ZW_TK_EVENT_SHOW_MYSTERIOUS, '神秘礼包曝光', { price }),
    );
  }

  onRespActInfo(gift: MysteriousGift): void {
    const { productid: id, price, unit, rate, state } = gift;
    const gold = Math.round(unit * price * rate);
    const name = `神秘礼包${price}元礼包`;
    this.gift = gift;
    this.goods = { id, name, desc: '', itemcode: ProductItemList.GOLD, parprice: 100 * price, ext: {} };
    showPrizes(this.prizes, [{ picture: goldHeap(gold), name: '金币', amount: `x${gold}` }]);
    this.seal.active = this.prices.active = true;
    this.labelOff.text = `${Math.round(100 * rate - 100)}%`;
    showWorth(this.priceNow, price);
    showWorth(this.pricePre, price * rate);

    const isBought = state === BOUGHT;
    this.btnBuyFinish.active = isBought;
    this.btnBuy.node.active = !isBought;
    this.btnBuy.showText(`领${discountOf(rate)}折优惠`);
    this.saleCountdown.node.active = false;
    if (isBought && gift.lastbuytime > 0) this.untilNext.start(secondsUntil(nextGiftAt(gift)), true);
    else this.untilNext.stop();
    this.untilEnd.start(secondsUntil(gift.seconds), true);
    if (!mysteriousGiftController.isValidTime(gift)) this.emit('hallLeftPanel', 'hideMysteriousGiftBtn');
  }

  onBtnBuy(): void {
    playClick();
    this.pay({ waitText: '正在支付中~' });
  }

  onBtnBuyFinish(): void {
    if (!this.gift) return;
    const next = nextGiftAt(this.gift);
    const wait = clockText('距离领取下次优惠还有', secondsUntil(next));
    showToast(next < this.gift.etime ? wait : '本期优惠活动已结束，请下次再来', TOAST_SECONDS);
  }

  override onBtnClose(): void {
    if (pfbm.isShow('messageSimpleBox')) pfbm.async().ui('messageSimpleBox').hide();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_CLOSE_MYSTERIOUS, '神秘礼包关闭', { price: this.gift?.price ?? 0 });
    super.onBtnClose();
  }

  private showTimeLeft(left: number): void {
    this.labelTime.text = timeLeftText(left);
    this.btnBuy.getComponent(Button)!.interactable = left > 0;
    if (left > 0) return;
    this.untilEnd.stop();
    lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.mysteryGift);
  }

  private showWait(left: number): void {
    this.saleCountdown.node.active = left >= 0;
    this.saleCountdown.text = clockText('下次优惠', left);
    // The service's clock may be behind, so that it goes on telling of a wait that is over.
    if (left < 0)
      this.scheduleOnce(this.askForNext, Math.max(0, this.askedAt + ASK_EVERY - Date.now()) / 1000);
  }

  private askForNext(): void {
    this.askedAt = Date.now();
    mysteriousGiftController.askAnew();
  }
}

function showWorth(tag: PriceTag, yuan: number): void {
  // 1.15 * 6 * 10 must not fall short of 69.
  const whole = (amount: number) => Math.floor(amount + 1e-9);
  if (isXiaoMi() || HallData.isExchangeRechargeMode()) tag.showDiamonds(whole(yuan * DIAMONDS_PER_YUAN));
  else tag.showText(`${whole(yuan)}元`);
}

declare module '#framework/uibus/views' {
  interface Views {
    mysteriousGiftLayer: mysteriousGiftLayer;
  }
}
