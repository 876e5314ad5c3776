import type { Point } from '#engine';
import { LARGEST } from '#kit/fitInside';

interface Size {
  width: number;
  height: number;
}

const TILE: Size = { width: 256, height: 204 };
const GAP: Size = { width: 28, height: 20 };

const lengthOf = (count: number, side: keyof Size): number => count * (TILE[side] + GAP[side]) - GAP[side];

/** Arranges tiles in as many columns as lets them be largest. Places count from the middle of the room. */
export function tilePlaces(count: number, room: Size): { scale: number; places: Point[] } {
  const choices = Array.from({ length: count }, (_, i) => {
    const columns = i + 1;
    const rows = Math.ceil(count / columns);
    const width = room.width / lengthOf(columns, 'width');
    const height = room.height / lengthOf(rows, 'height');
    return { columns, rows, scale: Math.min(width, height, LARGEST) };
  });
  const best = choices.reduce((a, b) => (b.scale > a.scale ? b : a), { columns: 1, rows: 1, scale: 0 });
  const { columns, rows, scale } = best;
  const stepX = (TILE.width + GAP.width) * scale;
  const stepY = (TILE.height + GAP.height) * scale;
  const places = Array.from({ length: count }, (_, i) => {
    const row = Math.floor(i / columns);
    const inRow = Math.min(columns, count - row * columns);
    return { x: ((i % columns) - (inRow - 1) / 2) * stepX, y: ((rows - 1) / 2 - row) * stepY };
  });
  return { scale, places };
}
