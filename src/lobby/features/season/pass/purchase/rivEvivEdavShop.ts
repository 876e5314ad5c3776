import { Button, component, fields, Label, Node, RichText, stopTweens, tween } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { Closable } from '#framework/views/closable';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { playClick } from '#lobby/base/data/soundConfig';
import { sells } from '#lobby/base/offer/index';
import { askForShop, buy, refusesToSell } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';
import { reloadPage } from '../awards/claiming';
import { type PassEvent, report } from '../events';
import { PASS_SHOP, type Pass, Privilege, passes } from '../records';
import { bothOf, levelsOf, tally } from '../rewards';
import { rivEvivEdavData } from '../rivEvivEdavData';
import { stressed, totalsText } from '../texts';

const GOODS_NAME = 'diz';

function markBought(button: Node): void {
  button.find('Label_jg')!.getComponent(Label)!.text = '已购买';
  button.find('Label_yj')!.active = false;
  button.getComponent(Button)!.interactable = false;
}

/** Sells the two passes. */
@component('rivEvivEdavShop')
export class rivEvivEdavShop extends fields(Closable, {
  Label_base: RichText,
  Label_premium: RichText,
  Label_award: RichText,
  Button_base: Node,
  Button_premium: Node,
}) {
  private goods: Product[] = [];

  override onEnable(): void {
    const { privilege } = rivEvivEdavData.getActivePageData();
    analyticsController.trackThinkGoods(GOODS_NAME);
    if (privilege === Privilege.none) this.breathe();
    else markBought(this.Button_base);
    if (privilege === Privilege.premium) markBought(this.Button_premium);
  }

  override onDisable(): void {
    stopTweens(this.Button_premium);
  }

  override start(): void {
    const page = rivEvivEdavData.getActivePageData();
    const signIn = ({ privilege }: Pass) => `每日签到免费领${stressed(page.sign_config[privilege] ?? 0)}经验`;
    this.askForGoods();
    this.Label_award.text = totalsText(tally(levelsOf(page).flatMap(bothOf)));
    this.Label_base.text = signIn(passes.normal);
    this.Label_premium.text = signIn(passes.premium);
  }

  onBtnBuyShowRivEvivEdav(): void {
    this.buyPass(passes.normal, 'BUY68');
  }

  onBtnBuyShowRivEvivEdavVIP(): void {
    this.buyPass(passes.premium, 'BUY128');
  }

  override onBtnClose(): void {
    report('BUYCLOSE');
    super.onBtnClose();
  }

  private askForGoods(): void {
    askForShop(this, PASS_SHOP, goods => {
      this.goods = goods;
      for (const button of [this.Button_base, this.Button_premium]) sells(button, ...goods);
    });
  }

  private buyPass(pass: Pass, event: PassEvent): void {
    playClick();
    if (rivEvivEdavData.getActivePageData().privilege >= pass.privilege) return showMessage('您已购买过！');
    if (refusesToSell(...this.goods)) return;
    const goods = this.goods.find(({ id }) => Number(id) === pass.id);
    if (!goods) this.askForGoods();
    const hasBegun = buy(goods, {
      name: GOODS_NAME,
      waitText: '正在支付中~',
      waitSeconds: 15,
      arrived: () => {
        reloadPage();
        showAwards({ gold: pass.gold });
        if (this.isValid) this.close();
        return true;
      },
    });
    if (hasBegun) report(event);
  }

  private breathe(): void {
    tween(this.Button_premium)
      .to(0.14, { scale: 1.09 })
      .to(0.17, { scale: 0.95 })
      .to(0.23, { scale: 1.04 })
      .to(0.23, { scale: 1 })
      .delay(4)
      .repeat()
      .start();
  }
}
