import { component, fields, Label } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { Closable } from '#framework/views/closable';
import { openShop } from '#lobby/base/screens/openScreen';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { wallet } from './coupons';

/** Tells the player of coupons that end within three days. */
@component('CouponNearTimeLimitTip')
export class CouponNearTimeLimitTip extends fields(Closable, { content: Label }) {
  override start(): void {
    const count = wallet().near3DayTimeLimit;
    if (count) this.content.text = `您有${count}张优惠券即将过期，请尽快使用`;
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_COUPON_NEAR_LIMIT_TIME_TIP, '大厅过期提示展现埋点');
  }

  onBtnJumpToStore(): void {
    this.onBtnClose();
    openShop('coupon');
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_COUPON_JUMP_TO_STORE, '点击跳转埋点');
  }
}
