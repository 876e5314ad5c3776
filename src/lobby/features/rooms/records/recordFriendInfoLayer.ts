import { component, fields, Label, Node } from '#engine';
import { ScrollViewUtil } from '#framework/lists/scrollViewUtil';
import { Closable } from '#framework/views/closable';
import type { BoxRoomRecord } from '#session/rooms/gameRecords';
import { RecordItem_commonSkin } from './recordItem';
import { columnColor, columnName, totalOf } from './scores';

const BATCH = { rows: 5, pauseMs: 100 };

/** This page alone writes its time without leading zeros. */
function plainTime(time: number): string {
  const at = new Date(time);
  return `${at.getFullYear()}-${at.getMonth() + 1}-${at.getDate()} ${at.getHours()}:${at.getMinutes()}`;
}

/** One private table on a page of its own: its players' totals stay in view above its games. */
@component('recordFriendInfoLayer')
export class recordFriendInfoLayer extends fields(Closable, {
  roomIdLabel: Label,
  timeLabel: Label,
  namesLabel: [Label],
  scoresLabel: [Label],
  friendInfoContent: Node,
  recordItemUC: Node,
}) {
  setData(record: BoxRoomRecord): void {
    const { date, fpFile, name, numid, roomid, winLost } = record;
    this.roomIdLabel.text = roomid;
    this.timeLabel.text = plainTime(date);
    for (const [column, nameLabel] of this.namesLabel.entries()) {
      const totalLabel = this.scoresLabel[column];
      nameLabel.node.active = totalLabel.node.active = column in name;
      nameLabel.color = totalLabel.color = columnColor(numid, column);
      nameLabel.text = columnName(name[column] ?? '');
      totalLabel.text = totalOf(record, column);
    }
    const fill = (row: Node, position: number) => {
      const item = row.getComponent(RecordItem_commonSkin)!;
      item.setData(winLost[position], position, numid);
      item.setFpData(fpFile[position], record);
    };
    const { recordItemUC: template, friendInfoContent: list } = this;
    ScrollViewUtil.setItemsFrameLoad(template, list, winLost.length, BATCH.rows, fill, null, BATCH.pauseMs);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    recordFriendInfoLayer: recordFriendInfoLayer;
  }
}
