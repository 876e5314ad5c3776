/*
 * These tests turn wall pointers, discards, melds and tile codes into spots and picture names, and
 * compare them with values worked out by hand. They call the layout functions directly, with no
 * nodes or scene. Wall places run from 0 to 135 and wrap round, so several cases cross that
 * corner.
 */
import { describe, expect, it } from 'vitest';
import { ALL_SEATS } from '../../model/config/seats';
import { tiles } from '../../model/tiles/tiles.fixture';
import { TILE } from './layout';
import { meldSpots } from './meldSpots';
import { riverSpots } from './riverSpots';
import type { Spot } from './spots';
import { faceArt } from './tileLook';
import { standingPlaces, wallSpots } from './wallSpots';

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);
/**
 * Each pair is where an end of the wall began and where it is now. The place a pointer is on still
 * stands: a head of [40, 30] has taken 31 to 40.
 */
const pointers = ([nFirstAsc, nAsc]: number[], [nFirstDesc, nDesc]: number[]) => ({
  nWallCnt: 0,
  nFirstAsc,
  nAsc,
  nFirstDesc,
  nDesc,
});

describe('the wall', () => {
  it.each([
    ['nothing before the deal', [41, 41], [42, 42], []],
    ['the head downwards', [40, 30], [42, 42], range(31, 40)],
    ['the head round the corner', [5, 130], [6, 6], [...range(0, 5), ...range(131, 135)]],
    ['the last place before the wrap', [1, 135], [2, 2], [0, 1]],
    ["the tail's upper tile first", [39, 39], [40, 43], [40, 41, 43]],
    ['the tail round the corner', [133, 133], [134, 1], [1, 134, 135]],
  ])('gives up %s', (_, head, tail, gone) => {
    const standing = standingPlaces(pointers(head, tail));
    expect(range(0, 135).filter(place => !standing.includes(place))).toEqual(gone);
  });

  // The count starts at the tail and wraps past 135. With the tail at 130, places 130 to 135 and 0
  // to 13 make twenty. Once 131 is gone the twentieth is 14, a lower tile, so 15 above it is
  // marked too.
  it.each([
    ['twenty tiles, into the next side', [129, 80], [130, 130], 20, 13],
    ['up to an upper tile after a kong', [129, 80], [130, 131], 21, 15],
    ['what is left when that is less', [129, 1], [130, 130], 8, 1],
  ])('marks as its end %s', (_, head, tail, count, limit) => {
    const marked = wallSpots(pointers(head, tail), seat => seat).filter(({ look }) => look.reserve);
    expect(marked).toHaveLength(count);
    expect(marked.filter(({ look }) => look.reserve === 'end-last')).toMatchObject([{ id: limit }]);
  });
});

it('hides no face among four rivers of 24 tiles', () => {
  const spots = ALL_SEATS.flatMap(view => riverSpots(view, Array(24).fill(17), {}));
  // The comparison is strict, so tiles that only touch pass: neighbours 44 apart are exactly 88 *
  // 0.5 wide.
  const overlap = (a: Spot, b: Spot) =>
    Math.abs(a.x - b.x) < TILE.width * a.scale && Math.abs(a.y - b.y) < TILE.face * a.scale;
  expect(spots.filter(a => spots.some(b => a !== b && overlap(a, b)))).toEqual([]);
});

it("shows one face of the own concealed kong, and none of another's", () => {
  const poses = (view: number) =>
    meldSpots(view, [{ tiles: tiles('1111z'), givenBy: view, isConcealed: true }]).map(
      ({ look }) => look.pose,
    );
  expect([poses(0).join(), poses(2).join()]).toEqual(['back,back,back,lie', 'back,back,back,back']);
});

it('has a picture for each face, and none for other codes', () => {
  // Codes 81 and 83 share the letter z with 68, but their ranks count on after the first four:
  // rank 3 gives z7.
  const names = [17, 33, 57, 68, 81, 83, 0, 26, 114].map(code => faceArt(code)?.split('/').pop());
  expect(names).toEqual(['m1', 's1', 'p9', 'z4', 'z5', 'z7', undefined, undefined, undefined]);
});
