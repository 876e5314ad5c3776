import { expect, it } from 'vitest';
import { handOrder } from './heldHand';
import { hintsFor } from './hints';

it.each([
  [[83, 17, 23, 65, 35], 23, [23, 17, 83, 35, 65]],
  [[83, 17, 66, 83], 83, [83, 83, 17, 66]],
])('sorts %j with the joker %i', (hand, joker, sorted) => {
  expect(handOrder(hand, joker)).toEqual(sorted);
});

const [X, Y] = [
  { take: 33, leftNum: 3 },
  { take: 34, leftNum: 1 },
];

it.each([
  ['the discard that leaves more tiles', [X, Y], [X], ['best', 'ordinary']],
  ['none among equals', [X], [X], ['ordinary', 'ordinary']],
  ['counting a winning tile once', [X, X], [X, Y], ['ordinary', 'best']],
])('marks as best %s', (_, first, second, hints) => {
  const ready = new Map([first, second].map((ways, i) => [17 + i, ways]));
  expect([...hintsFor(ready).values()]).toEqual(hints);
});
