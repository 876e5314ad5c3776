import { component, fields, Label, Node, Skeleton, Toggle } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { offerAmount } from '#framework/format/amounts';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { onArrival } from '#lobby/base/purchase/index';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { onNewDay } from '#session/newDay';
import { CardFan } from './CardFan';
import { cardsOf } from './cardPage';
import { MonthCardAward } from './held/monthCardAward';
import { canSubscribe, MonthCardData, monthCardController } from './monthCardController';
import { MonthCardShop } from './monthCardShop';
import { cardConfigs, TableKey, TableNextKey } from './monthConfig';
import { animationBuy, animationPlaying, animationWating } from './puppets';

const TAB_EVENTS = [
  [TK_ID.ZW_TK_BTN_MONTHCARD_WEEK, '周卡页签按钮点击'],
  [TK_ID.ZW_TK_BTN_MONTHCARD_MONTH, '月卡页签按钮点击'],
] as const;

const cardAt = (key: TableKey) => cardsOf(MonthCardData.activePageData)[key];
const heldAt = (key: TableKey): number => Number(cardAt(key).isBuy === 1);

/** The week card and the month card: what they bring, or to whoever holds one, its rewards. */
@activeUIEmit
@component('MonthCardLayer')
export class MonthCardLayer extends fields(baseUI, {
  Button_menu: [Toggle],
  fan: CardFan,
  Sprite_player: Skeleton,
  Sprite_buy: Skeleton,
  buyShade: Node,
  Node_unBuy: MonthCardShop,
  Node_Buy: MonthCardAward,
  Label_Buy: Node,
  promise: Label,
  Label_awardTotal: Label,
  Button_xfxy: Node,
}) {
  override isFullScreen = true;
  private shown: TableKey = TableKey.week;
  /** Of the card that was just bought, until the player is told of it. */
  private newGold = 0;
  private whenShown?: () => void;
  /** The page says which tab is shown next. */
  private isFirst = true;

  override onLoad(): void {
    super.onLoad();
    this.Button_xfxy.active = canSubscribe();
    this.Sprite_player.setEventListener(() => this.showContent(), ['add_img']);
    this.Sprite_player.setCompleteListener(({ over }) => over && this.rest());
    this.Sprite_buy.setCompleteListener(() => this.tellNewGold());
  }

  override onEnable(): void {
    super.onEnable();
    this.Node_unBuy.askForGoods();
    if (this.isFirst)
      this.shown = MonthCardData.activePageData.showTab === 'month' ? TableKey.month : TableKey.week;
    this.isFirst = false;
    this.select(this.shown);
    onNewDay(this, () => this.updateInfo());
    onArrival(this, () => this.updateInfo());
    hideWaiting();
  }

  override hears() {
    return {
      showBuyAniCheck: this.showBuyAniCheck.bind(this),
      updateInfo: this.updateInfo.bind(this),
      updateFirst: (isFirst: boolean): void => {
        this.isFirst = isFirst;
      },
    };
  }

  onBtnMenu(tab: Toggle): void {
    if (!tab.pressed) return;
    playClick();
    this.select(this.Button_menu.indexOf(tab) as TableKey, true);
  }

  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_BTN_MONTHCARD_CLOSE, '返回按钮点击');
    super.onBtnClose();
  }

  override close(): void {
    this.tellNewGold();
    super.close();
  }

  private updateInfo(): void {
    monthCardController.getActivePageInfo(1, code => code === 0 && this.isValid && this.select(this.shown));
  }

  private select(key: TableKey, isTapped = false): void {
    const [event, label] = TAB_EVENTS[key];
    reportEvent(event, label);
    this.shown = key;
    this.Button_menu[key].isChecked = true;
    this.fan.bringForward(key, isTapped);
    if (isTapped) {
      const left = TableNextKey[key];
      this.Node_unBuy.node.active = this.Node_Buy.node.active = false;
      this.Sprite_player.setAnimation(0, animationPlaying(left, heldAt(left), heldAt(key)));
    } else {
      this.rest();
      this.showContent();
    }
  }

  private rest(): void {
    this.Sprite_player.setAnimation(0, animationWating[this.shown][heldAt(this.shown)], true);
  }

  private showContent(): void {
    const { shown } = this;
    const { unit, days, awardNow } = cardConfigs[shown];
    const isHeld = !!heldAt(shown);
    this.Node_Buy.node.active = this.Label_Buy.active = isHeld;
    this.Node_unBuy.node.active = this.promise.node.active = this.Label_awardTotal.node.active = !isHeld;
    this.promise.text = `开通${unit}卡，${days}天可领价值`;
    this.Label_awardTotal.text = `${offerAmount(awardNow.total)}金币奖励`;
    if (isHeld) this.Node_Buy.updateAward(shown, cardAt(shown));
    else this.Node_unBuy.updateUnBuyDataRight(shown, cardAt(shown));
  }

  /** `shown` is called when the player has seen the card's gold. */
  private showBuyAniCheck({ id }: Product, shown?: () => void): void {
    this.whenShown = shown;
    const bought = cardConfigs.findIndex(({ goods }) => goods.includes(Number(id)));
    this.newGold = cardConfigs[bought].awardNow.now;
    this.buyShade.active = true;
    // He may look at the other card by now.
    this.Sprite_buy.setAnimation(0, animationBuy[bought]);
  }

  /** After the card's arrival, or when he leaves before its end. */
  private tellNewGold(): void {
    const { newGold: gold } = this;
    this.buyShade.active = false;
    this.newGold = 0;
    if (gold) showAwards({ gold });
    this.whenShown?.();
    this.whenShown = undefined;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    monthCardLayer: MonthCardLayer;
  }
}
