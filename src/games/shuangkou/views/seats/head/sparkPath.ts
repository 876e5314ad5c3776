import type { Point } from '#engine';

const HALF_SIDE = 39;

/** Where the spark stands when this share of the time has gone: it runs clockwise round a square, from the top. */
export function sparkPlace(gone: number): Point {
  const angle = gone * 2 * Math.PI;
  const [x, y] = [Math.sin(angle), Math.cos(angle)];
  const reach = HALF_SIDE / Math.max(Math.abs(x), Math.abs(y));
  return { x: x * reach, y: y * reach };
}
