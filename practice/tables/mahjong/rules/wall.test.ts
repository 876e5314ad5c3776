import { describe, expect, it } from 'vitest';
import { countMah, sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { tile, tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { seededRandom } from '../../../gateway/random';
import { deal, draw } from './drawing';
import { fanStories, playStories } from './fixedHands.fixture';
import { fixedHand, scriptOf } from './fixedWall.fixture';
import { newHand } from './hand';
import { freeTiles, pickFirstDraw, pickHand, pickNextDraws } from './picks';
import { playHand } from './playHand.fixture';
import { goldRule } from './roomRule';
import { ALL_TILES, breakWall, placeOf, TURNED_UP, wallPointers } from './wall';

const flipped = (seed: number) => newHand(goldRule(2), { dealer: 2, laoZhuang: 1 }, seededRandom(seed));

it.each([
  { dealer: 0, dice: [1, 1], head: 63 },
  { dealer: 1, dice: [6, 6], head: 9 },
  { dealer: 3, dice: [4, 5], head: 117 },
])('dealer $dealer breaks the wall with $dice', ({ dealer, dice, head }) => {
  const wall = breakWall(ALL_TILES, dealer, dice);
  expect(wallPointers(wall)).toEqual({
    nWallCnt: 136,
    nAsc: head,
    nDesc: head + 1,
    nFirstAsc: head,
    nFirstDesc: head + 1,
  });
  expect(placeOf(wall, TURNED_UP)).toBe((head + 20) % 136);
});

it('moves the head back with each draw and the tail on with each kong', () => {
  const { wall } = playHand(fixedHand(fanStories.双杠开), scriptOf(fanStories.双杠开)).at(-1)!;
  const { nWallCnt, nAsc, nDesc, nFirstAsc, nFirstDesc } = wallPointers(wall);
  expect([nWallCnt, (nAsc + 53) % 136, nDesc]).toEqual([81, nFirstAsc, (nFirstDesc + 2) % 136]);
});

it('turns up any kind but the white dragon', () => {
  const wilds = new Set(Array.from({ length: 400 }, (_, seed) => flipped(seed).wild));
  expect([wilds.size, wilds.has(83)]).toEqual([33, false]);
});

describe('picks', () => {
  const fresh = fixedHand({ hands: [], moves: [], turnedUp: '5m' }, 2);

  it('give each seat its tiles, and only swap', () => {
    const first = pickHand(pickHand(fresh, 1, tiles('1111s'))!, 1, tiles('555m'))!;
    const hand = deal(pickHand(first, 2, tiles('2222s 3333s 4444s 9p'))!);
    expect(hand.seats[1].tiles.slice(0, 7)).toEqual(tiles('1111s 555m'));
    expect(hand.seats[2].tiles).toEqual(tiles('2222s 3333s 4444s 9p'));
    expect(sortMahs(hand.wall.tiles)).toEqual(ALL_TILES);
    expect(hand.wall.tiles[TURNED_UP]).toBe(tile('5m'));
  });

  it('keep a first draw for its seat, also when a claim skips it', () => {
    const story = playStories.addedKong;
    const start = fixedHand({ ...story, draws: '' });
    const end = playHand(pickFirstDraw(start, 1, tile('7z'))!, scriptOf(story)).at(-1)!;
    const own = end.history.filter(deed => deed.seat === 1 && deed.is !== 'discard');
    expect(own.slice(0, 2)).toMatchObject([{ is: 'meld' }, { is: 'draw', tile: tile('7z') }]);
  });

  it('set the next draws', () => {
    const hand = pickNextDraws(deal(fresh), tiles('55m'))!;
    expect(draw(draw(hand)).history).toMatchObject(tiles('55m').map(tile => ({ tile })));
  });

  it('offer neither the turned-up tile nor what is picked already', () => {
    const picked = pickFirstDraw(pickHand(fresh, 0, tiles('5m'))!, 3, tile('5m'))!;
    expect([freeTiles(picked).length, countMah(freeTiles(picked), tile('5m'))]).toEqual([133, 1]);
    expect(pickHand(picked, 1, tiles('55m'))).toBeUndefined();
  });

  it('are refused when there are too many, or at the wrong time', () => {
    const dealt = deal(fresh);
    expect([
      pickHand(fresh, 0, tiles('123456789s 12345p')),
      pickHand(fresh, 0, [114]),
      pickHand(dealt, 0, freeTiles(dealt).slice(0, 1)),
      pickFirstDraw(dealt, 0, freeTiles(dealt)[0]),
      pickNextDraws(fresh, tiles('1m')),
      pickNextDraws(dealt, freeTiles(dealt).slice(0, 65)),
    ]).toEqual(Array(6).fill(undefined));
  });
});
