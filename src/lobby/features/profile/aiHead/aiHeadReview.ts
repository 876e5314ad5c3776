import { component, fields, Sprite } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { baseUI } from '#framework/views/baseUI';
import { OK_OR_CANCEL, showMessage, showTip } from '#lobby/base/boxes/openBoxes';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { buy, refreshPurse, refusesToSell, StoreConfig } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { UserData } from '#session/userData';
import { showOwnHead } from '../head/showOwnHead';
import { aiHeadController } from './aiHeadController';

/** The popup's name in the analytics of goods. */
const NAME = 'ai头像';
const SUBMITTING = '正在为您提交信息...';

const diamonds = {
  shopid: StoreConfig.lobbyZuanshiShop,
  itemcode: 8,
  parprice: 800,
  id: 1490,
  name: '80钻石',
};

export interface ReviewOffer {
  url: string;
  /** In diamonds. */
  reviewcost: number;
  /** Called when no review has come of it. */
  errorCallBack(): void;
}

/** Shows the head of today beside the new one, and hands that in. */
@component('aiHeadReview')
export class aiHeadReview extends fields(baseUI, { ZW_Orign_Head: Sprite, ZW_Ai_Img: Sprite }) {
  private offer!: ReviewOffer;
  private isSubmitting = false;

  setData(offer: ReviewOffer): void {
    this.offer = offer;
    analyticsController.trackThinkGoods(NAME);
    showOwnHead(this.ZW_Orign_Head);
    loadRemoteImage(this.ZW_Ai_Img, offer.url, 'hall');
  }

  onBtnUploadReview(): void {
    const { reviewcost } = this.offer;
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_SURE_REVIEW, '点击提交审核');
    if (!reviewcost) return this.submit();
    if (UserData.yb < reviewcost && refusesToSell(diamonds)) return;
    showMessage(
      `是否支付${reviewcost}钻石使用头像并提交审核？审核将在2个工作日完成，完成后有邮件通知`,
      () => this.pay(),
      () => reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_SURE_REVIEW_USE_ZUANSHI_CANCEL, '钻石兑换-点击取消'),
    );
  }

  private pay(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_SURE_REVIEW_USE_ZUANSHI_OK, '钻石兑换-点击确认');
    if (UserData.yb >= this.offer.reviewcost) return this.submit();
    showTip(
      '您的钻石不足，是否充值8元购买【80钻石】，充值成功后自动使用头像并提交审核',
      OK_OR_CANCEL,
      () => this.buyDiamonds(),
      () => reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_SURE_REVIEW_USE_MONEY_CANCEL, '人民币充值-点击取消'),
    );
  }

  private buyDiamonds(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_SURE_REVIEW_USE_MONEY_OK, '人民币充值-点击确认');
    buy(diamonds, { name: NAME, arrived: () => this.isValid && this.submit() });
  }

  private submit(): void {
    if (this.isSubmitting) return;
    this.isSubmitting = true;
    showWaiting(SUBMITTING, 5);
    aiHeadController.imgreview(reply => {
      this.isSubmitting = false;
      refreshPurse();
      if (!this.isValid) return;
      hideWaiting();
      if (reply.code === 0) return this.close();
      this.offer.errorCallBack();
      showMessage(reply.message);
    }, this.offer.url);
  }

  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_CLOSE_SURE_REVIEW, '点击关闭确认使用');
    super.onBtnClose();
    this.offer.errorCallBack();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    aiHeadReview: aiHeadReview;
  }
}
