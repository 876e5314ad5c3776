import { component, EditBox, fields, Label, Slider, Sprite, type Touch } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { purseText } from '#framework/format/amounts';
import * as read from '#framework/format/read';
import { Closable } from '#framework/views/closable';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { playClick } from '#lobby/base/data/soundConfig';
import type { Prop } from '#lobby/base/props/index';
import { exchange } from '#lobby/base/purchase/index';
import { SHOP_NAME } from '../analytics';
import { purseFor } from './propGoods';
import { voucherFor } from './vouchers';

const MOST = 9999;
const SLIDER_END = 0.98;

/** Asks how many of a prop the player wants. It stays open after a purchase. */
@component('StoreItemLayer')
export class StoreItemLayer extends fields(Closable, {
  titleName: Label,
  titleContent: Label,
  propIcon: Sprite,
  labelPrice: Label,
  editCount: EditBox,
  slider: Slider,
}) {
  private prop?: Prop;
  /** How many he could pay when the dialog opened. */
  private most = 0;

  initData(prop: Prop): void {
    this.prop = prop;
    this.titleName.text = prop.name;
    this.titleContent.text = prop.desc ?? '';
    loadRemoteImage(this.propIcon, prop.pic, 'hall');
    this.most = Math.min(MOST, Math.floor(purseFor(prop).balance / (prop.price || 1)));
    this.showCount(1);
  }

  /** A tap on the price ends the typing and buys at once. */
  onTypeCount(): void {
    this.showPrice(Math.max(0, this.count));
  }

  onTouchEditProduct(): void {
    this.showCount(this.count);
  }

  onTouchSilderProduct(): void {
    this.showCount(Math.floor(this.slider.progress * this.most));
  }

  onBtnAddOrLess(_touch: Touch | null, way: 'add' | 'less'): void {
    playClick();
    this.showCount(Math.min(this.most, this.count + (way === 'add' ? 1 : -1)));
  }

  onBtnBugProp(): void {
    playClick();
    const { count, prop } = this;
    if (!prop?.exchangeid) return;
    const { price = 0 } = prop;
    const { unit, balance } = purseFor(prop);
    if (count <= 0) return showMessage('请输入正确的购买数量');
    if (price * count > balance) return showMessage(`${unit}不足`);
    exchange(prop.exchangeid, {
      name: SHOP_NAME,
      goods: prop,
      count,
      voucher: voucherFor(price)?.id,
      waitText: false,
      defaultFailure: '购买失败，请稍后再试',
      arrived: ({ message }) => showMessage(message),
    });
  }

  private get count(): number {
    return Math.floor(read.number(this.editCount.text));
  }

  private showCount(wanted: number): void {
    if (!this.prop) return;
    const count = Math.max(0, wanted);
    this.showPrice(count);
    this.editCount.text = count;
    this.slider.progress = count && count >= this.most ? SLIDER_END : count / (this.most || 1);
  }

  private showPrice(count: number): void {
    const { prop } = this;
    if (prop) this.labelPrice.text = purseText((prop.price ?? 0) * count) + purseFor(prop).unit;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    storeItemLayer: StoreItemLayer;
  }
}
