import { component, fields, Label, Node, Skeleton, tween } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { twoUnitsText } from '#framework/format/times';
import { isTPMJ, isXiaoMi } from '#framework/util/builds';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { HallData } from '#lobby/base/data/hallData';
import { sells } from '#lobby/base/offer/index';
import { Countdown } from '#lobby/base/screens/countdown';
import { onNewDay } from '#session/newDay';
import { GOODS_NAME, PassView } from './passView';
import type { PassPage } from './playAwardController';
import { CARD_STEP, PassTierCard } from './TierCard';

const TIP_SECONDS = 5;

/** The lobby's offer of the play pass, in its three tiers. */
@component('playAwardLayer')
export class PlayAwardLayer extends fields(PassView, {
  backdrop: Skeleton,
  content: Node,
  tier0: PassTierCard,
  tier1: PassTierCard,
  tier2: PassTierCard,
  tip: Node,
  tipText: Label,
  held: Node,
  usesLeft: Label,
  time: Label,
}) {
  protected readonly events = {
    shown: TK_ID.ZW_TK_EVENT_BTN_PLAYAWARD_SHOW,
    rules: TK_ID.ZW_TK_EVENT_BTN_PLAYAWARD_RULE,
    tiers: [
      TK_ID.ZW_TK_EVENT_BTN_PLAYAWARD_PROP_1,
      TK_ID.ZW_TK_EVENT_BTN_PLAYAWARD_PROP_2,
      TK_ID.ZW_TK_EVENT_BTN_PLAYAWARD_PROP_3,
    ],
  };
  private readonly countdown = new Countdown(this, left => this.showTime(left));
  private tipPlace = 0;

  override onLoad(): void {
    super.onLoad();
    this.backdrop.setEventListener(() => this.reveal(), ['add_img']);
    this.backdrop.setCompleteListener(
      ({ over }) => over && this.backdrop.setAnimation(0, 'animation2', true),
    );
  }

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods(GOODS_NAME);
    this.content.active = this.backdrop.node.active = false;
    this.countdown.stop();
    this.unschedule(this.nextTip);
    this.load(() => {
      this.backdrop.node.active = true;
      this.backdrop.setAnimation(0, 'animation1');
    });
    onNewDay(this, () => this.renew());
  }

  onBtnBuy(_touch: unknown, place: number): void {
    this.buyTier(this.page?.goods[place]);
  }

  protected override lists(game: number): boolean {
    return game !== GameIDList.SKRVD && super.lists(game);
  }

  protected override onRenewed(): void {
    this.draw();
  }

  private reveal(): void {
    this.content.active = true;
    this.draw();
    this.tip.active = !(isXiaoMi() && isTPMJ());
    this.showTip(0);
    this.tip.x = -CARD_STEP;
    this.schedule(this.nextTip, TIP_SECONDS);
  }

  private draw(): void {
    const { page } = this;
    if (!page) return;
    for (const [i, card] of [this.tier0, this.tier1, this.tier2].entries()) {
      card.show(page.goods[i], page.buy === i + 1);
      sells(card.btnBuy.node, ...this.tiers);
    }
    this.ticker.show(page);
    this.held.active = page.buy !== 0;
    if (page.buy) this.showHeld(page);
  }

  private showHeld({ buy, goods, left_num, countdown }: PassPage): void {
    this.usesLeft.text = String(left_num);
    HallData.setPlayAwardData({ cnt: left_num, sr: goods[buy - 1]?.level ?? 0 });
    this.countdown.start(countdown - 1, true);
  }

  private showTime(left: number): void {
    if (left >= 0) this.time.text = ` ${twoUnitsText(left)}`;
    else showMessage('超值畅玩活动已结束', () => this.isValid && this.close());
  }

  private nextTip(): void {
    this.showTip((this.tipPlace + 1) % 3);
    tween(this.tip)
      .to(0.35, { x: (this.tipPlace - 1) * CARD_STEP }, 'cubicOut')
      .start();
  }

  private showTip(place: number): void {
    const second = this.lists(GameIDList.NXWTB) ? '可畅玩双扣Wetbo牌中级房' : '可畅玩双扣所有高级房';
    this.tipPlace = place;
    this.tipText.text = ['可畅玩双扣所有普通房', second, '可畅玩双扣所有大师房'][place];
  }
}
