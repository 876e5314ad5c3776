import type { Tile } from '../../model/tiles/tiles';
import { type At, LAYOUT, TILE } from '../tiles/layout';
import { CARD_DIRECTION } from '../tiles/seatViews';
import { farToNear, lyingAt, type Spot, stepped } from '../tiles/spots';
import type { Pose } from '../tiles/tileLook';
import type { HeldHand, HeldTile } from './heldHand';

const { ownHand, ownLaidHand, topHand, sideHand, sideLaidHand } = LAYOUT;

/** A hand's line. It runs from its owner's left to his right, and one of its ends stays put as it shrinks. */
interface Line {
  pose: Pose;
  scale: number;
  direction: At;
  step: number;
  /** Before the tile that stands apart. */
  gap: number;
  /** The place of the first tile, or of the last one before the gap. */
  fixed: { first: At } | { last: At };
}

function ownLine(isLying: boolean): Line {
  const direction: At = [1, 0];
  if (!isLying) {
    const { end, y, step, gap } = ownHand;
    return { pose: 'stand', scale: 1, direction, step, gap, fixed: { last: [end, y] } };
  }
  const { right, y, scale, gap } = ownLaidHand;
  const step = TILE.width * scale;
  return { pose: 'lie', scale, direction, step, gap, fixed: { last: [right - 1.5 * step - gap, y] } };
}

function topLine(isLying: boolean): Line {
  const { left, y, scale, gap } = topHand;
  const step = TILE.width * scale;
  const last: At = [left + step / 2, isLying ? y + (TILE.depth / 2) * scale : y];
  return { pose: isLying ? 'lie' : 'far', scale, direction: [-1, 0], step, gap, fixed: { last } };
}

function sideLine(isRight: boolean, isLying: boolean): Line {
  const { x, top, leftTop, scale, gap } = isLying ? sideLaidHand : sideHand;
  const step = isLying ? TILE.width * scale : sideHand.step;
  const pose = isLying ? (isRight ? 'wideRight' : 'wideLeft') : 'side';
  return isRight
    ? { pose, scale, direction: [0, 1], step, gap, fixed: { last: [x, top - step - gap] } }
    : { pose, scale, direction: [0, -1], step, gap, fixed: { first: [-x, leftTop] } };
}

function lineOf(view: number, isLying: boolean): Line {
  if (view === CARD_DIRECTION.DOWN) return ownLine(isLying);
  return view === CARD_DIRECTION.UP ? topLine(isLying) : sideLine(view === CARD_DIRECTION.RIGHT, isLying);
}

export function handSpots(view: number, held: readonly HeldTile[], hand: HeldHand, joker?: Tile): Spot[] {
  const { pose, scale, direction, step, gap, fixed } = lineOf(view, !!hand.isLying);
  const inRow = hand.isApart ? held.length - 1 : held.length;
  const first = 'first' in fixed ? fixed.first : stepped(fixed.last, direction, -(inRow - 1) * step);
  const isMirrored = pose === 'side' && view === CARD_DIRECTION.RIGHT;
  return farToNear(
    held.map(({ id, tile }, index) => {
      const [x, y] = stepped(first, direction, index * step + (index < inRow ? 0 : gap));
      const place = hand.isLying ? lyingAt([x, y], scale) : { x, y, scale };
      return { id, look: { pose, tile, isMirrored, isWild: tile === joker }, ...place };
    }),
  );
}
