import {
  Component,
  component,
  fields,
  frameAt,
  Label,
  Node,
  PictureLabel,
  Skeleton,
  Sprite,
  tween,
} from '#engine';
import { HeadView } from '#games/common/views/head/index';
import { RESULT_ART } from '#games/common/views/result/index';
import { userIdOf } from '../../model/table/PlayerData';
import { TableData } from '../../model/table/TableData';
import { signed } from '../result/endKinds';
import type { BoardEntry } from './finalBoard';

const INKS = { win: '#AB4B1F', loss: '#3063AE' };
const DROP = 120;
const CROWN_AFTER = 0.5;

/** One player's scroll on the final board. */
@component('BoardColumn_42038')
export class BoardColumn extends fields(Component, {
  resultBack: Sprite,
  head: HeadView,
  roomHost: Node,
  labelNickName: Label,
  labelNumid: Label,
  labelAddScore: Label,
  labelSubScore: Label,
  labelWinLost: Label,
  labelTotal: PictureLabel,
  bigWinerAni: Skeleton,
}) {
  show({ player, total, best, worst, wins, losses, isHost, isBigWinner }: BoardEntry): void {
    const mood = total < 0 ? 'loss' : 'win';
    const lines: [Label, string][] = [
      [this.labelNickName, player.nickname],
      [this.labelNumid, `ID:${player.numid}`],
      [this.labelAddScore, `最高得分：${best}`],
      [this.labelSubScore, `最多减分：${worst}`],
      [this.labelWinLost, `胜负局数：${wins}胜${losses}负`],
    ];
    for (const [label, text] of lines) Object.assign(label, { text, color: INKS[mood] });
    this.labelTotal.text = signed(total);
    this.resultBack.frame = frameAt(`${RESULT_ART}column-${mood}`);
    const { headid, headUrl } = TableData.getPlayerHeadInfo(userIdOf(player));
    this.head.show({ headid, headUrl: player.headUrl || headUrl });
    this.roomHost.active = isHost;
    this.bigWinerAni.node.active = false;
    if (isBigWinner) this.scheduleOnce(this.crown, CROWN_AFTER);
  }

  dropIn(delay: number): void {
    Object.assign(this.node, { y: DROP, opacity: 0 });
    tween(this.node).delay(delay).to(0.26, { y: 0, opacity: 255 }, 'backOut').start();
  }

  private crown(): void {
    const { bigWinerAni: skeleton } = this;
    skeleton.node.active = true;
    skeleton.setAnimation(0, 'animation1');
    skeleton.setCompleteListener(() => {
      skeleton.setCompleteListener(null);
      skeleton.setAnimation(0, 'animation2', true);
    });
  }
}
