import { expect, it } from 'vitest';
import { ENUM_SDMFTID } from './fanIds';
import { cardToVal } from './tiles';

it.each([
  [
    [17, 25],
    [1, 9],
  ],
  [
    [49, 57],
    [10, 18],
  ],
  [
    [33, 41],
    [19, 27],
  ],
  [
    [65, 68],
    [28, 31],
  ],
  [
    [81, 83],
    [32, 34],
  ],
  [
    [0, 97, 109, 113, 114, 118],
    [0, 0, 0, 0, 0, 0],
  ],
])('the tiles %j have the pictures %j', (tiles, pictures) => expect(tiles.map(cardToVal)).toEqual(pictures));

it('numbers the fans without a gap', () => {
  const ids = Object.values(ENUM_SDMFTID);
  expect(ids).toEqual([
    ...Array.from({ length: 179 }, (_, id) => id),
    ...Array.from({ length: 22 }, (_, i) => 1000 + i),
  ]);
});
