import { Component, component, fields, Label, Node } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { formatDateTimeString } from '#framework/format/dateTexts';
import { Util } from '#framework/util';
import { isHuaWei, isPlatFormGW } from '#framework/util/builds';
import { showMessage, showRichMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPropController } from '#lobby/base/props/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { ExchangeProtocol } from '#net/services/ExchangeProtocol';
import { awaitReply } from '../awaitReply';
import { expiringCoupons, takeWeeklyReminder } from '../model/expiry';
import { balanceOf } from '../model/link';
import { COUPON, FUKA } from '../model/product';
import { skinned } from '../variants';

/** The last second of 2022-08-31 in Beijing, in ms. */
const FUKA_END = 1_661_961_599_000;

/** The shop's top bar. */
@component('ExchangeButton')
export class ExchangeButton extends fields(Component, {
  Label_duihuanNum: Label,
  Label_fukaNum: Label,
  Node_fuka: Node,
  Button_Address: Node,
  btnTip: Node,
  barRight: Node,
}) {
  variant = skinned;
  private expiry = { count: 0, date: '' };

  override onLoad(): void {
    Util.adpaterWechatNodePos(this.barRight);
    this.Node_fuka.active = Date.now() <= FUKA_END;
    this.Button_Address.active = isPlatFormGW() || isHuaWei();
    this.btnTip.active = isPlatFormGW();
    lobbyPropController.follow(this, { NormalPropInfo: () => this.updateSR() });
    this.updateSR();
  }

  updateSR(): void {
    this.Label_duihuanNum.text = `福利券 ${balanceOf(COUPON)}`;
    this.Label_fukaNum.text = `福卡 ${balanceOf(FUKA)}`;
  }

  respExchangeProps(reply: ExchangeProtocol.RespExchangeProps): void {
    const [count, date] = [expiringCoupons(reply), formatDateTimeString(reply.exptime * 1000)];
    this.expiry = { count, date };
    if (count <= 0 || !takeWeeklyReminder(Date.now() / 1000)) return;
    const text = `<color=#1c7664>亲爱的玩家，本月您有<color=#ff6600> ${count} </color>${this.variant.reminder(date)}</color>`;
    showRichMessage(text);
  }

  onBtnDuiHuan(): void {
    const { count, date } = this.expiry;
    showMessage(
      count > 0 ? `您有${count}张福利券将于${date}过期${this.variant.advice}` : '您近期没有福利券过期哦~',
    );
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DUIHUANQUAN, '点击福利券详细');
  }

  onBtnFuka(): void {
    showMessage('福卡于2022年8月31号过期哦，请尽快使用！~');
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_FUKA, '点击福卡详细');
  }

  onBtnExchangeRecord(): void {
    playClick();
    openFeature('ExchangeHistroy').playAnimation();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_DUIHUANHISTORY, '点击福利券详细');
  }

  onBtnTips(): void {
    playClick();
    openFeature('ExchangeMail').playAnimation();
  }

  onBtnExchangeFeedBack(): void {
    playClick();
    awaitReply(this.variant.dimsWait);
    const feedback = openFeature('feedback', hideWaiting);
    if (this.variant.asksAboutCoupons) feedback.callFun('showExchage');
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_FANKUI, '点击反馈');
  }

  onBtnSetAddress(): void {
    playClick();
    openFeature('SetAddress').playAnimation();
  }
}
