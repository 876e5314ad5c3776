import { expect, it } from 'vitest';
import { delMahs, sortMahs } from '#games/mahjong/model/tiles/MahRuleUtil';
import { TILE_KINDS } from '#games/mahjong/model/tiles/tiles';
import { tile, tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { seededRandom } from '../../../gateway/random';
import { firstDealer } from '../rules/dealer';
import { deal, draw } from '../rules/drawing';
import { fixedHand } from '../rules/fixedWall.fixture';
import { type Hand, newHand } from '../rules/hand';
import { winningShapes } from '../rules/judge';
import { makeMove } from '../rules/moves';
import { playHand } from '../rules/playHand.fixture';
import { goldRule } from '../rules/roomRule';
import { sampleHand } from '../rules/searchCheck.fixture';
import { seatView } from '../rules/seatView';
import { ALL_TILES } from '../rules/wall';
import { computerMove } from './computerMove';
import { careless, match } from './match.fixture';
import { tilesMissing } from './tilesMissing';

const SETS = '123m 456m 789m';
const moveOf = (hand: Hand, seat: number) => computerMove(seatView(hand, seat));
const onTurn = (...hands: string[]) => {
  const drawn = hands[0].slice(-2);
  return draw(
    deal(fixedHand({ hands: [hands[0].slice(0, -2), ...hands.slice(1)], draws: drawn, moves: [] })),
  );
};

it.each([
  [`${SETS} 12s 11z`, 1],
  [`${SETS} 15s 19p`, 3],
  [`${SETS} 15s 1p 7z`, 2],
  ['1199m 1199s 11p 123z', 2],
  ['147m 147s 147p 1234z', 7],
  ['19m 1z 5z', 3],
])('%s misses %i', (hand, missing) => {
  expect(tilesMissing(tiles(hand), 83)).toBe(missing);
});

it('misses nothing exactly when the judge sees a win', () => {
  const random = seededRandom(5);
  for (let i = 0; i < 200; i++) {
    const { held, wild } = sampleHand(random, i % 3, i % 4);
    const complete = TILE_KINDS.filter(take => tilesMissing([...held, take], wild) === 0);
    expect(complete).toEqual(TILE_KINDS.filter(take => winningShapes(held, take, wild).length));
  }
});

it.each([
  ['the tile that it does not need', `${SETS} 12s 11z 9p`, { is: 'discard', tile: tile('9p') }],
  ['for the wider wait', `${SETS} 11z 24s 5s`, { is: 'discard', tile: tile('2s') }],
  ['for seven pairs', '1199m 1199s 11p 222z 5z', { is: 'discard', tile: tile('2z') }],
  [
    'a kong that costs nothing',
    '1111z 123m 456m 1s 5s 9p 2z',
    { is: 'meld', meld: { mahs: tiles('1111z') } },
  ],
  ['no kong that breaks a run', '1111m 23m 456s 78s 11z 9p', { is: 'discard', tile: tile('9p') }],
  ['a win', `${SETS} 123s 7z 9p`, { is: 'win' }],
  ['a spare wild tile', `${SETS} 12s 77z 3s`, { is: 'discard', tile: 83 }],
])('on its turn it plays %s', (_, hand, move) => {
  expect(moveOf(onTurn(hand), 0)).toMatchObject(move);
});

it('throws a wild tile only once, and not near the end of the wall', () => {
  const hand = onTurn(`${SETS} 12s 77z 3s`);
  expect(moveOf({ ...hand, wall: { ...hand.wall, head: 106 } }, 0)).toEqual({ is: 'win' });
  const seats = hand.seats.map(seat => ({ ...seat, discards: [83] }));
  expect(moveOf({ ...hand, seats }, 0)).toEqual({ is: 'win' });
});

it.each([
  ['123m 456m 55p 11z 1s 9s 9m', 'meld'],
  [`${SETS} 4556p`, 'pass'],
])('with %s its answer to a discard is to %s', (held, is) => {
  const claims = makeMove(onTurn('5p 1p', held), 0, { is: 'discard', tile: tile('5p') })!;
  expect(moveOf(claims, 1).is).toBe(is);
});

it('plays by every rule without a refused move or a lost tile', { timeout: 30_000 }, () => {
  for (let seed = 0; seed < 32; seed++) {
    const [nJokerType, nHuType, nCaiKaoXiang, nPungBuSuanTan] = [0, 1, 2, 3].map(bit => (seed >> bit) & 1);
    const rule = { ...goldRule(1), nJokerType, nHuType, nCaiKaoXiang, nPungBuSuanTan, nBankFrom: 3 };
    const random = seededRandom(seed);
    for (const { seats, wall } of playHand(newHand(rule, firstDealer(rule, random), random), moveOf)) {
      const taken = seats.flatMap(seat => [
        ...seat.tiles,
        ...seat.discards,
        ...seat.melds.flatMap(meld => meld.mahs),
      ]);
      expect(String(delMahs(ALL_TILES, taken))).toBe(
        String(sortMahs(wall.tiles.slice(wall.head, 136 - wall.tail))),
      );
      expect(taken.length).toBe(wall.head + wall.tail);
    }
  }
});

it('beats careless players', { timeout: 30_000 }, () => {
  expect(match([computerMove, careless, careless, careless], 40).won[0]).toBeGreaterThan(0.35);
});
