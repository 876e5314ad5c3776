import { type Node, type Point, type Touch, toLocal } from '#engine';
import type { CardList } from './CardList';
import { sweptCards } from './sweep';

/** Follows one finger over the own hand, tints what it has swept, and tells of that when it is lifted. */
export class HandTouch {
  private isCanTouch = false;
  private finger: { id: number; from: Point } | null = null;

  /** `onSwept` gets positions in the hand; none after a touch beside it. */
  constructor(
    area: Node,
    private readonly hand: CardList,
    private readonly onSwept: (swept: number[]) => void,
  ) {
    area.on('touch-start', this.begin, this);
    area.on('touch-move', this.follow, this);
    area.on('touch-end', this.end, this);
    area.on('touch-cancel', this.end, this);
  }

  setTouchState(isOn: boolean): void {
    this.isCanTouch = isOn;
    if (!isOn) this.drop();
  }

  /** The touch that is under way comes to nothing. */
  drop(): void {
    this.finger = null;
    this.tint([]);
  }

  private begin(touch: Touch): void {
    if (!this.isCanTouch || this.finger) return;
    this.finger = { id: touch.id, from: toLocal(this.hand.anchor, touch) };
    this.follow(touch);
  }

  private follow(touch: Touch): void {
    const swept = this.sweptBy(touch);
    if (swept) this.tint(swept);
  }

  private end(touch: Touch): void {
    const swept = this.sweptBy(touch);
    if (!swept) return;
    this.drop();
    this.onSwept(swept);
  }

  private sweptBy(touch: Touch): number[] | undefined {
    const { finger, hand } = this;
    if (finger?.id !== touch.id) return undefined;
    const places = hand.cards.map(({ pos }) => pos);
    return sweptCards(places, finger.from, toLocal(hand.anchor, touch));
  }

  private tint(swept: number[]): void {
    for (const [idx, card] of this.hand.cards.entries()) card.setReadyPop(swept.includes(idx));
  }
}
