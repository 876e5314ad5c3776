import { component, fields, Label, Node, Skeleton } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { sound } from '#framework/sound/sound';
import { pfbm } from '#framework/ui/pfbm';
import { UIEmit } from '#framework/uibus/uiEmit';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showRules } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showClearWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick, SoundConfig } from '#lobby/base/data/soundConfig';
import { LOADING } from '#lobby/base/entries/way';
import { buy, refusesToSell } from '#lobby/base/purchase/index';
import type { Reply } from '#lobby/base/requests/answers';
import { inThisVisit } from '#session/visit';
import { BOX_NAME, BoxOfferView } from './BoxOffer';
import { type Box, type BoxPage, isTopPrize, openBoxOf } from './box';
import { lastChanceText, periodText, RULES } from './boxTexts';
import { luckyBoxController } from './luckyBoxController';
import { reportBox } from './reportBox';

/** Ms after the delivery, when the reward comes up. */
const LEAVE_AFTER = 2000;

const tellRefusal = (reply?: Reply): void => showMessage(reply?.describe || reply?.message);

function playThenLoop(skeleton: Skeleton, once: string, loop: string): void {
  skeleton.node.active = true;
  skeleton.setCompleteListener(({ name }) => name === once && skeleton.setAnimation(0, loop, true));
  skeleton.setAnimation(0, once);
}

/** The box is opened for free, and what it holds can be bought for three minutes. */
@component('LuckyBoxLayer')
export class LuckyBoxLayer extends fields(baseUI, {
  shakeAni: Skeleton,
  openAni: Skeleton,
  shakePanel: Node,
  purchase: BoxOfferView,
  ratio: Node,
  ratioLabel: Label,
  topPrize: Node,
  footnote: Label,
}) {
  /** Whoever gives up the top prize is asked once whether he means it. */
  private isMaxAward = false;
  /** From the tap until the new box is seen. */
  private isDrawing = false;

  override onLoad(): void {
    super.onLoad();
    this.follow(this.shakeAni, {
      add_img1: () => this.reveal(),
      add_img2: () => (this.shakePanel.active = true),
      add_img3: () => (this.shakePanel.active = false),
    });
    this.follow(this.openAni, {
      add_img1: () => (this.purchase.contents.active = true),
      add_img2: () => (this.purchase.terms.active = true),
    });
  }

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods(BOX_NAME);
    this.isDrawing = this.shakeAni.node.active = this.shakePanel.active = false;
    this.putBoxAway();
    showClearWaiting(LOADING);
    luckyBoxController.getActivePageInfo((code, page, reply) => {
      hideWaiting();
      if (!this.isValid || !this.node.active) return;
      if (code === 0 && page) return this.showPage(page);
      this.close();
      tellRefusal(reply);
    });
  }

  onBtnShake(): void {
    this.draw('animation3');
  }

  onBtnShakeRe(): void {
    reportBox('again');
    this.draw('animation4');
  }

  onBtnBuy(): void {
    playClick();
    reportBox('buy');
    if (!this.purchase.isOpen) return showMessage('您已超时，请再开一次~');
    const finish = inThisVisit(() => this.finish());
    buy(this.purchase.goods, {
      name: BOX_NAME,
      paymode: HallData.getExchangeRechargeInfo(),
      arrived: () => {
        // Or he could buy the box again until it goes.
        if (this.isValid) showWaiting(LOADING);
        setTimeout(finish, LEAVE_AFTER);
      },
    });
  }

  override onBtnClose(): void {
    const box = openBoxOf(luckyBoxController.known.page);
    reportBox('close');
    if (!box || !this.isMaxAward || !this.purchase.isOpen) return super.onBtnClose();
    playClick();
    this.offerLastChance(box);
  }

  onBtnHelp(): void {
    playClick();
    showRules(RULES, { width: 820, height: 475 });
  }

  private follow(skeleton: Skeleton, events: Record<string, () => unknown>): void {
    skeleton.setEventListener((_, { name }) => events[name]?.(), Object.keys(events));
  }

  private showPage(page: BoxPage): void {
    const box = openBoxOf(page);
    this.footnote.text = periodText(page);
    if (!box || box.countdown <= 0) return playThenLoop(this.shakeAni, 'animation1', 'animation2');
    this.showBox(box);
    this.purchase.contents.active = this.purchase.terms.active = this.openAni.node.active = true;
    this.openAni.setAnimation(0, isTopPrize(box) ? 'animation2' : 'animation4', true);
  }

  private draw(shaking: string): void {
    const { goods } = this.purchase;
    if (this.isDrawing || (goods && refusesToSell(goods))) return;
    this.isDrawing = true;
    showWaiting(LOADING);
    luckyBoxController.getActiveShakenfo((code, box, reply) => {
      hideWaiting();
      if (!this.isValid) return;
      this.isDrawing = code === 0 && !!box;
      if (!this.isDrawing) return tellRefusal(reply);
      sound.playEffect(SoundConfig.luckBoxShake, false, 'hall');
      this.putBoxAway();
      this.shakeAni.node.active = true;
      this.shakeAni.setAnimation(0, shaking);
    });
  }

  private reveal(): void {
    const box = openBoxOf(luckyBoxController.known.page);
    if (!box) return;
    this.isDrawing = this.shakeAni.node.active = false;
    this.showBox(box);
    sound.playEffect(isTopPrize(box) ? SoundConfig.luckBoxAward2 : SoundConfig.luckBoxAward1, false, 'hall');
    if (isTopPrize(box)) playThenLoop(this.openAni, 'animation1', 'animation2');
    else playThenLoop(this.openAni, 'animation3', 'animation4');
  }

  private showBox(box: Box): void {
    reportBox('show');
    this.isMaxAward = this.topPrize.active = isTopPrize(box);
    this.ratio.active = true;
    this.ratioLabel.text = `${box.scale}%`;
    this.purchase.show(box);
  }

  private putBoxAway(): void {
    this.openAni.node.active = this.ratio.active = false;
    this.purchase.hide();
  }

  private offerLastChance(box: Box): void {
    this.isMaxAward = false;
    const goOn = () => {
      if (this.isValid) this.onBtnBuy();
      reportBox('goBuy');
    };
    const buttons = { btnOkText: '继续支付', btnCloseText: '我再想想' };
    pfbm
      .async()
      .ui('messageBox2')
      .show()
      .callFun(
        ['messageBoxLayer'],
        'setRichText',
        lastChanceText(box),
        goOn,
        () => reportBox('think'),
        buttons,
      )
      .playAnimation()
      .autoTop();
  }

  /** Also for a screen that he has opened meanwhile. The lobby's button goes in any case. */
  private finish(): void {
    pfbm.instance('luckyBoxLayer')?.getComponent(LuckyBoxLayer)?.close();
    UIEmit.emit('hallLeftPanel', 'hideLuckyBoxBtn');
    hideWaiting();
  }
}
