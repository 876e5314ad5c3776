import { expect, it } from 'vitest';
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
