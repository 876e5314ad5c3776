import { swapFace } from '#games/mahjong/model/rules/faces';
import { countIn, lowestIn, type Pile, pilesOf, weightOf } from '#games/mahjong/model/rules/piles';
import { getRank, isNumberTile, type Tile } from '#games/mahjong/model/tiles/tiles';

/** How many tiles can find a place in so many sets and no or one pair: at `2 * sets + pairs`. */
type Placed = Uint8Array;

const SET = 2;
const PAIR = 1;
const SLOTS = 4 * SET + PAIR + 1;
const NOTHING: Placed = new Uint8Array(SLOTS);

/** Piles come again and again, at all tables; a few megabytes hold nearly all that do. */
const known = new Map<Pile, Placed>();
const MOST_KNOWN = 50_000;

/** The sets and pairs, whole or begun, of which the lowest tile can be part: how far above it their tiles are. */
const ALIKE = [
  { slot: PAIR, steps: [0] },
  { slot: PAIR, steps: [0, 0] },
  { slot: SET, steps: [0] },
  { slot: SET, steps: [0, 0] },
  { slot: SET, steps: [0, 0, 0] },
];
const ALIKE_OR_RUNS = [
  ...ALIKE,
  { slot: SET, steps: [0, 1] },
  { slot: SET, steps: [0, 2] },
  { slot: SET, steps: [0, 1, 2] },
];

function without(pile: Pile, lowest: Tile, steps: readonly number[]): Pile | undefined {
  let left = pile;
  for (const step of steps) {
    if (getRank(lowest) + step > 9 || !countIn(left, lowest + step)) return undefined;
    left -= weightOf(lowest + step);
  }
  return left;
}

function placedOf(pile: Pile): Placed {
  const lowest = lowestIn(pile);
  if (lowest === undefined) return NOTHING;
  const remembered = known.get(pile);
  if (remembered) return remembered;

  const best = placedOf(pile - weightOf(lowest)).slice();
  for (const { slot, steps } of isNumberTile(lowest) ? ALIKE_OR_RUNS : ALIKE) {
    const left = without(pile, lowest, steps);
    if (left === undefined) continue;
    const rest = placedOf(left);
    for (let at = slot; at < SLOTS; at += slot === PAIR ? SET : 1) {
      best[at] = Math.max(best[at], steps.length + rest[at - slot]);
    }
  }
  if (known.size >= MOST_KNOWN) known.clear();
  known.set(pile, best);
  return best;
}

function placedInSetsAndPair(faces: readonly Tile[], sets: number): number {
  const last = sets * SET + PAIR;
  const best = Array<number>(last + 1).fill(0);
  for (const pile of pilesOf(faces)) {
    const placed = placedOf(pile);
    if (placed === NOTHING) continue;
    for (let at = last; at > 0; at--) {
      for (let own = 1; own <= at; own++) {
        // A pair can only be given where there is one to give.
        if (own % SET <= at % SET) best[at] = Math.max(best[at], placed[own] + best[at - own]);
      }
    }
  }
  return best[last];
}

function placedInSevenPairs(faces: readonly Tile[]): number {
  const singles = new Set<Tile>();
  for (const face of faces) if (!singles.delete(face)) singles.add(face);
  const pairs = (faces.length - singles.size) / 2;
  return 2 * pairs + Math.min(singles.size, 7 - pairs);
}

/** How many more tiles the concealed ones need to win: 1 for a waiting hand, 0 for a complete one. */
export function tilesMissing(tiles: readonly Tile[], wild: Tile): number {
  const faces = tiles.filter(tile => tile !== wild).map(tile => swapFace(tile, wild));
  const sets = Math.floor(tiles.length / 3);
  const placed = Math.max(placedInSetsAndPair(faces, sets), sets === 4 ? placedInSevenPairs(faces) : 0);
  const wilds = tiles.length - faces.length;
  return 3 * sets + 2 - placed - wilds;
}
