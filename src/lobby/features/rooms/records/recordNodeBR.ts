import { Component, component, fields, Label, Node } from '#engine';
import { formatDateTimeString } from '#framework/format/dateTexts';
import { pfbm } from '#framework/ui/pfbm';
import { playClick } from '#lobby/base/data/soundConfig';
import { showRows } from '#lobby/base/screens/rows';
import type { BoxRoomRecord } from '#session/rooms/gameRecords';
import { RecordItem } from './recordItem';
import { columnName, signed, totalOf } from './scores';

/** All games at a private table: who won how much, and on demand each game. */
export abstract class BoxRoomRecordRow extends fields(Component, {
  LabelID: Label,
  LabelTime: Label,
  LabelRound: Label,
  LabelRoomid: Label,
  PlayerArr: [Node],
  Detail: Node,
  Content: Node,
  ItemPrefab: Node,
  /** Samples of how totals look: those above 0, and the others. */
  WinFnt: Label,
  LostFnt: Label,
}) {
  setRecord(record: BoxRoomRecord): void {
    const { curRound, date, fpFile, index = 0, name, roomid, winLost } = record;
    this.showDetail(false);
    this.LabelID.text = index;
    this.LabelTime.text = formatDateTimeString(date);
    this.LabelRoomid.text = `房间号${roomid}`;
    this.LabelRound.text = `局数${curRound}`;
    for (const [column, player] of name.entries()) this.showPlayer(column, player, totalOf(record, column));
    const rows = showRows(this.Content, this.ItemPrefab, winLost.length);
    for (const [i, scores] of winLost.entries()) {
      const row = rows[i].getComponent(RecordItem)!;
      row.setRound(i + 1);
      row.setFpData(fpFile[i], record);
      for (const [column, score] of scores.entries()) row.setScore(column, score);
    }
  }

  onBtnDetail(): void {
    playClick();
    this.showDetail(!this.Detail.active);
  }

  protected showDetail(isShown: boolean): void {
    this.Detail.active = isShown;
  }

  protected showPlayer(column: number, name: string, total: number): void {
    const label = (child: string) => this.PlayerArr[column].find(child)!.getComponent(Label)!;
    label('Label_Name').text = columnName(name);
    this.writeTotal(label('Label_Score'), total);
  }

  protected writeTotal(label: Label, total: number): void {
    label.text = signed(total);
    label.color = (total > 0 ? this.WinFnt : this.LostFnt).color;
  }
}

@component('RecordNodeBR')
export class RecordNodeBR extends fields(BoxRoomRecordRow, { BtnUp: Node, BtnDown: Node }) {
  protected override showDetail(isShown: boolean): void {
    super.showDetail(isShown);
    this.BtnUp.active = isShown;
    this.BtnDown.active = !isShown;
  }
}

/** Repeats the totals below the games, and opens the table on a page of its own. */
@component('RecordNodeBR_commonSkin')
export class RecordNodeBR_commonSkin extends fields(BoxRoomRecordRow, { ResultArr: [Label] }) {
  private record!: BoxRoomRecord;

  override setRecord(record: BoxRoomRecord): void {
    super.setRecord(record);
    this.record = record;
  }

  onBtnFriendInfo(): void {
    playClick();
    pfbm.async().ui('recordFriendInfoLayer').show().autoTop().callFun('setData', this.record);
  }

  protected override showPlayer(column: number, name: string, total: number): void {
    super.showPlayer(column, name, total);
    this.writeTotal(this.ResultArr[column], total);
  }
}
