import { describe, expect, it } from 'vitest';
import { capScores } from './caps';
import { chaoDi, escapeFrom } from './hand';
import { goldRules, handOf, played, privateRules } from './hand.fixture';
import { lastBombEffect, multiplesFor } from './multiples';
import { scoreOf } from './score';

const singles = ['3', '4', '5', '6'];
/** Seats 0 and 2 win double, the first with this bomb. */
const wonWith = (bomb: string, rules = goldRules()) =>
  played(handOf([bomb, '4', '5', '6'], rules), `${bomb} - - - 5`);

it.each([
  [42038, '3 - 5', [3, -3, 3, -3], [1, 0, 2, 0]],
  [42061, '3 - 5', [4, -4, 4, -4], [1, 0, 2, 0]],
  [42038, '3 4 5', [2, -2, 2, -2], [1, 2, 3, 0]],
  [42038, '3 4 - 6', [1, -1, 1, -1], [1, 2, 0, 3]],
])('in %i the moves %s score %j', (game, moves, nMut, sWinOrder) => {
  const scores = nMut.map(bases => bases * 100);
  expect(scoreOf(played(handOf(singles, goldRules(game)), moves))).toMatchObject({ nMut, sWinOrder, scores });
});

describe('bombs', () => {
  it.each([
    ['77777', 1, 0],
    ['777777', 2, 1],
    ['ssb', 2, 1],
    ['ssbb', 4, 2],
    ['777788889999', 4, 2],
    ['77777777', 8, 4],
    ['77777777ssb', 16, 8],
  ])('%s multiplies by %i and earns %i from each', (bomb, sWinMut, each) => {
    const { nMut, ...score } = scoreOf(wonWith(bomb));
    expect(score.sWinMut).toBe(sWinMut);
    expect(nMut.slice(0, 3)).toEqual([3 * sWinMut + 3 * each, -3 * sWinMut - each, 3 * sWinMut - each]);
  });

  it.each([
    [goldRules(42059), 3],
    [privateRules('SK_BGT=2;'), 6],
    [privateRules('SK_BMT=2;'), 6],
    [privateRules(''), 9],
  ])('count only as the room says (%#)', (rules, bases) => {
    expect(scoreOf(wonWith('777777', rules)).nMut[0]).toBe(bases);
  });

  it("of the losers earn their contribution, but don't multiply", () => {
    const hand = played(handOf(['3', '4 777777', '8888888', '6']), '3 777777');
    expect(lastBombEffect(hand)).toEqual({ unDoubleMult: 0, nBonus: [-100, 300, -100, -100] });
    expect(multiplesFor(hand, 0)).toEqual({ iWinTime: 1, iLostTime: 2, iGong: -1, iDouble: 0 });
    expect(scoreOf(played(hand, '- - 4 - 6'))).toMatchObject({ sWinMut: 1, nMut: [0, 2, 0, -2] });
  });

  it('of a doubled face double their side, up to eight times', () => {
    let hand = handOf(['7777 7777 AAAs AAAA 9999 3', '4', '5', '6'], goldRules(42228), [1, 7]);
    const steps = ['9999', '7777', 'AAAs', '7777', 'AAAA'].map(bomb => {
      const after = played(hand, bomb);
      hand = played(after, '- - -');
      return [lastBombEffect(after)?.unDoubleMult, multiplesFor(after, 2).iWinTime];
    });
    expect(steps.join(' ')).toBe(',1 2,2 2,4 2,8 ,8');
    expect(scoreOf(played(hand, '3 - 5'))).toMatchObject({ sWinMut: 8, nDouble: [8, 0, 8, 0] });
  });
});

it.each([
  ['nobody', [20, 20, 0, 0], [0, 0, 0, 0], [900, -700, 500, -700]],
  ['a loser', [0, 21, 0, 0], [0, 600, 0, -600], [900, -1300, 500, -100]],
  ['both losers', [0, 21, 0, 21], [0, 0, 0, 0], [900, -700, 500, -700]],
  ['a winner', [21, 0, 0, 0], [600, 0, 0, 0], [300, -400, 500, -400]],
  ['one of each side', [21, 21, 0, 0], [600, 300, 0, -300], [300, -700, 500, -100]],
])('auto-play penalises %s', (_, seconds, nPunishment, scores) => {
  const trustMs = seconds.map(each => each * 1000);
  expect(scoreOf(wonWith('777777'), trustMs)).toMatchObject({ nPunishment, scores });
  expect(scoreOf(wonWith('777777', privateRules('')), trustMs).penalised).toEqual([]);
});

it('an early end pays nothing but its own price', () => {
  const start = handOf(['3 77777777s', '4', '5', '6']);
  expect(scoreOf(chaoDi(start, 0)!)).toMatchObject({ sChaoDiSeat: 0, scores: [2400, -800, -800, -800] });
  expect(scoreOf(escapeFrom(played(start, '77777777'), 1)!, [0, 0, 0, 30_000])).toMatchObject({
    isPlayedOut: false,
    sEscapeSeat: 1,
    sGong: [3, -9, 3, 3],
    scores: [300, -900, 300, 300],
  });
});

it.each([
  ['nobody', [300, -300, 300, -300], [300, 300, 300, 300], [300, -300, 300, -300], [0, 0, 0, 0]],
  ['a loser', [600, -450, 300, -450], [999, 150, 999, 999], [400, -150, 200, -450], [0, 0, 0, 0]],
  ['a winner', [300, -300, 300, -300], [101, 999, 999, 999], [101, -200, 300, -201], [1, 0, 0, 0]],
  ['who escapes', [300, -900, 300, 300], [999, 100, 999, 999], [33, -100, 33, 34], [0, 0, 0, 0]],
  ['both losers', [300, -300, 300, -300], [999, 0, 999, 0], [0, 0, 0, 0], [0, 0, 0, 0]],
])('the gold of %s caps the scores', (_, raw, gold, scores, nYXBD) => {
  expect(capScores(raw, gold)).toEqual({ scores, nYXBD });
});
