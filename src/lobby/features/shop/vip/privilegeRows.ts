import { Component, clamp, component, fields, Label, Node, RichText, stopTweens, tween } from '#engine';
import { showFace } from '#lobby/base/boxes/showFace';
import type { Privilege } from './privileges';

export const ROW = { width: 420, height: 86, gap: 8, columns: 2 };
export const DIMMED = 140;
const TIP_SECONDS = 2;
const TIP_MARGIN = 48;

/** All privileges of a level at one glance: the more there are, the flatter their rows become. */
@component('PrivilegeRows')
export class PrivilegeRows extends fields(Component, { item: [Node], itemTip: Node, itemTipLabel: Label }) {
  /** The row whose tip shows. */
  private clickIdx = -1;

  override onDisable(): void {
    this.hideTip();
  }

  show(privileges: Privilege[], isReached: boolean): void {
    const { width, gap, columns } = ROW;
    const lines = Math.ceil(privileges.length / columns);
    const height = Math.min(ROW.height, (this.node.height + gap) / lines - gap);
    const top = (this.node.height - height) / 2;
    this.hideTip();
    this.item.forEach((row, i) => {
      row.active = i < privileges.length;
      if (!row.active) return;
      row.height = height;
      row.setPosition(((i % columns) - 0.5) * (width + gap), top - Math.floor(i / columns) * (height + gap));
      fillRow(row, privileges[i], isReached);
    });
  }

  showTip(row: number, text: string): void {
    if (row === this.clickIdx) return;
    this.hideTip();
    this.clickIdx = row;
    const { itemTip, itemTipLabel } = this;
    const { x, y, height } = this.item[row];
    itemTip.active = true;
    itemTipLabel.text = text;
    itemTip.width = itemTipLabel.node.width + TIP_MARGIN;
    const room = (this.node.width - itemTip.width) / 2;
    itemTip.setPosition(clamp(x, -room, room), y + (height + itemTip.height) / 2 - ROW.gap);
    tween(itemTip)
      .delay(TIP_SECONDS)
      .to(0.1, { opacity: 0 })
      .call(() => this.hideTip())
      .start();
  }

  private hideTip(): void {
    stopTweens(this.itemTip);
    this.itemTip.active = false;
    this.itemTip.opacity = 255;
    this.clickIdx = -1;
  }
}

function fillRow(row: Node, { caption, hint, look }: Privilege, isReached: boolean): void {
  const [icon, title, second] = ['icon', 'caption', 'hint'].map(name => row.find(name)!);
  const iconSize = Math.min(64, row.height - 8);
  icon.setSize(iconSize, iconSize);
  showFace(icon, look);
  second.active = row.height === ROW.height;
  second.getComponent(Label)!.text = hint;
  title.y = second.active ? 17 : 2;
  title.getComponent(RichText)!.text = caption;
  row.find('contents')!.opacity = isReached ? 255 : DIMMED;
  row.find('mask')!.active = !isReached;
}
