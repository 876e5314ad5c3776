/*
 * Checks the rules of play by moving a hand along with `makeMove` and looking at the phase, the
 * rights or the seat's view that comes out. `firstTurn` deals chosen tiles and makes the first
 * draw, and `played` then applies moves in order. Several tests start from the same `turn`,
 * `claims` or `rich`, so they hold only as long as a move gives a new hand and leaves the old one
 * as it was.
 */
import { describe, expect, it } from 'vitest';
import { ALL_SEATS } from '#games/mahjong/model/config/seats';
import { ENUM_ACTION_POWER as Power } from '#games/mahjong/model/tiles/Constants';
import { ENUM_CMF } from '#games/mahjong/model/tiles/MahComb';
import { tile, tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { deal, draw } from './drawing';
import { fanStories, playStories } from './fixedHands.fixture';
import { type FixedHand, fixedHand } from './fixedWall.fixture';
import type { Hand, Move } from './hand';
import { winOf } from './hand';
import { makeMove } from './moves';
import { powerOf, rightsOf } from './rights';
import { seatView } from './seatView';

/**
 * Nine tiles, so four more fill a hand of thirteen: `46p 11z` makes it wait for the 5p.
 */
const SETS = '123m 456m 789m';
const pass: Move = { is: 'pass' };
const win: Move = { is: 'win' };
const discard = (text: string): Move => ({ is: 'discard', tile: tile(text) });
/**
 * A move names its meld by flag and tiles alone; `makeMove` finds the full meld among the seat's
 * rights.
 */
const meld = (flag: number, text: string): Move => ({ is: 'meld', meld: { flag, mahs: tiles(text) } });
const chow = meld(ENUM_CMF.CMF_CHOW, '456p');
const pung = meld(ENUM_CMF.CMF_PUNG, '555p');

const firstTurn = (fixed: Omit<FixedHand, 'moves'>) => draw(deal(fixedHand({ ...fixed, moves: [] })));
/**
 * A refused move gives undefined, so one in the middle makes the next `makeMove` throw instead of
 * passing unnoticed.
 */
const played = (hand: Hand, ...moves: [number, Move][]) =>
  moves.reduce((now, [seat, move]) => makeMove(now, seat, move)!, hand);

/** By seat, such as "CANCEL PUNG". */
const powers = (hand: Hand) =>
  ALL_SEATS.map(seat =>
    Object.entries(Power)
      .filter(([, bit]) => bit & powerOf(rightsOf(hand, seat)))
      .map(([name]) => name.replace('POWER_ID_', ''))
      .join(' '),
  );

const turn = firstTurn(playStories.competingClaims);
/**
 * The turn stays with seat 0, which discarded, until the claims are settled.
 */
const claims = played(turn, [0, discard('5p')]);

describe('claims', () => {
  it('are offered to all at once, a chow only to the next seat', () => {
    expect(powers(claims)).toEqual(['', 'CANCEL CHOW', 'CANCEL PUNG', 'CANCEL HU']);
  });

  // The answers stand in the order in which they come in. Phase `claims` with turn 0 means that
  // the tile is still open, because a seat with a stronger claim has not answered yet.
  it.each<[string, [number, Move][], string, number]>([
    ['a win waits for nobody', [[3, win]], 'over', 0],
    [
      'a pung waits for a win',
      [
        [2, pung],
        [1, pass],
      ],
      'claims',
      0,
    ],
    [
      'a pung does not wait for a chow',
      [
        [3, pass],
        [2, pung],
      ],
      'turn',
      2,
    ],
    [
      'a pung beats an earlier chow',
      [
        [1, chow],
        [2, pung],
        [3, pass],
      ],
      'turn',
      2,
    ],
    [
      'a chow waits for a pung',
      [
        [1, chow],
        [3, pass],
      ],
      'claims',
      0,
    ],
    [
      'a chow is granted in the end',
      [
        [1, chow],
        [3, pass],
        [2, pass],
      ],
      'turn',
      1,
    ],
    [
      'the next seat draws when all pass',
      [
        [3, pass],
        [1, pass],
        [2, pass],
      ],
      'draw',
      1,
    ],
  ])('%s', (_, answers, phase, turn) => {
    expect(played(claims, ...answers)).toMatchObject({ phase: { is: phase }, turn });
  });

  // Both wait for the 5p between 4p and 6p. Seat 3 answers first but has to wait for seat 1, which
  // comes sooner after the discarder; when seat 1 takes the chow instead, the win of seat 3
  // stands.
  it('of two winners the nearer goes first', () => {
    const hands = ['5p', '123s 456s 789s 46p 22z', '', `${SETS} 46p 11z`];
    const late = played(firstTurn({ ...playStories.competingClaims, hands }), [0, discard('5p')], [3, win]);
    expect(winOf(played(late, [1, win]))?.seat).toBe(1);
    expect(winOf(played(late, [1, chow]))?.seat).toBe(3);
  });

  // Each case spoils one condition of a hand that could otherwise win on the 5p. In the last, four
  // sets lie beside a lone wild 7z, so any tile would complete it and the refusal is due to the
  // discard alone.
  it.each([
    { why: 'in a room for self-drawn wins', changes: { rule: { nHuType: 1 } } },
    { why: 'before the third doubling', changes: { laoZhuang: 2 } },
    { why: 'for a bao-tou hand', changes: { hands: ['5p', '', '', `${SETS} 111z 7z`] } },
  ])('no discard wins $why', ({ changes }) => {
    const hand = played(firstTurn({ ...playStories.competingClaims, ...changes }), [0, discard('5p')]);
    expect(rightsOf(hand, 3).win).toBeUndefined();
  });

  // With dealer 1, neither seat 3 nor the discarder, seat 0, is the dealer, while all else still
  // allows the win.
  it('no discard wins between two who are not the dealer', () => {
    expect(rightsOf({ ...claims, dealer: 1 }, 3).win).toBeUndefined();
  });
});

describe('the own turn', () => {
  // With the drawn 1z this wins as 111m 123m 456s 789s 11z, and the four 1m can also be laid as a
  // kong.
  const rich = firstTurn({ hands: ['1111m 23m 456s 789s 1z'], draws: '1z' });

  it('leaves only the discard after a pass', () => {
    expect(powers(rich)[0]).toBe('CANCEL PLAY HU CKONG');
    expect(powers(played(rich, [0, pass]))[0]).toBe('PLAY');
  });

  // Seat 1 can take the 5p as 555p or as 456p and holds four 1z either way, so what differs is the
  // kind of meld. With the wall's head at 116 no tile can be drawn after a kong, but the win needs
  // none and stays.
  it('offers kongs after a pung, but neither after a chow nor from an empty wall', () => {
    const open = played(firstTurn({ hands: ['5p', '4556p 1111z'] }), [0, discard('5p')]);
    expect(powers(played(open, [1, pung]))[1]).toBe('CANCEL PLAY CKONG');
    expect(powers(played(open, [1, chow]))[1]).toBe('PLAY');
    expect(powers({ ...rich, wall: { ...rich.wall, head: 116 } })[0]).toBe('CANCEL PLAY HU');
  });
});

it('after a thrown wild tile the others claim nothing and keep their hands, until the thrower is on turn again', () => {
  // Seat 1 draws a 5p, which seat 2 could otherwise claim with its 55p.
  let hand = draw(played(firstTurn({ hands: ['7z 3p', '', '55p 33p'], draws: '_ 5p' }), [0, discard('7z')]));
  const { banned, tiles: held } = seatView(hand, 1);
  expect(new Set([...banned, tile('5p')])).toEqual(new Set(held));
  expect(makeMove(hand, 1, { is: 'discard', tile: banned[0] })).toBeUndefined();
  for (const seat of [1, 2, 3]) {
    // The last tile is the one just drawn, the one discard open to a seat that is held up.
    hand = played(hand, [seat, { is: 'discard', tile: hand.seats[seat].tiles.at(-1)! }]);
    // The thrower is not held up by its own wild tile, so it alone may have a claim to decline.
    if (hand.phase.is === 'claims') hand = played(hand, [0, pass]);
    hand = draw(hand);
  }
  expect(hand.turn).toBe(0);
  // The 3p is not wild, so discarding it frees the others, and seat 2 can claim with its 33p.
  expect(powers(played(hand, [0, discard('3p')]))[2]).toBe('CANCEL PUNG');
});

// Each move is refused by giving undefined. The false kong, for one, has the tiles of a meld on
// offer but not its flag.
it.each<[string, Hand, number, Move]>([
  ['a discard out of turn', turn, 1, discard('4p')],
  ['a tile that is not held', turn, 0, discard('7z')],
  ['a second discard', claims, 0, { is: 'discard', tile: claims.seats[0].tiles[0] }],
  ['a win without the hand for it', turn, 0, win],
  ['a pass when nothing is offered', turn, 0, pass],
  ['a claim of the own discard', claims, 0, pung],
  ['a chow by a seat that is not next', claims, 3, chow],
  ['a meld with other tiles', claims, 1, meld(ENUM_CMF.CMF_CHOW, '345p')],
  ['a pung passed off as a kong', claims, 2, meld(ENUM_CMF.CMF_MKONG, '555p')],
  ['a second answer', played(claims, [2, pass]), 2, pung],
  ['a claim that comes too late', played(claims, [3, win]), 2, pung],
  ['a move before the draw', deal(fixedHand(fanStories.平胡)), 0, discard('1m')],
])('refuses %s', (_, hand, seat, move) => {
  expect(makeMove(hand, seat, move)).toBeUndefined();
});

// The two deals differ in what seat 0 holds and draws; if any of that reached the view of seat 1,
// the views would differ.
it('shows a seat the same whatever the others hold and draw', () => {
  const one = firstTurn({ hands: [`${SETS} 123s 1z`, '19m 19s 19p 1234567z'], draws: '1z' });
  const other = firstTurn({ hands: ['2222s 3333s 4444s 5s', '19m 19s 19p 1234567z'], draws: '7z' });
  expect(seatView(one, 1)).toEqual(seatView(other, 1));
  expect(seatView(one, 0).history).toEqual([{ is: 'draw', seat: 0, tile: tile('1z') }]);
});
