import { Button, Component, clamp, fields, Label, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { UrlUtil } from '#framework/format/urlUtil';
import { playClick } from '#lobby/base/data/soundConfig';
import { readVipRecord, type VipRecord } from './vipRecord';

/** A tab of the VIP screen, with a page for each level. */
export abstract class LevelPager extends fields(Component, {
  leftBtn: Button,
  rightBtn: Button,
  pageCrest: Sprite,
  title: Label,
}) {
  /** The screen's own, not a copy. */
  protected record: VipRecord = readVipRecord({});
  protected level = 1;

  protected abstract readonly titleEnd: string;
  protected abstract drawPage(): void;

  /** Turns to the player's own level, unless he is to stay on the page that he is looking at. */
  setData(record: VipRecord, stays = false): void {
    this.record = record;
    this.turnTo(stays ? this.level : clamp(record.lv, 1, this.lastLevel()));
  }

  onLeftBtn(): void {
    playClick();
    if (this.level > 1) this.turnTo(this.level - 1);
  }

  onRightBtn(): void {
    playClick();
    if (this.canGoOn()) this.turnTo(this.level + 1);
  }

  protected lastLevel(): number {
    return this.record.exp.length;
  }

  protected canGoOn(): boolean {
    return this.level < this.lastLevel();
  }

  protected get isReached(): boolean {
    return this.record.lv >= this.level;
  }

  private turnTo(level: number): void {
    this.level = level;
    this.leftBtn.interactable = level > 1;
    this.rightBtn.interactable = this.canGoOn();
    this.title.text = `会员${level}${this.titleEnd}`;
    loadRemoteImage(this.pageCrest, UrlUtil.getVipInfoUrl(level), 'hall');
    this.drawPage();
  }
}
