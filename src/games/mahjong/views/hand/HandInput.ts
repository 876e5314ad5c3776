import { type Node, type Touch, toLocal } from '#engine';
import { MOVE } from '../tiles/ways';
import type { HeldTile } from './heldHand';
import type { OwnHand } from './OwnHand';
import { CLICKS, outCardType } from './outCardType';

export interface HandListener {
  isCanTouch(): boolean;
  isCanOutCard(): boolean;
  /** The player has raised this tile, or none. */
  choose(held?: HeldTile): void;
  discard(held: HeldTile): void;
}

/** One tap raises a tile, the next discards it. */
export class HandInput {
  private isSingleClick = false;
  /** A finger that bounces must not discard the tile that is still rising. */
  private deafUntil = 0;

  constructor(
    private readonly area: Node,
    private readonly hand: OwnHand,
    private readonly listener: HandListener,
  ) {
    this.initOutCardType();
    area.on('touch-start', this.onTouch, this);
    area.on('hover-move', this.onHover, this);
  }

  initOutCardType(): void {
    this.isSingleClick = outCardType() === CLICKS.single;
  }

  private onTouch(touch: Touch): void {
    const { listener } = this;
    if (!listener.isCanTouch() || performance.now() < this.deafUntil) return;
    const held = this.hand.tileAt(toLocal(this.area, touch));
    if (!held) listener.choose();
    else if (held !== this.hand.marks.chosen) {
      this.deafUntil = performance.now() + MOVE * 1000;
      listener.choose(held);
    } else if (listener.isCanOutCard()) listener.discard(held);
    else if (!this.isSingleClick && !this.hand.leaving) listener.choose();
  }

  private onHover(touch: Touch): void {
    if (!this.isSingleClick || !this.listener.isCanTouch()) return;
    const held = this.hand.tileAt(toLocal(this.area, touch));
    if (held !== this.hand.marks.chosen) this.listener.choose(held);
  }
}
