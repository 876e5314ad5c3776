import { Component, component, fields, Label, Node } from '#engine';
import { copy } from '#framework/ui/copy';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell } from '../../model/bus';
import { TableData } from '../../model/table/TableData';
import { BoardColumn } from './BoardColumn';
import { type BoardEntry, finalBoard, recordText } from './finalBoard';

/** A private room's totals after its last hand. */
@activeUIEmit
@component('BoxRoomResult_42038')
export class BoxRoomResult extends fields(Component, {
  column: [BoardColumn],
  glory: [Node],
  labelRule: Label,
}) {
  /** As it was shown; players may have left since. */
  private board: (BoardEntry | undefined)[] = [];

  override hears() {
    return { showResult: (): void => this.showResult() };
  }

  onBtnCopyRecord(): void {
    copy(recordText(this.board, new Date()));
  }

  onBtnBackHall(): void {
    tell('exitGame', 'btnExit');
  }

  private showResult(): void {
    this.board = finalBoard();
    this.labelRule.text = `玩法：${TableData.getRuleString().replaceAll(',', '/')}`;
    this.column.forEach((column, seat) => {
      const entry = this.board[seat];
      column.node.active = !!entry;
      this.glory[seat].active = !!entry?.isBigWinner;
      if (!entry) return;
      column.show(entry);
      column.dropIn(0.08 * seat);
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    boxRoomResult_42038: BoxRoomResult;
  }
}
