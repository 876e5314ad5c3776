/*
 * Checks the type found for a selection, how two types compare, and the marking and sorting of
 * bombs and groups. Hands are written as letters and turned into ids, and the same cards recur
 * under different rules to show what each switch changes.
 */
import { expect, it } from 'vitest';
import { cardName } from './cardCode';
import { usualRules } from './cardRules';
import { cardsOf, textOf } from './cards.fixture';
import { compCardLine } from './cardType';
import { calculateCardType } from './detection';
import { getNormalBoom, sortMaxCardsByNum } from './splitCard';

const none = usualRules(0);
const big = usualRules(1);
const both = usualRules(3);
const strict = { ...big, bLianZhaBuDai: false };

it('names cards by their ids', () => {
  expect([0, 1, 15, 31, 52, 53, 54].map(cardName).join(' ')).toBe('牌背 方A 梅2 红5 黑K 小王 大王');
});

it.each([
  ['', 0, both],
  ['5555 s', 501, both],
  ['55 sb', 401, both],
  ['5 ssb', 401, both],
  ['ssb', 10006, none],
  ['ssbb', 10007, big],
  ['ssbb', 10008, none],
  ['2 ssbb', 501, both],
  ['sb', 201, big],
  ['sb', 0, none],
  ['5 sb', 0, big],
  ['3333 4444 5555', 0, none],
  ['3333 4444 5555', 403, { ...none, nSarvoLianZha: 1 }],
  ['3333 4444', 0, both],
  ['333333 444444', 602, both],
  ['333333 444444', 0, { ...both, n6JunksLimit: 1 }],
  ['3333 44444 5555', 403, big],
  ['3333 44444 5555', 0, strict],
  ['KKKK AAAA 2222 3333', 404, both],
  ['2222 3333 4444', 403, both],
  ['JJJJ KKKK AAAA 2222', 0, both],
  ['3333 5555 ssbb', 403, both],
  ['3333 4444 ssbb', 602, both],
  ['3333 4444 ssbb', 403, { ...both, n6JunksLimit: 1 }],
  ['KKKK 2222 ssbb', 0, both],
  ['AAAA 2222 3333 ssbb', 503, both],
  ['55 66 ssbb', 204, both],
  ['55 66 7777 ssbb', 403, both],
  ['33 44 55 66 ssbb', 206, both],
  ['3467 s', 105, both],
  ['TJQKA s', 106, both],
  ['TJQKA2', 0, both],
  ['3456 s', 0, none],
  ['33 55 sb', 203, both],
  ['33 55 sb', 0, big],
  ['456 ssb', 203, both],
  ['333 444', 0, both],
  ['333 444 555', 303, both],
])('%s is %i (%#)', (text, type, rules) => {
  expect(calculateCardType(cardsOf(text), rules)).toBe(type);
});

it('finds no combination in hidden cards beyond a single', () => {
  // A lone card gives 101 before its rank is looked at; in longer selections a rank of 0 rules out
  // a combination.
  expect([[0], [0, 0], [5, 5, 5, 5, 55]].map(cards => calculateCardType(cards, both))).toEqual([101, 0, 0]);
});

it.each([
  [403, 601, 1, both],
  [701, 403, 1, strict],
  [701, 403, -1, big],
  [403, 701, -1, strict],
  [401, 401, 0, both],
  [403, 403, -1, both],
  [403, 403, 0, big],
  [10006, 501, 1, both],
  [10006, 601, -1, both],
  [601, 10006, 1, both],
  [10007, 701, -1, both],
  [10007, 1201, 1, { ...both, nTWZ: 1 }],
  [10008, 601, 1, none],
  [10007, 10006, 1, both],
  [10006, 10006, -1, both],
  [106, 105, -1, both],
  [401, 212, 1, both],
  [212, 401, -1, both],
])('%i against %i gives %i (%#)', (type, toBeat, result, rules) => {
  expect(compCardLine(type, toBeat, rules)).toBe(result);
});

it('marks bombs, and jokers from three on', () => {
  expect(textOf(getNormalBoom(cardsOf('33333 444 9999 sb'), both))).toBe('999933333');
  expect(textOf(getNormalBoom(cardsOf('3 ssb'), none))).toBe('bss');
});

it('sorts by count, with the wilds as one group', () => {
  // Where no joker is wild, the two are singles and come after 33; as wilds they count as a group
  // of two and go before it.
  expect(textOf(sortMaxCardsByNum(cardsOf('9 33 A KKK 5555 sb'), none))).toBe('5555KKK33bsA9');
  expect(textOf(sortMaxCardsByNum(cardsOf('9 33 A KKK 5555 sb'), both))).toBe('5555KKKbs33A9');
  expect(sortMaxCardsByNum([3, 0, 9], both)).toEqual([3, 0, 9]);
});
