import { component, fields, Label, Node, RichText, Slider } from '#engine';
import { Closable } from '#framework/views/closable';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import { spend, tellArrival } from '#lobby/base/purchase/index';
import { openShop } from '#lobby/base/screens/openScreen';
import { UserData } from '#session/userData';
import { listRewards } from '../awards/Slot';
import { report } from '../events';
import { TOP_LEVEL } from '../records';
import { rewardsAhead } from '../rewards';
import { rivEvivEdavController } from '../rivEvivEdavController';
import { rivEvivEdavData } from '../rivEvivEdavData';
import { stressed } from '../texts';

const BATCH = 8;
/** The handle stops short of the bar's end. */
const FARTHEST = 0.98;

/** Sells levels for diamonds. */
@component('rivEvivEdavLV')
export class rivEvivEdavLV extends fields(Closable, {
  labelPrice: Label,
  sliderNode: Slider,
  richTextAward: RichText,
  richTextLV: RichText,
  listContentTask: Node,
  listItemTask: Node,
}) {
  private page = rivEvivEdavData.getActivePageData();
  private chosen = 0;

  private get available(): number {
    return this.page.max_lv - this.page.user_lv;
  }

  private get cost(): number {
    return this.chosen * this.page.buy_lv_cost;
  }

  override start(): void {
    this.page = rivEvivEdavData.getActivePageData();
    this.choose(1);
  }

  onBtnAddOrLess(_: unknown, way: 'add' | 'less'): void {
    playClick();
    this.choose(this.chosen + (way === 'add' ? 1 : -1));
  }

  onTouchSilderProduct({ progress }: Slider): void {
    this.choose(Math.floor(progress * this.available));
  }

  onBtnBugProp(): void {
    playClick();
    if (!this.chosen) return;
    if (this.cost > Number(UserData.yb)) return openShop('zuanshi');
    report('BUYLV');
    spend(answer => rivEvivEdavController.getBuylevel(this.cost, answer), {
      defaultFailure: '系统开小差了，请稍后再试~',
      arrived: () => this.onBought(),
    });
  }

  override onBtnClose(): void {
    report('LVCLOSE');
    super.onBtnClose();
  }

  /** The diamonds are spent also when he has closed the dialog meanwhile. */
  private onBought(): void {
    tellArrival();
    showMessage('购买成功');
    if (this.isValid) this.close();
  }

  private choose(wish: number): void {
    if (this.available <= 0) return;
    const levels = Math.min(Math.max(1, wish), this.available);
    if (levels !== this.chosen && this.page.user_lv + levels <= TOP_LEVEL) this.updateUIData(levels);
    this.sliderNode.progress = Math.min(FARTHEST, this.chosen / this.available);
  }

  private updateUIData(levels: number): void {
    const reached = stressed(this.page.user_lv + levels);
    this.chosen = levels;
    this.labelPrice.text = `${this.cost}钻石购买`;
    this.richTextLV.text = `购买 ${stressed(levels)} 级升至 ${reached} 级`;
    this.richTextAward.text = `升至 ${reached} 级可获得以下奖励`;
    listRewards(this.listContentTask, this.listItemTask, rewardsAhead(this.page, levels), BATCH);
  }
}
