import { describe, expect, it } from 'vitest';
import { sweptCards } from './HandTouch';
import { calculateOffsetCards, fanPlace, openLayout, ownLayout, playLayout, type RowLayout } from './slots';

const slots = (count: number, layout: RowLayout) =>
  Array.from({ length: count }, (_, idx) => calculateOffsetCards(idx, count, layout));

/** Each row as its height, its first x and its last. */
function rows(count: number, layout: RowLayout): number[][] {
  const byHeight = new Map<number, number[]>();
  for (const { x, y } of slots(count, layout)) byHeight.set(y, [y, byHeight.get(y)?.[1] ?? x, x]);
  return [...byHeight.values()];
}

it.each([
  ['a hand of 22', 22, ownLayout(1234), [[0, -567, 567]]],
  ['a hand that must shrink', 25, ownLayout(1200), [[0, -576, 576]]],
  ['an open hand of 7', 7, openLayout(1), [[0, -84, 84]]],
  [
    'an open hand of 9',
    9,
    openLayout(1),
    [
      [0, -42, 14],
      [-33, -84, 56],
    ],
  ],
  [
    'an open hand of full rows',
    12,
    openLayout(3),
    [
      [-33, -84, 56],
      [-66, -84, 56],
    ],
  ],
  ['the open hand opposite', 27, openLayout(2), [[0, -364, 364]]],
  ['a single on the right', 1, playLayout(1, 1234), [[0, 98, 98]]],
  ['ten on the right', 10, playLayout(1, 1234), [[0, -154, 98]]],
  [
    'eleven on the right',
    11,
    playLayout(1, 1234),
    [
      [0, 70, 98],
      [-33, -126, 98],
    ],
  ],
  [
    'eleven on the left',
    11,
    playLayout(3, 1234),
    [
      [0, -126, -98],
      [-33, -126, 98],
    ],
  ],
  ['twelve opposite', 12, playLayout(2, 1234), [[0, -154, 154]]],
])('lays out %s', (_, count, layout, expected) => {
  expect(rows(count, layout)).toEqual(expected);
});

it('fans beaten cards out in their order, around a point above the bomb', () => {
  const [left, middle, right] = [0, 1, 2].map(idx => fanPlace(idx, 3, playLayout(1, 1234)));
  expect([Math.abs(middle.x), middle.y, middle.angle]).toEqual([0, 70, 0]);
  expect(left.angle).toBeCloseTo(2.02);
  expect(left.x).toBeCloseTo(-31.7, 1);
  expect(right).toEqual({ x: -left.x, y: left.y, angle: -left.angle });
});

describe('a finger on five cards, of which the second is raised', () => {
  // Their left edges are at 0, 50, 100, 150 and 200, and the last one ends at 351.
  const places = [0, 1, 2, 3, 4].map(idx => ({ x: 75.5 + 50 * idx, y: idx === 1 ? 30 : 0 }));

  it.each([
    ['taps the card on top', [120, 0], [120, 0], [2]],
    ['taps the face of the last', [340, 0], [330, 0], [4]],
    ['wobbles over an edge', [148, 0], [152, 0], [2]],
    ['stays on the part of a raised card that stands out', [180, 120], [170, 120], [1]],
    ['slides to the right', [20, 0], [160, 0], [0, 1, 2, 3]],
    ['slides to the left, and off the hand', [300, 0], [110, 200], [2, 3, 4]],
    ['slides past the first card', [60, 0], [-90, 0], [0, 1]],
    ['begins beside the hand', [120, 140], [20, 0], []],
  ])('%s', (_, [x, y], to, swept) => {
    expect(sweptCards(places, { x, y }, { x: to[0], y: to[1] })).toEqual(swept);
  });
});
