import type { Point } from '#engine';
import { LEFT_SEAT, RIGHT_SEAT } from '../../model/table/Seating';

/** How the cards of a hand or a play lie around their anchor. */
export interface RowLayout {
  /** Between neighbours, and between rows. */
  space: Point;
  size: number;
  /** What one row may hold. More cards form a block of rows that hold one fewer. */
  maxCardNum?: number;
  /** The steps shrink until all cards fit into this width. */
  maxViewWidth?: number;
  align?: 'left' | 'right';
}

const SMALL = { space: { x: 28, y: 33 }, size: 0.6 };

const isSide = (seat: number): boolean => seat === RIGHT_SEAT || seat === LEFT_SEAT;

export const ownLayout = (maxViewWidth: number): RowLayout => ({
  space: { x: 54, y: 45 },
  size: 1,
  maxViewWidth,
});

/** Of a hand that lies open at another seat. */
export const openLayout = (seat: number): RowLayout => (isSide(seat) ? { ...SMALL, maxCardNum: 7 } : SMALL);

export const playLayout = (seat: number, maxViewWidth: number): RowLayout =>
  isSide(seat)
    ? { ...SMALL, maxCardNum: 10, align: seat === LEFT_SEAT ? 'left' : 'right' }
    : { ...SMALL, maxCardNum: Math.floor(maxViewWidth / SMALL.space.x) };

/** Where card `idx` of `count` belongs. */
export function calculateOffsetCards(idx: number, count: number, layout: RowLayout): Point {
  const { space, maxCardNum = count, maxViewWidth = Number.POSITIVE_INFINITY, align } = layout;
  const { row, column, length } = cellOf(idx, count, maxCardNum);
  // A block's rows are centred half a step left of the anchor, and aligned rows keep to a block's ends.
  const half = (maxCardNum - 1) / 2;
  const centred = count > maxCardNum ? -length / 2 : -(length - 1) / 2;
  const first = align === 'left' ? -half : align === 'right' ? half - length : centred;
  return { x: (first + column) * Math.min(space.x, maxViewWidth / count), y: 0 - row * space.y };
}

/** A block begins with its short row. */
function cellOf(idx: number, count: number, maxCardNum: number) {
  if (count <= maxCardNum) return { row: 0, column: idx, length: count };
  const full = maxCardNum - 1;
  const short = count % full;
  if (idx < short) return { row: 0, column: idx, length: short };
  return { row: 1 + Math.floor((idx - short) / full), column: (idx - short) % full, length: full };
}

const FAN = { radius: 900, rise: 70 };

/** Where a beaten card is blown, seen from the bomb: on an arc above it. */
export function fanPlace(idx: number, count: number, { maxCardNum = count, align }: RowLayout) {
  const { column, length } = cellOf(idx, count, maxCardNum);
  const slot = align === 'right' && count > maxCardNum ? maxCardNum - 1 - length + column : column;
  const width = Math.min(count, maxCardNum);
  const angle = (1.9 + (27 - width) / 200) * ((width - 1) / 2 - slot);
  const turn = (angle * Math.PI) / 180;
  return { x: -FAN.radius * Math.sin(turn), y: FAN.radius * (Math.cos(turn) - 1) + FAN.rise, angle };
}
