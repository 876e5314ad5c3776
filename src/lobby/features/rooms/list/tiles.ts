import { clone } from '#framework/util/values';
import type { JumpTile } from '#lobby/base/data/gameList';
import type { RoomItem } from '#session/rooms/roomTable';

/** The rooms as the list shows them: copies of its own, with the ways to other games at their places. */
export function tilesOf(gameId: number, rooms: RoomItem[], jumps: JumpTile[]): RoomItem[] {
  const tiles = clone(rooms);
  for (const jump of jumps) {
    if (jump.sort !== undefined) tiles.splice(jump.sort, 0, clone(jump) as object as RoomItem);
  }
  for (const tile of tiles) tile.gameId = gameId;
  return tiles;
}

export interface Shape {
  columns: number;
  /** Further tiles begin another row. Otherwise there are two rows, of any length. */
  isFixed: boolean;
}

/** Rooms can belong to an upper and a lower group. When one is much larger, it alone says how many columns there are. */
export function shapeOf(tiles: Partial<RoomItem>[]): Shape {
  const [upper, lower] = [1, 2].map(group => tiles.filter(({ colIdx }) => colIdx === group).length);
  const longest = Math.max(upper, lower);
  const isFixed = Math.abs(upper - lower) > 1;
  return { isFixed, columns: isFixed ? longest : Math.max(longest, Math.ceil(tiles.length / 2)) };
}
