import { expect, it, vi } from 'vitest';
import type { RoomItem } from '#session/rooms/roomTable';
import { baseText, entryText, shownPlayers } from './rooms';
import { shapeOf, tilesOf } from './tiles';

it.each([
  [{ minscore: 1000, maxscore: 10_000 }, '1千-1万'],
  [{ minscore: 3000, maxscore: -1 }, '3千以上'],
  [{ minscore: 0, maxscore: -1 }, '0以上'],
  [{ minscore: 500, maxscore: 0 }, ''],
  [{}, ''],
])('tells for %j who may enter: "%s"', (room, text) => {
  expect(entryText(room as RoomItem)).toBe(text);
});

it.each([
  [{ base: 500, float: 1 }, '500以上'],
  [{ base: 500 }, '500'],
  [{}, ''],
])('tells the base of %j: "%s"', (room, text) => {
  expect(baseText(room as RoomItem)).toBe(text);
});

it.each([
  ['35', [10, 20], 45, 54],
  ['35', [20, 10], 35, 35],
  [35, [20], 35, 35],
  [undefined, [20, 20], 0, 0],
  ['many', undefined, 0, 0],
])('shows %j players with %j more as %i to %i', (online, span, from, to) => {
  const shown = [0, 0.0009].map(chance => {
    vi.spyOn(Math, 'random').mockReturnValueOnce(chance);
    return shownPlayers(online, span);
  });
  vi.restoreAllMocks();
  expect(shown).toEqual([from, to]);
});

const groups = (upper: number, lower: number, none = 0) => [
  ...Array(upper).fill({ colIdx: 1 }),
  ...Array(lower).fill({ colIdx: 2 }),
  ...Array(none).fill({}),
];

it.each([
  [4, 4, 0, 4, false],
  [2, 1, 0, 2, false],
  [5, 2, 0, 5, true],
  [3, 1, 0, 3, true],
  [0, 0, 7, 4, false],
  // The way to another game belongs to no group, and stands in a column of its own.
  [3, 3, 1, 4, false],
])('arranges %i upper, %i lower and %i other tiles in %i columns', (upper, lower, none, columns, isFixed) => {
  expect(shapeOf(groups(upper, lower, none))).toEqual({ columns, isFixed });
});

it('puts the ways to other games at their places, and leaves the room table alone', () => {
  const rooms = ['a', 'b'].map(name => ({ name, gameId: 1 }) as RoomItem);
  const jumps = [{ sort: 0, name: 'first' }, { name: 'nowhere' }, { sort: 9, name: 'last' }];
  const tiles = tilesOf(
    7,
    rooms,
    jumps.map(jump => ({ gameId: 7, jump: 8, ...jump })),
  );
  expect(tiles.map(({ name }) => name)).toEqual(['first', 'a', 'b', 'last']);
  expect([tiles[1].gameId, rooms[0].gameId]).toEqual([7, 1]);
});
