/*
 * Checks that seams land on whole pixels, also when mirrored by a negative scale.
 */
import { expect, it } from 'vitest';
import { wholeEnds } from './sliceSeams';

it.each([
  [0.8247, 411.3],
  [1.5, -20.25],
  [-0.7, 300.1],
])('at the scale %f the parts of a stretched picture meet between two pixels', (scale, offset) => {
  const [start, length] = [-140, 280];
  const [first, last] = wholeEnds(30, 42, start, length, [scale, offset]);
  for (const seam of [start + first, start + length - last]) {
    const pixel = seam * scale + offset;
    expect(pixel).toBeCloseTo(Math.round(pixel));
  }
  // Rounding moves a seam by half a pixel at most: at scale 1.5 the first goes from -185.25 to
  // -185.
  for (const change of [first - 30, last - 42]) expect(Math.abs(change * scale)).toBeLessThanOrEqual(0.5);
  expect(wholeEnds(0, 0, start, length, [scale, offset])).toEqual([0, 0]);
});
