import type { Tile } from '../../model/tiles/tiles';
import { LAYOUT } from './layout';
import { isSideView } from './seatViews';
import { farToNear, lyingAt, type Spot, stepped } from './spots';

const COLUMN = 6;
const ROW = 10;
/** Before a seat there is room for so many; any more lie on top of them. */
const ROOM = 24;
const UPPER_LAYER = 9;

/** Two full rows grow at their ends, since a third would lie on the wall. */
function cellOf(view: number, index: number): { along: number; line: number } {
  const length = isSideView(view) ? COLUMN : ROW;
  if (isSideView(view) || index < 2 * ROW) return { along: index % length, line: Math.floor(index / length) };
  return { along: index < 2 * ROW + 2 ? ROW : -1, line: index % 2 };
}

interface RiverMarks {
  joker?: Tile;
  /** The tile that the player has raised. */
  raised?: Tile;
  /** The last of these discards is the newest on the table. */
  hasNewest?: boolean;
}

/** A seat's discards. The ids are their places in the list. */
export function riverSpots(view: number, discards: readonly Tile[], marks: RiverMarks): Spot[] {
  const { first, along, outwards } = LAYOUT.rivers[view];
  const spots = discards.map((tile, id): Spot => {
    const cell = cellOf(view, id % ROOM);
    const [x, y] = stepped(stepped(first, along, cell.along), outwards, cell.line);
    const newestOf = marks.hasNewest && id === discards.length - 1 ? view : undefined;
    return {
      id,
      look: { pose: 'lie', tile, isWild: tile === marks.joker, isSame: tile === marks.raised, newestOf },
      ...lyingAt([x, y + Math.floor(id / ROOM) * UPPER_LAYER], LAYOUT.riverScale),
    };
  });
  return [...farToNear(spots.slice(0, ROOM)), ...farToNear(spots.slice(ROOM))];
}
