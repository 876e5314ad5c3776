import { type Node, type Point, type Touch, toLocal } from '#engine';
import type { CardList } from '../cards/CardList';
import { CARD } from '../cards/cardArt';

/** A finger wobbles by this much during a tap. */
const WOBBLE = 5;

/** The topmost card at a point, or -1. */
const cardAt = (places: readonly Point[], point: Point): number =>
  places
    .map(({ x, y }) => Math.abs(point.x - x) <= CARD.width / 2 && Math.abs(point.y - y) <= CARD.height / 2)
    .lastIndexOf(true);

/**
 * From the card that was touched first to the one below the finger, which may have left the hand. `places` are the
 * middles of the cards from left to right, raised ones higher.
 */
export function sweptCards(places: readonly Point[], from: Point, to: Point): number[] {
  const start = cardAt(places, from);
  if (start < 0) return [];
  if (Math.abs(to.x - from.x) <= WOBBLE || cardAt(places, to) === start) return [start];
  const passed = places.filter(({ x }) => x - CARD.width / 2 < to.x);
  const end = Math.max(0, passed.length - 1);
  return [...places.keys()].slice(Math.min(start, end), Math.max(start, end) + 1);
}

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
