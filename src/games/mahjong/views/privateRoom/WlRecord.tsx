import { Component, component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hideLayer } from '#games/common/model/layers';
import { HeadView } from '#games/common/views/head/index';
import { ALL_SEATS } from '../../model/config/seats';
import { type Games, handsCounted, totalsOf } from '../../model/table/scoreSheet';
import { TableData2 } from '../../model/table/TableData2';
import { showHead } from '../seats/showHead';
import { columnX, FLOW, FlowRow } from './FlowRow';

/** The flow table of a private room: a line for every hand, a column for every server seat. */
@activeUIEmit
@component('wlRecord_42092')
export class WlRecord extends fields(Component, {
  content: Node,
  totalItem: Node,
  ownColumn: Node,
  NAME: [Label],
  HEAD: [HeadView],
}) {
  override hears() {
    return { updateRecord: (games: Games): void => this.updateRecord(games) };
  }

  override onEnable(): void {
    const games = TableData2.getGameTimeInfo();
    if (games) this.updateRecord(games);
  }

  onBtnClose(): void {
    hideLayer('wlRecord');
  }

  private updateRecord(games: Games): void {
    for (const seat of ALL_SEATS) this.showSeat(seat, games.username[seat] ?? '');
    this.ownColumn.x = columnX(TableData2.getSelfSeat());

    this.content.destroyAllChildren();
    for (let hand = 0; hand < handsCounted(games); hand++) {
      const scores = games.GameTimeInfo[hand]?.nScore.map(Number);
      const row = <FlowRow title={String(hand + 1)} scores={scores} at={[0, -(hand + 0.5) * FLOW.row]} />;
      this.content.addChild(row.build());
    }
    this.content.height = games.nCurGameTime * FLOW.row;

    this.totalItem.destroyAllChildren();
    this.totalItem.addChild((<FlowRow title="总计" scores={totalsOf(games)} fontSize={32} />).build());
  }

  private showSeat(seat: number, name: string): void {
    const player = TableData2.getPlayerBySeat(seat);
    const head = this.HEAD[seat];
    this.NAME[seat].text = name;
    head.node.active = !!name;
    const wxHeadUrl = player?.wxHeadUrl || TableData2.getPlayerURL(seat) || undefined;
    if (player) showHead(head, { ...player, wxHeadUrl });
    else head.show({});
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    wlRecord_42092: WlRecord;
  }
}
