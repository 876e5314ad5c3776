import { Component, component, Frame, fields, Label, Node, Sprite } from '#engine';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { formatDateTimeString } from '#framework/format/dateTexts';
import { GameIDList } from '#lobby/base/data/gameIDList';
import { GameInfoList } from '#lobby/base/data/gameInfoList';
import { playClick } from '#lobby/base/data/soundConfig';
import type { GoldRecord, Replay } from '#session/rooms/gameRecords';
import { hallRecordController } from './hallRecordController';
import { playReplay } from './playReplay';
import { scoreColor, shortScore } from './scores';

const pictureOf = (game: number): number | undefined => GameInfoList[game]?.recordPicture;

/** A game at a table for gold. */
@component('RecordNodeUC')
export class RecordNodeUC extends fields(Component, {
  /** The game's picture. */
  LabelGame: Sprite,
  LabelBasescore: Label,
  LabelDate: Label,
  LabelTotal: Label,
  SpriteWinLost: Sprite,
  /** For a loss and for a win. */
  FrameWinLost: [Frame],
  BtnUpRecord: Node,
}) {
  private file: Replay | null = null;
  private record: GoldRecord | null = null;

  override onEnable(): void {
    this.BtnUpRecord.active = hallRecordController.isShowRecordDonwUp();
  }

  setGameName(gameId: number): void {
    const picture = pictureOf(gameId) ?? pictureOf(GameIDList.VQSK);
    loadRemoteImage(this.LabelGame, `res/texture/userInfo/touxiang_${picture}`, 'hall');
  }

  setBaseScore(score = 0): void {
    this.LabelBasescore.text = score;
  }

  setSlefWinLost(score = 0): void {
    this.LabelTotal.text = shortScore(score);
    this.LabelTotal.color = scoreColor(score);
    this.SpriteWinLost.frame = this.FrameWinLost[score > 0 ? 1 : 0];
  }

  setDate(time: number): void {
    this.LabelDate.text = formatDateTimeString(time);
  }

  setFpData(file: Replay, record: GoldRecord): void {
    this.file = file;
    this.record = record;
  }

  onBtnPlayFupan(): void {
    playReplay(this, this.file, this.record);
  }

  onBtnUploadRecord(): void {
    playClick();
    hallRecordController.reqUploadRecord(JSON.stringify(this.record));
  }
}
