import { component, fields, Label, RichText, Sprite, Toggle } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { showToast } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { cardArt } from '../awardLook';
import { cardsOf } from '../cardPage';
import { MonthCardData } from '../monthCardController';
import { cardConfigs, TableKey, TableKeyString } from '../monthConfig';
import { firstPeriodPrice } from '../prices';
import { appStoreTerms, huaweiTerms } from './texts';

/** What a store wants read before a subscription. */
abstract class TermsDialog extends Closable {
  onBtnContinue(): void {
    this.emit('monthCardShop', 'checkBuySubscribe');
    this.onBtnClose();
  }
}

@activeUIEmit
@component('MonthCardProLayer')
export class MonthCardProLayer extends fields(TermsDialog, {
  card: Sprite,
  txtTitle: Label,
  txtTips: Label,
  terms: Label,
}) {
  onRestData(card: TableKey = TableKey.week, tip = ''): void {
    this.card.src = cardArt(`card-${TableKeyString[card]}`);
    this.txtTitle.text = `【${cardConfigs[card].name}】`;
    this.txtTips.text = tip;
    this.terms.text = appStoreTerms(cardConfigs[card]).join('\n');
  }
}

@activeUIEmit
@component('MonthCardProLayerHW')
export class MonthCardProLayerHW extends fields(TermsDialog, { terms: RichText, Toggle_check: Toggle }) {
  override onEnable(): void {
    this.Toggle_check.isChecked = false;
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_SUBSCRIBE_SHOW, '订阅说明弹窗曝光');
  }

  onRestData(card: TableKey = TableKey.week): void {
    this.terms.text = huaweiTerms(
      cardConfigs[card],
      firstPeriodPrice(cardsOf(MonthCardData.activePageData)[card]),
    )
      .map(([label, value]) => `<b><color=#834D35>${label}</color></b><color=#B0683B>${value}</color>`)
      .join('<br/>');
  }

  onBtnCancel(): void {
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_SUBSCRIBE_CEL, '订阅说明弹窗-取消按钮点击');
    this.onBtnClose();
  }

  override onBtnContinue(): void {
    if (!this.Toggle_check.isChecked) {
      playClick();
      return showToast('请勾选同意下方自动续费协议和隐私协议');
    }
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_SUBSCRIBE_BUY, '订阅说明弹窗-购买按钮点击');
    super.onBtnContinue();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    monthCardProLayer: MonthCardProLayer;
    monthCardProLayerHW: MonthCardProLayerHW;
  }
}
