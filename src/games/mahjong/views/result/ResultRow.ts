import { Component, component, fields, frameAt, Label, Node, PictureLabel, Sprite } from '#engine';
import { dealNickName } from '#framework/format/names';
import { HeadView } from '#games/common/views/head/index';
import { propWinorLose } from '#games/common/views/result/index';
import { TableData2 } from '../../model/table/TableData2';
import { scoreKindArt } from '../seats/scoreKind';
import { showHead } from '../seats/showHead';
import { liabilityOf } from './outcome';
import { scoreText } from './scoreText';

/** By local seat. */
const seatString = ['上家', '本家', '下家', '对家'];

/** What one player has won or lost in the hand. */
@component('ResultRow_42092')
export class ResultRow extends fields(Component, {
  head: HeadView,
  nickname: Label,
  position: Label,
  score: PictureLabel,
  scoreKind: Sprite,
  ownMark: Node,
  banker: Node,
  liable: Node,
  counter: Node,
  propTip: propWinorLose,
}) {
  private seat = -1;

  /** It hides without a seat, or without a player who began the hand there. */
  show(scores: readonly number[], seat = -1): void {
    const player = TableData2.getPlayerByServerSeatResult(seat);
    this.seat = seat;
    this.node.active = !!player;
    if (!player) return;
    const liability = liabilityOf(seat, TableData2.getCBFCB());
    showHead(this.head, player);
    this.nickname.text = this.isOwn ? player.nickname : dealNickName(player.nickname);
    this.position.text = seatString[TableData2.seatToLocal(seat)];
    this.score.text = scoreText(Number(scores[seat] ?? 0));
    this.scoreKind.frame = frameAt(scoreKindArt());
    this.ownMark.active = this.isOwn;
    this.banker.active = seat === TableData2.getBanker();
    this.liable.active = liability === 'liable';
    this.counter.active = liability === 'counter';
  }

  showPropInfo(): void {
    this.propTip.setPropData(TableData2.getUsePayProp()[this.seat], this.isOwn);
  }

  private get isOwn(): boolean {
    return this.seat === TableData2.getSelfSeat();
  }
}
