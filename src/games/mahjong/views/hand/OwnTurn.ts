import { hideLayer } from '#games/common/model/layers';
import { tell, ui } from '../../model/bus';
import { gameController2 } from '../../model/controllers/gameController2';
import type { Separation } from '../../model/rules/waits';
import { playSound } from '../../model/sounds/play';
import { SoundConfig } from '../../model/sounds/SoundConfig2';
import { TableData2 } from '../../model/table/TableData2';
import { isFull } from '../../model/tiles/MahRuleUtil';
import type { Tile } from '../../model/tiles/tiles';
import type { CardView2 } from './CardView2';
import { waitRequest } from './fromTable';
import type { HandListener } from './HandInput';
import { type HeldTile } from './heldHand';
import { hintsFor } from './hints';

/** What the player may do with his hand, and the help that he gets with it. */
export class OwnTurn implements HandListener {
  /** It is his turn, and he has not asked to discard yet. */
  mayDiscard = false;
  private isDrawing = false;
  private offered: readonly Tile[] = [];
  private ready: ReadonlyMap<Tile, Separation[]> = new Map();

  constructor(private readonly rows: CardView2) {}

  reset(): void {
    this.mayDiscard = this.isDrawing = false;
    this.offered = [];
    this.cleartwait();
  }

  isCanTouch(): boolean {
    return !this.isDrawing && !this.offered.length;
  }

  isCanOutCard(): boolean {
    return this.mayDiscard && isFull(this.rows.ownHand.hand.tiles) && !TableData2.isFupanMode();
  }

  choose(chosen?: HeldTile): void {
    this.rows.ownHand.mark({ chosen });
    this.rows.showCardInOut(chosen?.tile);
    const ways = chosen && this.ready.get(chosen.tile);
    if (ways) tell('mahHu', 'testcountfan', ways);
    else if (ui.isShow('cardMjFan')) ui.async().ui('cardMjFan').callFun('hideHuLayer');
  }

  /** The hand changes only when the server has answered. */
  discard(held: HeldTile): void {
    this.mayDiscard = false;
    this.rows.ownHand.leaving = held;
    gameController2.sendPlayMah(held.tile);
    playSound(SoundConfig.AUDIO_EFFECT_TPMJ_CHOOSE_MAH);
  }

  /** The server wants a discard, also anew after one that it has refused. */
  allowDiscard(): void {
    this.mayDiscard = true;
    this.rows.ownHand.leaving = undefined;
  }

  /** While a drawn tile is on its way, the hand takes no touch and the tiles of a kong stay down. */
  setDrawing(isDrawing: boolean): void {
    this.isDrawing = isDrawing;
    this.offer(this.offered);
  }

  /** Raises the tiles that the claims on offer would use, and locks the hand until there are none. */
  offer(tiles: readonly Tile[]): void {
    this.offered = tiles;
    if (tiles.length) this.choose();
    this.rows.ownHand.mark({ offered: this.isDrawing ? [] : tiles });
  }

  /** Asks which discards leave the hand waiting; `setTipCur` is the answer, if there are any. */
  testtwait(): void {
    this.cleartwait();
    tell('mahHu', 'testtwait', ...waitRequest());
  }

  /** Asks what the hand is waiting for. */
  testTing(): void {
    tell('mahHu', 'testting', ...waitRequest());
  }

  setTipCur(ready: ReadonlyMap<Tile, Separation[]>): void {
    this.ready = ready;
    this.rows.ownHand.mark({ hints: hintsFor(ready) });
  }

  cleartwait(): void {
    this.setTipCur(new Map());
    hideLayer('cardMjFan');
  }
}
