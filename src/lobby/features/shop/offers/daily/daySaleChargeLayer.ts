import { Button, component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { twoUnitsText } from '#framework/format/times';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showRules } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { OfferView, PriceTag } from '#lobby/base/offer/index';
import { keepFresh, ProductItemList, refreshPurse } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { Countdown } from '#lobby/base/screens/countdown';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { checkIsFreeAward, type DaySale, DaySaleState } from './daySale';
import { daySaleChargeController } from './daySaleChargeController';
import { goldText, showPool } from './Pool';

/** Stands for tomorrow's free draw in the reward popup. */
const FREE_ORDER = { type: ProductItemList.PROP_NORMAL, propid: 10000001, value: 1 };
/** By the kind of the bonus. */
const SEALS: Readonly<Record<number, string>> = { 2: '超值', 3: '至尊' };
/** In seconds: until the screen tells of a free draw, and locks its button. */
const DRAW_TIME = 0.5;
const LOCK_AFTER = 0.5;

const RULES = [
  '1、活动时间：每日特惠每7天刷新一次。',
  '2、抽奖一次可获得必得奖励和额外奖励，额外奖励从奖池中随机抽取，每个奖励仅可抽中一次，一周内累抽6次必得所有奖励。',
  '3、额外奖励抽奖概率为：金币赠送比例20%，抽取概率为20%、金币赠送比例30%，抽取概率为20%、金币赠送比例40%，抽取概率为18%、金币赠送比例50%，抽取概率为14%、金币赠送比例70%，抽取概率为14%、明日免单奖，抽取概率14%。',
  '4、若抽中免单奖励未领取，下一个奖池周期开始后将无法领取，请及时领取。',
  '5、本产品在法律允许范围内拥有对本活动的解释权利。',
];

/** One pack of gold a day, each with a draw from the week's pool. */
@activeUIEmit
@component('DaySaleChargeLayer')
export class DaySaleChargeLayer extends fields(OfferView, {
  srGetLabel: Label,
  pool: Node,
  sealText: Label,
  downCountLabel: Label,
  payGetBtn: PriceTag,
  freeGetBtn: PriceTag,
  tomorrowGetBtn: Node,
}) {
  protected readonly goodsName = '每日特惠';
  /** The next pool was asked for. */
  private isTimeGet = false;
  private isDrawing = false;
  private readonly countdown = new Countdown(this, left => this.showTime(left));

  override start(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_CNT_DAYSALE_CHARGE_SHOW, '每日特惠礼包曝光');
  }

  override onEnable(): void {
    super.onEnable();
    this.isTimeGet = false;
    daySaleChargeController.follow(this, { getActInfo: reply => this.respActInfo(reply) });
    keepFresh(this, () => daySaleChargeController.getActInfo());
  }

  respActInfo({ code, data, message }: Reply<DaySale>): void {
    hideWaiting();
    this.isDrawing = false;
    if (code !== 0 || !data) return showMessage(message || '系统出错，请联系客服！');
    this.initPayInfo(data);
    this.initActInfo(data);
    showPool(this.pool, data);
    this.countdown.start(data.seconds - 1, true);
  }

  onBtnPay(): void {
    this.pay({ waitText: '正在支付中~' });
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DAYSALE_PAY, '点击抽一次按钮');
  }

  onBtnFreeGet(): void {
    if (this.isDrawing) return;
    this.isDrawing = true;
    showWaiting('正在抽取中~');
    daySaleChargeController.getActAward(({ message }) => {
      if (this.isValid) this.scheduleOnce(() => this.tellDraw(message), DRAW_TIME);
    });
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DAYSALE_GETAWARD, '点击免费领取按钮');
  }

  onBtnHelp(): void {
    showRules(RULES);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DAYSALE_HELP, '点击帮助按钮');
  }

  private initPayInfo(sale: DaySale): void {
    const { pid, price, lv, prelv, lvdown, type } = sale;
    const ext = { nowLv: lv, prelv, lvdown, lvtype: type };
    this.goods = {
      id: pid,
      itemcode: ProductItemList.GOLD,
      name: `每日特惠${price}元礼包`,
      parprice: price * 100,
      desc: '',
      ext,
      awardShowExt: checkIsFreeAward(sale) ? { 0: FREE_ORDER } : {},
    };
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DAYSALE_PAYINFO, '每日特惠礼包支付相关', ext);
  }

  private initActInfo(sale: DaySale): void {
    const { state, price, unit, type } = sale;
    const isFree = state === DaySaleState.free;
    const isFreeTomorrow = state === DaySaleState.drawn && checkIsFreeAward(sale);
    this.freeGetBtn.node.active = isFree;
    this.tomorrowGetBtn.active = isFreeTomorrow;
    this.payGetBtn.node.active = !isFree && !isFreeTomorrow;
    for (const button of [this.payGetBtn, this.freeGetBtn]) button.showPrice(price);
    this.srGetLabel.text = `必得${goldText(unit * price)}金币，再抽一份额外奖励`;
    this.sealText.text = SEALS[type] ?? '特惠';
    this.payGetBtn.getComponent(Button)!.interactable = true;
    this.unschedule(this.lock);
    if (state !== DaySaleState.forSale) this.scheduleOnce(this.lock, LOCK_AFTER);
  }

  private lock(): void {
    this.payGetBtn.getComponent(Button)!.interactable = false;
  }

  private tellDraw(message?: string): void {
    showMessage(message || '请求抽奖出错，请联系客服！');
    if (message) return this.askAgain();
    this.isDrawing = false;
    hideWaiting();
  }

  private askAgain(): void {
    daySaleChargeController.getActInfo();
    refreshPurse();
  }

  private showTime(left: number): void {
    this.downCountLabel.text = left < 0 ? '' : `奖池 ${twoUnitsText(left)} 后刷新`;
    if (left >= 0) return;
    showMessage('当前奖池已结束，新的奖池周期马上开始！', () => {
      if (!this.isTimeGet) daySaleChargeController.getActInfo();
      this.isTimeGet = true;
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    daySaleChargeLayer: DaySaleChargeLayer;
  }
}
