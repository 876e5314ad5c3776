import { describe, expect, it } from 'vitest';
import { ENUM_MAH_STEP } from '../tiles/Constants';
import { somesOnes } from '../tiles/MahRuleUtil';
import { tile, tiles } from '../tiles/tiles.fixture';
import { estimateFans } from './fanEstimate';
import type { Separation } from './waits';
import { afterDiscard, beforeDiscard, winningTiles } from './winningTiles';

const JOKER = 83;
const SETS = '123m 123s 123p';
const takes = (ways: Separation[] = []) => somesOnes(ways.map(way => way.take));

it('counts the copies that nobody has shown, and leaves out a tile that is used up', () => {
  const melds = [[], [tiles('666p')]];
  const discards = [tiles('9m'), tiles('6p 9p'), [114], tiles('5m')];
  const { ways, situation } = afterDiscard(tiles(`${SETS} 78p 11z`), melds, discards, tile('5m'), [], 0);
  expect(winningTiles(ways, situation)).toEqual({
    isAnyTile: false,
    rows: [
      { HuFanFace: tile('5m'), HuFanCai: true, HuFanCout: 2, HuFanNum: 1 },
      { HuFanFace: tile('9p'), HuFanCai: false, HuFanCout: 3, HuFanNum: 1 },
    ],
  });
});

it('shows only the best tile when every one wins', () => {
  const { ways, situation } = afterDiscard(tiles('1199m 1199s 1199p 7z'), [], [], JOKER, [], 0);
  expect(winningTiles(ways, situation)).toMatchObject({
    isAnyTile: true,
    rows: [{ HuFanFace: tile('9p'), HuFanNum: 8 }],
  });
});

it.each([[undefined], [[]], [tiles(`${SETS} 111z 5z`)], [Array(14).fill(114)]])(
  'finds no discard in %j',
  stands => {
    expect(beforeDiscard(stands, undefined, undefined, JOKER, undefined, undefined).ready.size).toBe(0);
  },
);

describe('when a hand with a joker must be bao tou', () => {
  const ready = (hand: string, flag: number) => beforeDiscard(tiles(hand), [], [], JOKER, [], flag).ready;

  it('no other wait counts, and the joker is not offered as a draw', () => {
    expect([...ready(`${SETS} 11z 5z 6z 7z`, 0).keys()]).toEqual(tiles('56z'));
    expect(ready(`${SETS} 11z 5z 6z 7z`, 1).size).toBe(0);
    expect([0, 1].map(flag => takes(ready(`${SETS} 111z 5z 7z`, flag).get(tile('5z'))).length)).toEqual([
      34, 33,
    ]);
  });

  it('throwing the only joker leaves a hand that waits', () => {
    expect(takes(ready(`${SETS} 111z 5z 7z`, 1).get(JOKER))).toEqual(tiles('5z'));
  });
});

describe('the estimate', () => {
  const { MAH_STATE_CKONG: KONG, MAH_STATE_TAKE: TAKE, MAH_STATE_PLAY: PLAY } = ENUM_MAH_STEP;
  const round = [TAKE, PLAY, TAKE, PLAY, TAKE, PLAY, TAKE, PLAY];
  const baoTou = `${SETS} 111z 77z`;

  it.each([
    { hand: baoTou, thrown: '', states: [TAKE], fans: [1002] },
    { hand: baoTou, thrown: '7z 9m 7z', states: [TAKE], fans: [55] },
    { hand: baoTou, thrown: '9m 77z', states: [TAKE], fans: [56] },
    { hand: baoTou, thrown: '', states: [KONG, TAKE], fans: [62] },
    { hand: baoTou, thrown: '', states: [KONG, ...round, TAKE], fans: [61] },
    { hand: baoTou, thrown: '7z', states: [KONG, ...round, TAKE], fans: [55] },
    { hand: `${SETS} 111z 5z 7z`, thrown: '77z', states: [KONG, TAKE], fans: [20] },
    { hand: '1111m 99s 1199p 11z 77z', thrown: '7z', states: [KONG, TAKE], fans: [34, 1002] },
    { hand: '1199m 99s 1199p 11z 5z 7z', thrown: '', states: [TAKE], fans: [1003] },
  ])('of throwing a joker from $hand after "$thrown" is $fans', ({ hand, thrown, states, fans }) => {
    const { ready, situation } = beforeDiscard(tiles(hand), [], [tiles(thrown)], JOKER, states, 0);
    const way = ready.get(JOKER)!.find(way => way.take === tile('5z'))!;
    expect(estimateFans(way, situation)).toEqual(fans);
  });

  it('counts the joker that was just thrown once', () => {
    const { ways, situation } = afterDiscard(
      tiles(`${SETS} 111z 7z`),
      [],
      [tiles('9m 77z')],
      JOKER,
      [PLAY],
      0,
    );
    expect(winningTiles(ways, situation).rows[0].HuFanNum).toBe(8);
  });
});
