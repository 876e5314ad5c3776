import { describe, expect, it } from 'vitest';
import { getSummaryFanCntData } from '#games/mahjong/model/rules/MahFan';
import { sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { tile, tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { nextDealer } from './dealer';
import { fanStories, playStories, type Story } from './fixedHands.fixture';
import { type FixedHand, fixedHand, scriptOf } from './fixedWall.fixture';
import { seatAfter, winOf } from './hand';
import { settle } from './payment';
import { playHand } from './playHand.fixture';
import { laidDown } from './seatView';
import { ALL_TILES, tilesLeft } from './wall';

const endOf = (fixed: FixedHand, dealer = 0) => playHand(fixedHand(fixed, dealer), scriptOf(fixed)).at(-1)!;
const { competingClaims, drawnHand, feederPays, takerPays } = playStories;

it.each(Object.entries<Story>({ ...fanStories, ...playStories }))('%s', (name, story) => {
  const dealer = name.length % 4;
  const end = endOf(story, dealer);
  const fans = winOf(end)?.fans ?? [];
  expect(fans).toEqual(story.fans);
  if (name in fanStories) expect(getSummaryFanCntData(fans.map(nFanID => ({ nFanID }))).fanName).toBe(name);
  const { nWinLost } = settle(end, 1);
  expect(story.shares.map((_, turns) => nWinLost[seatAfter(dealer, turns)])).toEqual(story.shares);

  const { tiles, head, tail } = end.wall;
  const shown = end.seats.flatMap(({ discards }, seat) => [
    ...discards,
    ...laidDown(end, seat).flatMap(({ mahs }) => mahs),
  ]);
  expect(sortMahs([...shown, ...tiles.slice(head, tiles.length - tail)])).toEqual(ALL_TILES);
});

it('counts no thrown wild tile that left the hand short of bao tou', () => {
  const hands = ['123m 456m 789m 1s 9p 77z'];
  const moves = [['discard 7z', 'discard 9p', 'win']];
  expect(winOf(endOf({ hands, draws: '2s _ _ _ 3s _ _ _ 1z', moves }))?.fans).toEqual([1001]);
});

it('lays down the melds, then the reading of the winner and the bare tiles of the others', () => {
  const end = endOf(fanStories.抢杠胡);
  expect(laidDown(end, 1)).toMatchObject([
    { flag: 2, from: 0, mahs: tiles('555p'), ins: [tile('5p')] },
    { flag: 12, from: 255 },
  ]);
  expect(laidDown(end, 2).map(({ flag, from }) => `${flag}/${from}`)).toEqual([
    '6/255',
    '6/255',
    '6/255',
    '6/255',
    '9/255',
  ]);
});

describe('payment', () => {
  it('names who is liable', () => {
    expect(settle(endOf(feederPays), 1)).toMatchObject({ ncbSeat: [0], nfcbSeat: [] });
    expect(settle(endOf(takerPays), 1)).toMatchObject({ ncbSeat: [], nfcbSeat: [1] });
  });

  const threePungs = {
    hands: ['1m 1s 1p', '119m 119s 119p 2233z'],
    draws: '_ _ _ _ _ _ _ _ _ _ 2z',
    moves: [feederPays.moves[0], feederPays.moves[1].map(move => move.replace('123', '111'))],
  };
  it.each([
    { melds: 'pungs', fixed: threePungs, rule: {}, shares: [-4, 4, 0, 0] },
    { melds: 'pungs', fixed: threePungs, rule: { nPungBuSuanTan: 1 }, shares: [-2, 4, -1, -1] },
    { melds: 'chows', fixed: feederPays, rule: { nPungBuSuanTan: 1 }, shares: [-4, 4, 0, 0] },
    { melds: 'chows', fixed: feederPays, rule: { nChiSanTan: 0 }, shares: [-2, 4, -1, -1] },
  ])('three $melds under $rule', ({ fixed, rule, shares }) => {
    expect(settle(endOf({ ...fixed, rule }), 1).nWinLost).toEqual(shares);
  });

  it('falls on the seat that was bound first', () => {
    const end = endOf(feederPays);
    const bonds = [{ taker: 2, feeder: 3 }, { taker: 3, feeder: 1 }, ...end.bonds];
    expect(settle({ ...end, bonds }, 1)).toEqual({ nWinLost: [0, 4, 0, -4], ncbSeat: [], nfcbSeat: [3] });
  });

  it.each([
    { bond: { taker: 2, feeder: 3 }, ncbSeat: [3], nfcbSeat: [] },
    { bond: { taker: 3, feeder: 2 }, ncbSeat: [], nfcbSeat: [3] },
  ])('falls on the seat of the bond $bond, not on the one whose kong was robbed', ({ bond, ...liable }) => {
    const payment = settle({ ...endOf(fanStories.抢杠胡), bonds: [bond] }, 1);
    expect(payment).toEqual({ nWinLost: [0, 0, 8, -8], ...liable });
  });

  it('takes from nobody more than he has', () => {
    expect(settle(endOf(fanStories.爆头), 500, [0, 5000, 1200, 0]).nWinLost).toEqual([3200, -2000, -1200, 0]);
  });
});

it('draws the hand with 20 tiles left', () => {
  expect(tilesLeft(endOf(drawnHand).wall)).toBe(20);
});

it.each([
  { when: 'he wins', fixed: fanStories.平胡, next: { dealer: 2, laoZhuang: 2 } },
  { when: 'nobody wins', fixed: { ...drawnHand, laoZhuang: 3 }, next: { dealer: 2, laoZhuang: 3 } },
  {
    when: 'another wins',
    fixed: { ...competingClaims, rule: { nHuType: 0, nBankFrom: 2 } },
    next: { dealer: 1, laoZhuang: 2 },
  },
])('the next dealer when $when', ({ fixed, next }) => {
  expect(nextDealer(endOf(fixed, 2))).toEqual(next);
});
