import { Component, component, fields, Label, Node, Skeleton, stopTweens, tween } from '#engine';
import { TableData2 } from '../../model/table/TableData2';
import { lasting } from '../effects/swashes';
import { titleLayers } from '../effects/titleLayers';
import { winTitleOf } from '../effects/winTitle';
import { TileStrip } from '../tiles/TileStrip';
import { BonusInfo } from './BonusInfo';
import { seatsByRow, winName, winningGroups, winRule } from './outcome';
import { ResultRow } from './ResultRow';

export const LOSER_X = 228;

const TILE_SCALE = 0.65;
const TRAY_WIDTH = 960;
/** Ms; longer than anybody looks at a result. */
const TITLE_TIME = 3_600_000;

/** A won hand: its title, its tiles, and what each player gets or pays. */
@component('ResultPanel_42092')
export class ResultPanel extends fields(Component, {
  title: Skeleton,
  NodeCard: Node,
  NodePlayer: [ResultRow],
  Label_winRule: Label,
  bonus: BonusInfo,
}) {
  fill(scores: readonly number[]): void {
    const { fans } = TableData2.getFanCntData();
    const winner = TableData2.getHuSeat();
    const title = { name: winName(fans), grade: winTitleOf(fans).grade };
    this.title.puppet = lasting(TITLE_TIME, titleLayers(title, { isCompact: true }));
    this.Label_winRule.text = winRule(fans);
    const seats = seatsByRow(winner, seat => !!TableData2.getPlayerByServerSeatResult(seat));
    for (const [i, row] of this.NodePlayer.entries()) row.show(scores, seats[i]);
    this.onUpdateHuCard(winner);
    this.bonus.updateExtraBonus();
  }

  unfold(): void {
    this.node.scale = 0.6;
    tween(this.node).to(0.2, { scale: 1 }, 'backOut').start();
    this.title.setAnimation(0, 'animation');
    for (const row of this.NodePlayer) row.showPropInfo();
    for (const [i, { node }] of this.NodePlayer.slice(1).entries()) {
      stopTweens(node);
      Object.assign(node, { x: LOSER_X + 40, opacity: 0 });
      tween(node)
        .delay(0.12 + 0.06 * i)
        .to(0.22, { x: LOSER_X, opacity: 255 }, 'cubicOut')
        .start();
    }
  }

  closeTips(): void {
    for (const { propTip } of this.NodePlayer) propTip.showTips(false);
  }

  private onUpdateHuCard(winner: number): void {
    const groups = winningGroups(TableData2.getComMahs(winner));
    const strip = (<TileStrip groups={groups} joker={TableData2.getJokerMah()} gap={16} />).build();
    strip.scale = Math.min(TILE_SCALE, TRAY_WIDTH / strip.width);
    this.NodeCard.destroyAllChildren();
    this.NodeCard.addChild(strip);
  }
}
