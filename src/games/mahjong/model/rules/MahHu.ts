import { Component, component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell, ui } from '../bus';
import type { Separation } from './waits';
import { afterDiscard, beforeDiscard, type Request, type Situation, winningTiles } from './winningTiles';

/** Tells the player what he is waiting for and what it might be worth. It has no picture, and decides nothing. */
@activeUIEmit
@component('MahHu_42092')
export class MahHu extends Component {
  private situation?: Situation;

  hears() {
    return {
      testtwait: (...request: Request) => this.findReadyDiscards(request),
      testting: (...request: Request) => this.findWinningTiles(request),
      testcountfan: (ways?: readonly Separation[]) => this.showWinningTiles(ways ?? []),
    };
  }

  private findReadyDiscards(request: Request): void {
    const { situation, ready } = beforeDiscard(...request);
    this.situation = situation;
    if (ready.size) tell('dealCard', 'setTipCur', [...ready.keys()], ready);
  }

  private findWinningTiles(request: Request): void {
    const { situation, ways } = afterDiscard(...request);
    this.situation = situation;
    tell(['btnLayer', 'dealCard'], 'testting', ways.length > 0, ways);
  }

  private showWinningTiles(ways: readonly Separation[]): void {
    if (!this.situation) return;
    const { rows, isAnyTile } = winningTiles(ways, this.situation);
    ui.async()
      .ui('cardMjFan')
      .show()
      .callFun('showHuFanInfo', rows, isAnyTile ? 1 : 0);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    mahHu_42092: MahHu;
  }
}
