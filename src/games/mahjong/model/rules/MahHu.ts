import { Component, component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell, ui } from '../bus';
import { isFull } from '../tiles/MahRuleUtil';
import { ENUM_MS_VALUE, WHITE_DRAGON } from '../tiles/tiles';
import type { Separation } from './waits';
import { afterDiscard, beforeDiscard, type Request, type Situation, winningTiles } from './winningTiles';

/** With three jokers of either kind, these take the search down all its ways. */
const PRACTICE = {
  tiles: [17, 18, 19, 19, 20, 20, 21, 21, 22, 23, 25],
  jokers: [WHITE_DRAGON, ENUM_MS_VALUE.MV_BA_WAN],
  rounds: 8,
  everySeconds: 0.1,
};

function practise(): void {
  for (const joker of PRACTICE.jokers) {
    const { situation, ready } = beforeDiscard(
      [...PRACTICE.tiles, joker, joker, joker],
      [],
      [],
      joker,
      [],
      0,
    );
    winningTiles([...ready.values()].flat(), situation);
  }
}

/** Tells the player what he is waiting for and what it might be worth. It has no picture, and decides nothing. */
@activeUIEmit
@component('MahHu_42092')
export class MahHu extends Component {
  private situation?: Situation;

  override hears() {
    return {
      testtwait: (...request: Request) => this.findReadyDiscards(request),
      testting: (...request: Request) => this.findWinningTiles(request),
      testcountfan: (ways?: readonly Separation[]) => this.showWinningTiles(ways ?? []),
    };
  }

  /** The search is slow until the browser has compiled it, so it practises while the table waits for its players. */
  override start(): void {
    this.schedule(practise, PRACTICE.everySeconds, PRACTICE.rounds);
  }

  private findReadyDiscards(request: Request): void {
    const { situation, ready } = beforeDiscard(...request);
    // Between the player's turns only the unseen tiles change: his last thrown joker must not count twice.
    const earlier = isFull(request[0] ?? []) ? undefined : this.situation;
    this.situation = earlier ? { ...earlier, restmahs: situation.restmahs } : situation;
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
