import { component, fields, Label, Node, RichText } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { askPlayer, showToast } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { spend } from '#lobby/base/purchase/index';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { dailySignInController } from './dailySignInController';
import { type ActivePageData, dailySignInData, SignInType } from './dailySignInData';
import { sign } from './signing';

const toast = (text: string): void => showToast(text, 2.5);

function offerGold(): void {
  const classfunc = HallData.getUserIsFisrtCharge() ? 'firstChargeLayer' : 'StoreLayer';
  lobbyToolUtil.jumpOtherLayer({ classfunc });
}

/** Sells the cards with which a missed day is signed, and spends them. */
@activeUIEmit
@component('ReSignInCard')
export class ReSignInCard extends fields(baseUI, {
  itemTitle: Label,
  desRichText: RichText,
  tipNum: Label,
  getBtn: Node,
  getMax: Node,
}) {
  override onEnable(): void {
    super.onEnable();
    this.setData(dailySignInData.getActivePageData());
  }

  setData({ cardConfig: { price, days, max }, buyCardNum, cardNum }: ActivePageData): void {
    this.itemTitle.text = `${price}金币购买补签卡1张`;
    this.desRichText.text =
      `<color=#489989>每${days}天限购${max}张（</color><color=#FF7200>${buyCardNum}</color>` +
      `<color=#489989>/${max}）</color>`;
    this.tipNum.text = String(cardNum);
    this.getBtn.active = buyCardNum < max;
    this.getMax.active = buyCardNum >= max;
  }

  onGetBtn(): void {
    playClick();
    const { goldNum, cardConfig } = dailySignInData.getActivePageData();
    if (goldNum < cardConfig.price) return askPlayer('您的金币不足，是否立刻补充？', offerGold);
    spend(answer => dailySignInController.getBuyReSignInCardInfo(answer), {
      arrived: () => {
        if (this.isValid) this.setData(dailySignInData.getActivePageData());
        toast('您已成功购买一张补签卡');
      },
    });
  }

  onReSignInBtn(): void {
    playClick();
    if (dailySignInData.getActivePageData().cardNum <= 0) return toast('你没有补签卡，请先去获得');
    sign(this, SignInType.reSignIn, () => {
      this.emit('dailySignIn', 'upDataSignInInfo');
      this.close();
    });
  }

  onGetMaxBtn(): void {
    playClick();
    toast('每30天限购5张，已超过上限');
  }
}
