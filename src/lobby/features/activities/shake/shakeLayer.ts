import { Button, component, fields, Label, localStore, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { formatDateString } from '#framework/format/dateTexts';
import { minutesClock } from '#framework/format/times';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { OfferView, PriceTag, showPrizes } from '#lobby/base/offer/index';
import { askForShop } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Countdown } from '#lobby/base/screens/countdown';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { onNewDay } from '#session/newDay';
import { UserData } from '#session/userData';
import { CatShow } from './catShow';
import { prizesOf } from './prizesOf';
import {
  SHAKE_BOUGHT,
  SHAKE_PRICES,
  SHAKE_SCRIPT,
  SHAKE_SHOP,
  type ShakeAct,
  type ShakePrize,
} from './shakeAct';
import { shakeActController } from './shakeActController';

const TIP_SECONDS = 3;

/** Each price has an event id of its own. */
const offsetOf = ({ price }: ShakePrize): number => SHAKE_PRICES.indexOf(price) + 1;

/** A shake draws a gift of gold, which can be bought until its time is up. */
@activeUIEmit
@component('ShakeLayer')
export class ShakeLayer extends fields(OfferView, {
  cat: CatShow,
  todayCountLabel: Label,
  todayCountLabel2: Label,
  addCountLabel: Label,
  deliveryLable: Label,
  downCountLabel: Label,
  prizes: Node,
  tipTable: Node,
  noCountTips: Node,
  firstLabelNode: Node,
  quickStartBtn: Node,
  shakeAgainBtn: Node,
  shakeBtn: Button,
  buyBtn: Button,
  priceTag: PriceTag,
}) {
  protected readonly goodsName = '招财进宝';
  private readonly clock = new Countdown(this, left => this.showTime(left));

  override onEnable(): void {
    super.onEnable();
    lobbyAwardController.follow(this, { respShakeAward: hideWaiting });
    // The payment flow keeps the list.
    askForShop(this, SHAKE_SHOP, () => {});
    reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_SHOW_ACT, '摇一摇界面显示人数');
    const { actInfo } = shakeActController.known;
    if (actInfo) this.showAct(actInfo);
    else this.cat.enter();
    onNewDay(this, () => this.refresh());
  }

  onBtnShake(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_BTN_SHAKE, '摇一摇活动点击摇一摇按钮');
    this.shake();
  }

  onBtnShakeAgain(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_BTN_SHAKE_AGAIN, '摇一摇活动点击再摇一次按钮');
    this.shake();
  }

  onBtnBuy(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_BTN_PAY, '摇一摇活动点击购买按钮');
    const { prize, prizeId, productId: id, productName: name } = shakeActController.known.actInfo ?? {};
    this.goods = prize && { id, name, parprice: 100 * prize.price };
    if (prize) reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_PROP_BUY + offsetOf(prize), '摇一摇礼包点击购买');
    this.pay({
      waitText: '正在支付中~',
      waitSeconds: 15,
      extra: { prizeId },
      arrived: () => this.afterPurchase(),
    });
  }

  onBtnStart(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_BTN_START, '摇一摇活动点击立即开始按钮');
    this.emit('hallBottom', 'quickStartGame');
    this.onBtnClose();
  }

  onBtnTips(): void {
    playClick();
    this.tipTable.active = true;
    this.scheduleOnce(this.hideTips, TIP_SECONDS);
  }

  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_BTN_CLOSE, '摇一摇活动点击关闭按钮');
    super.onBtnClose();
  }

  private hideTips(): void {
    this.tipTable.active = false;
  }

  private shake(): void {
    playClick();
    showWaiting('正在请求中~', 5);
    shakeActController.shakeAward(({ code, data, message, describe }) => {
      hideWaiting();
      if (!this.isValid) return;
      const prize = code === 0 && data?.prize;
      if (!prize) return showToast(message || describe || '活动数据异常，请稍后再试~', 2.5);
      this.showPrize(prize);
      this.buyBtn.interactable = true;
      this.cat.shake(prize.index);
      this.refresh();
      reportEvent(TK_ID.ZW_TK_EVENT_SHAKE_PROP_SHOW + offsetOf(prize), `摇一摇礼包曝光${prize.price}`);
    });
  }

  private afterPurchase(): void {
    localStore.setItem(SHAKE_BOUGHT + UserData.userId, formatDateString());
    lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, SHAKE_SCRIPT);
    this.refresh(hideWaiting);
  }

  private refresh(answered?: () => void): void {
    shakeActController.getActInfo(({ code, data }) => {
      answered?.();
      if (this.isValid && code === 0 && data) this.showAct(data);
    });
  }

  private showAct({ isBuy, freeLeft, taskLeft, taskNum, taskMax, countdown, prize }: ShakeAct): void {
    const isBought = isBuy === 1;
    const chances = freeLeft + taskLeft;
    this.quickStartBtn.active = taskLeft < taskMax;
    this.todayCountLabel.text = String(chances);
    this.todayCountLabel2.text = `今日招财机会：${chances}次`;
    this.addCountLabel.text = `${taskNum}/${taskMax}`;
    this.shakeBtn.interactable = this.shakeAgainBtn.active = chances > 0;
    this.todayCountLabel2.node.active = this.downCountLabel.node.active = !isBought;
    this.noCountTips.active = isBought;
    this.buyBtn.interactable = !isBought && countdown > 0;
    if (countdown > 0) this.emit('hallTopPanel', 'showShakeCountDown', true, countdown);
    this.clock.start(countdown - 1, true);

    if (!isBought && countdown <= 0) return this.cat.enter();
    if (prize) this.showPrize(prize);
    this.cat.keep(prize?.index ?? 1);
  }

  private showPrize(prize: ShakePrize): void {
    showPrizes(this.prizes, prizesOf(prize));
    this.deliveryLable.text = `${prize.more}%`;
    this.firstLabelNode.active = prize.isfirst === 1;
    this.priceTag.showPrice(prize.price, '领取', ' 领取');
  }

  private showTime(left: number): void {
    if (this.isSold) return this.clock.hold();
    this.downCountLabel.text = left < 0 ? '超时未购买，请再摇一次' : `倒计时 ${minutesClock(left)}`;
    if (left >= 0) return;
    this.buyBtn.interactable = false;
    this.emit('hallTopPanel', 'showShakeCountDown', false);
  }
}
