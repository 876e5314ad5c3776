import { Component, component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell, ui } from '../bus';
import { WHITE_DRAGON } from '../tiles/tiles';
import type { Separation } from './waits';
import { afterDiscard, beforeDiscard, type Request, type Situation, winningTiles } from './winningTiles';

/** Eleven tiles of one suit and three jokers, which take the search down all its ways. */
const PRACTICE_HAND = [17, 18, 19, 19, 20, 20, 21, 21, 22, 23, 25, ...Array(3).fill(WHITE_DRAGON)];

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

  /** The search is slow until the browser has compiled it; better now than on the first draw. */
  start(): void {
    beforeDiscard(PRACTICE_HAND, [], [], WHITE_DRAGON, [], 0);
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
