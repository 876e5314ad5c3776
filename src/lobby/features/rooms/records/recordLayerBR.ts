import { Button, component, fields, Label, Node } from '#engine';
import { formatDateString } from '#framework/format/dateTexts';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { showRows } from '#lobby/base/screens/rows';
import type { BoxRoomRecord } from '#session/rooms/gameRecords';
import { hallRecordController } from './hallRecordController';
import { BoxRoomRecordRow } from './recordNodeBR';
import { now, WEEK } from './week';

/** The player's private tables of one day. */
@activeUIEmit
@component('recordLayerBR')
export class recordLayerBR extends fields(Closable, {
  LabelTips: Node,
  LabelDate: Label,
  BtnLeft: Button,
  BtnRight: Button,
  PrefabItem: Node,
  Layout: Node,
}) {
  protected day = new Date();

  override start(): void {
    this.showRecordByDate(new Date());
  }

  showRecordByDate(day: Date): void {
    this.day = day;
    const records = hallRecordController.getBoxRoomRecordsByDate(day);
    this.showRecords(records);
    this.setDateLabel();
    this.LabelTips.active = !records.length;
    this.BtnLeft.interactable = this.reaches(dayFrom(day, -1));
    this.BtnRight.interactable = hasBegun(dayFrom(day, 1));
  }

  /** The newest one has the number 1, and stands last. */
  showRecords(records: BoxRoomRecord[]): void {
    const rows = showRows(this.Layout, this.PrefabItem, records.length);
    for (const [i, record] of records.entries())
      rows[i].getComponent(BoxRoomRecordRow)!.setRecord({ ...record, index: records.length - i });
  }

  setDateLabel(): void {
    this.LabelDate.text = formatDateString(this.day);
  }

  onBtnLeft(): void {
    playClick();
    const before = dayFrom(this.day, -1);
    if (this.reaches(before)) this.showRecordByDate(before);
  }

  onBtnRight(): void {
    playClick();
    const after = dayFrom(this.day, 1);
    if (hasBegun(after)) this.showRecordByDate(after);
  }

  /** Whether there is a way back to this day. */
  protected reaches(day: Date): boolean {
    return now() - day.getTime() < WEEK;
  }
}

/** Reaches a day further back. */
@activeUIEmit
@component('recordLayerBR_commonSkin')
export class recordLayerBR_commonSkin extends recordLayerBR {
  override onLoad(): void {
    Util.adpaterWechatNodeScale(this.node.getChildByPath('AniNode/Sprite_BG'));
  }

  protected override reaches(): boolean {
    return super.reaches(this.day);
  }
}

const hasBegun = (day: Date): boolean => day.getTime() < now();

function dayFrom(day: Date, days: number): Date {
  const other = new Date(day);
  other.setDate(day.getDate() + days);
  return other;
}
