import { tween } from '#engine';
import type { Place } from './spots';
import { putAt, type Way } from './TileRow';

/** In seconds: a tile is raised, closes a gap or lands. */
export const MOVE = 0.1;

const DEAL = { height: 120, fall: 0.2, group: 4, apart: 0.1 };
const DRAW_HEIGHT = 100;
const ARC_HEIGHT = 150;

export const slide: Way = (node, { x, y, scale }) =>
  tween(node).to(MOVE, { x, y, scale, angle: 0 }, 'quadOut');

/** Through the row, when all its tiles change places. */
export const reorder: Way = (node, { x, y }) => tween(node).to(0.26, { x, y }, 'cubicInOut');

const dealDelay = (index: number): number => DEAL.apart * Math.ceil((index + 1) / DEAL.group);

/** The seconds until so many dealt tiles lie. */
export const dealSeconds = (count: number): number => dealDelay(count - 1) + DEAL.fall;

/** The tiles of a deal fall four at a time. */
export const dealt =
  (index: number): Way =>
  (node, { y, scale }) => {
    node.y = y + DEAL.height * scale;
    node.opacity = 0;
    return tween(node).delay(dealDelay(index)).to(DEAL.fall, { y, opacity: 255 }, 'cubicOut');
  };

export const drawn: Way = (node, { y, scale }) => {
  node.y = y + DRAW_HEIGHT * scale;
  node.opacity = 100;
  return tween(node).to(MOVE, { y, opacity: 255 }, 'quadOut');
};

/** Up, over the row and down into its gap. */
export const overTheRow: Way = (node, { x, y }) =>
  tween(node).parallel(
    tween(node)
      .to(MOVE, { y: y + ARC_HEIGHT, angle: 9 }, 'quadOut')
      .to(MOVE, { angle: 0 })
      .to(MOVE, { y }, 'quadIn'),
    tween(node)
      .delay(0.6 * MOVE)
      .to(1.6 * MOVE, { x }, 'sineInOut'),
  );

/** From another row into a meld. */
export const flyFrom =
  (start: Place, delay: number): Way =>
  (node, { x, y, scale }) => {
    putAt(node, start);
    return tween(node).delay(delay).to(0.24, { x, y, scale }, 'cubicInOut');
  };

/** A hand is tipped over, from one end to the other. */
export const tipped =
  (index: number): Way =>
  (node, { scale }) => {
    node.scaleY = 0.3 * scale;
    return tween(node)
      .delay(0.015 * index)
      .to(0.18, { scaleY: scale }, 'backOut');
  };
