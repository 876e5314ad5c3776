import { Component, component, fields, Label, Node } from '#engine';
import type { BoxRoomRecord, Replay } from '#session/rooms/gameRecords';
import { playReplay } from './playReplay';
import { columnColor, scoreColor, signed } from './scores';

/** One game at a private table. */
@component('RecordItem')
export class RecordItem extends fields(Component, {
  LabelRound: Label,
  LabelScore: [Label],
  BtnPlay: Node,
  Back: Node,
}) {
  private round = 0;
  private file: Replay | null | undefined = null;
  private record: BoxRoomRecord | null = null;

  /** They count from 1. */
  setRound(round: number): void {
    this.round = round;
    this.LabelRound.text = `第${round}局`;
    this.Back.active = round % 2 === 0;
  }

  setScore(column: number, score: number): void {
    this.LabelScore[column].text = signed(score);
    this.LabelScore[column].color = scoreColor(score);
  }

  setFpData(file: Replay | null | undefined, record: BoxRoomRecord): void {
    this.file = file;
    this.record = record;
    this.BtnPlay.active = !!file?.length;
  }

  onBtnPlay(): void {
    playReplay(this, this.file, this.record, this.round);
  }
}

@component('RecordItem_commonSkin')
export class RecordItem_commonSkin extends RecordItem {
  override setRound(round: number): void {
    super.setRound(round);
    this.Back.active = true;
  }

  /** `position` counts from 0; `players` are the numbers of the columns' players. */
  setData(scores: readonly number[], position: number, players: readonly number[]): void {
    this.setRound(position + 1);
    for (const [column, label] of this.LabelScore.entries()) {
      label.node.active = column in scores;
      if (column in scores) this.setScore(column, scores[column]);
      label.color = columnColor(players, column);
    }
  }
}
