/*
 * Checks that the text written by the page that creates a table is read back as the right
 * `RoomRule`, and when a game under such a rule ends.
 */
import { expect, it } from 'vitest';
import { mahjongRules } from '#lobby/features/rooms/private/mahjongRules';
import type { Choices } from '#lobby/features/rooms/private/rules';
import { isGameOver, privateRule } from './roomRule';

const ruleOf = (rule: string) => privateRule({ rule, number: 12, password: '7' });
const created = (choices: Choices) =>
  ruleOf(mahjongRules.write({ ...mahjongRules.byDefault, ...choices }, 4, '7'));

it('reads what the create page writes', () => {
  // Choices are positions, not values: `banker: 2` is the third, so 3, and `round: 4` is the fifth
  // length, a score of 50.
  expect(created({ round: 4, god: 1, banker: 2, hu: 1, rule: [false, false, true], trust: 0 })).toEqual({
    nJokerType: 1,
    nBankFrom: 3,
    nHuType: 0,
    nChiSanTan: 0,
    nPungBuSuanTan: 1,
    nCaiKaoXiang: 1,
    nTrust: 1,
    nBoxMode: 1,
    nBoxPlayMode: 1,
    nRound: 0,
    nInitScore: 50,
    nTableID: 12,
    nPassword: 7,
  });
  const { options } = mahjongRules.groups.round;
  // One of the two is 0, so the sum is the length in hands or in score.
  const lengths = options.map((_, round) => created({ round })).map(rule => rule.nRound + rule.nInitScore);
  expect(lengths).toEqual(options.map(option => option.value));
});

// In the last text -5 is no choice, so the score becomes 0 and the game is counted in hands, 4 by
// default.
it.each([
  '',
  'GameCount=99;LaoZhuangNum=30;IsOpenCS=x;Trust=2;',
  'BoxPlayType=1;BoxInitScore=-5;GameCount=0;',
])('falls back on the defaults of that page for "%s"', text => expect(ruleOf(text)).toEqual(created({})));

it('ends a game after its hands, or when a score is used up', () => {
  const [byHands, byScore] = [created({ round: 0 }), created({ round: 3 })];
  expect([3, 4].map(played => isGameOver(byHands, played, [-9, 9, 0, 0]))).toEqual([false, true]);
  expect([1, 0].map(least => isGameOver(byScore, 20, [least, 40, 40, 79]))).toEqual([false, true]);
});
