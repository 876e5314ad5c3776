import { Component, component, fields, Label, Node, PictureLabel, stopTweens, tween } from '#engine';
import { dealNickName } from '#framework/format/names';
import { HeadView } from '#games/common/views/head/index';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { scoreText } from '../result/scoreText';
import { showHead } from '../seats/showHead';

const DROP = 60;

/** One player's hanging scroll in the totals. */
@component('TotalScroll_42092')
export class TotalScroll extends fields(Component, {
  hanging: Node,
  winnerBack: Node,
  sprBigWin: Node,
  sprHead: HeadView,
  textName: Label,
  textScore: PictureLabel,
}) {
  show(player: PlayerData2, total: number, isBest: boolean): void {
    showHead(this.sprHead, { ...player, wxHeadUrl: player.wxHeadUrl || undefined });
    this.textName.text = dealNickName(player.nickname || '**');
    this.textScore.text = scoreText(total);
    this.winnerBack.active = this.sprBigWin.active = isBest;
  }

  dropIn(delay: number): void {
    stopTweens(this.hanging);
    Object.assign(this.hanging, { y: DROP, opacity: 0 });
    tween(this.hanging).delay(delay).to(0.14, { opacity: 255 }).start();
    tween(this.hanging).delay(delay).to(0.32, { y: 0 }, 'backOut').start();
  }
}
