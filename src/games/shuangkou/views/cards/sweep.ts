import type { Point } from '#engine';
import { CARD } from './cardArt';

// Which cards a finger means. `places` are the middles of a hand's cards from left to right, raised ones higher.

/** A finger wobbles by this much during a tap. */
const WOBBLE = 5;

/** The topmost card at a point, or -1. */
const cardAt = (places: readonly Point[], point: Point): number =>
  places
    .map(({ x, y }) => Math.abs(point.x - x) <= CARD.width / 2 && Math.abs(point.y - y) <= CARD.height / 2)
    .lastIndexOf(true);

/** From the card that was touched first to the one below the finger, which may have left the hand. */
export function sweptCards(places: readonly Point[], from: Point, to: Point): number[] {
  const start = cardAt(places, from);
  if (start < 0) return [];
  if (Math.abs(to.x - from.x) <= WOBBLE || cardAt(places, to) === start) return [start];
  const passed = places.filter(({ x }) => x - CARD.width / 2 < to.x);
  const end = Math.max(0, passed.length - 1);
  return [...places.keys()].slice(Math.min(start, end), Math.max(start, end) + 1);
}
