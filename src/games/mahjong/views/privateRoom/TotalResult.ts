import { Component, component, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { hideLayer, openLayer } from '#games/common/model/layers';
import { tell, ui } from '../../model/bus';
import { playPress } from '../../model/sounds/play';
import { type Games, handsCounted, totalsOf } from '../../model/table/scoreSheet';
import { TableData2 } from '../../model/table/TableData2';
import { TotalScroll } from './TotalScroll';

/** Seconds from one scroll to the next. */
const DROP_STEP = 0.08;

/** How a private room has ended: everybody's sum, and who has won most. */
@activeUIEmit
@component('TotalResult_42092')
export class TotalResult extends fields(Component, {
  playerHeads: [TotalScroll],
  shine: [Node],
  boutNumNode: Label,
  btnBack: Node,
  btnContinue: Node,
}) {
  override hears() {
    return {
      showBtn: (canStart: boolean): void => {
        this.btnContinue.active = canStart;
      },
    };
  }

  updatePlayerData(games: Games): void {
    const totals = totalsOf(games);
    this.playerHeads.forEach((scroll, seat) => {
      const player = TableData2.getPlayerByServerSeatResult(seat);
      const isBest = totals[seat] === Math.max(...totals);
      scroll.node.active = !!player;
      this.shine[seat].active = !!player && isBest;
      if (player) scroll.show(player, totals[seat], isBest);
      scroll.dropIn(seat * DROP_STEP);
    });
    this.btnContinue.active = TableData2.getShowBtn();
    this.btnBack.active = !!TableData2.getResultData();
    this.boutNumNode.text = `局数：${handsCounted(games)}`;
  }

  onBtnBack(): void {
    openLayer('resultLayer', () => {
      tell('resultLayer', 'setActive', true);
      tell('resultLayer', 'showBtn');
    });
    this.close();
  }

  onBtnFlow(): void {
    playPress();
    ui.async().ui('wlRecord').show().autoTop();
  }

  onBtnContinue(): void {
    this.close();
    tell('downUpLayer', 'checkContinueGame');
  }

  onBtnBackMain(): void {
    this.close();
    tell('exitGame', 'btnExit');
  }

  private close(): void {
    playPress();
    hideLayer('totalResult');
    tell('btnLayer', 'showFlow', true);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    totalResult_42092: TotalResult;
  }
}
