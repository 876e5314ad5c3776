import { expect, it } from 'vitest';
import { type CardRules, usualRules } from '../cardRules';
import { cardsOf, textOf } from '../cards.fixture';
import type { Play } from '../cardType';
import { calculateCardType } from '../detection';
import { longestRunWithin, straightBetween } from './completing';
import { followingHints, laidOut } from './following';
import { leadingHints } from './leading';

const none = usualRules(0);
const big = usualRules(1);
const both = usualRules(3);

const playOf = (text: string, rules: CardRules): Play => ({
  cards: cardsOf(text),
  type: calculateCardType(cardsOf(text), rules),
});
const listed = (plays: Play[]) => plays.map(({ cards }) => textOf(cards)).join(' ');

it.each([
  ['3 8 99 JJJ KKKK', '7', '8 9 J KKKK', none],
  ['6789TJQKA', '56789', '6789T 789TJ 89TJQ 9TJQK TJQKA', none],
  ['456789TJQKA', '34567', '45678 TJQKA 56789 6789T 789TJ 89TJQ 9TJQK', none],
  ['TJQKA', 'TJQKs', '', both],
  ['TJQKA', '9TJsK', 'TJQKA', both],
  ['JQKA s', '56789', 'sJQKA', both],
  ['67 8888 9TJ', '56789', '8888', none],
  ['J QQQ s', '99', 'QQ Js Qs QQQs', both],
  ['J QQ sb', '999', 'QQs Jsb Qsb QQsb', both],
  ['4444 s', 'T', '4444 4444s', both],
  ['3 sb', '2', 's b', both],
  ['33333 444444 ssb', '7', '33333 bss 444444', none],
  ['333333 4444444 ssbb', '7', '333333 bbss 4444444', none],
  ['333333 4444444 ssbb', '7', '333333 4444444 bbss', { ...none, nTWZ: 1 }],
  ['ssbb', '7', 'bbss', big],
  ['3333 4444 555 b', '999999', '33334444555b', big],
  ['AAAA 2222 3333', 'KKKK AAAA 2222', 'AAAA22223333', big],
  ['KKKK AAAA 2222', 'AAAA 2222 3333', '', big],
  ['3333 4444 5555', '2222 3333 4444', '333344445555', big],
  ['55555 6666 7777 b', '6666 7777 8888', '', big],
  ['6666 7777 8888', '3333 4444 5555', '', both],
  ['3333 44444 5555 b', '2222222', '', { ...big, bLianZhaBuDai: false }],
  ['3333 44444 5555 b', '222222', '333344445555 333355554444', { ...big, bLianZhaBuDai: false }],
  ['3333 4444 ssbb', '9999999', '3333ssbb 4444ssbb 3333sb4444sb', both],
  [
    '9 TTTT JJJJ ssbb',
    '999999',
    'bbss 9ssbTTTTJJJJ 9ssbTTTTJJJJb TTTTJJJJssbb TTTTss JJJJss TTTTssb JJJJssb TTTTssbb JJJJssbb TTTTsbJJJJsb',
    both,
  ],
])('%s against %s: %s', (hand, last, expected, rules) => {
  expect(listed(followingHints(cardsOf(hand), playOf(last, rules), rules))).toBe(expected);
});

it.each([
  ['7s643', '34s67'],
  ['sAKQJ', 'sJQKA'],
  ['3333 2222 AAAA', 'AAAA22223333'],
  ['5555 ssbb 3333', '3333ssbb5555'],
  ['bs', 'bs'],
])('lays %s out as %s', (text, expected) => {
  expect(textOf(laidOut(playOf(text, both), both).cards)).toBe(expected);
});

it.each([
  ['5555 9 JJ s', '9 JJ 5555', both],
  ['76543', '34567', both],
  ['3 TJQKA', '3 T J Q K A TJQKA', both],
  ['333 444 555 9', '9 333 444 555', none],
  ['3 QQQQ KKKK AAAA', '3 QQQQ KKKK AAAA QQQQKKKKAAAA', both],
  ['3 KKKKKK AAAAAA', '3 KKKKKK AAAAAA KKKKKKAAAAAA', both],
])('leads from %s: %s', (hand, expected, rules) => {
  expect(listed(leadingHints(cardsOf(hand), rules))).toBe(expected);
});

it.each([
  ['34567 88 9', '3456789'],
  ['33 44 55 66 77', '3344556677'],
  ['JQKA2', ''],
])('keeps of a slide over %s the run %s', (text, expected) => {
  expect(textOf(longestRunWithin(cardsOf(text), both)?.cards ?? [])).toBe(expected);
});

it.each([
  ['3456789', '64', '578'],
  ['3456789TJ', '4T', '56789'],
  ['3456789', '68', undefined],
])('completes in %s the cards %s with %s', (hand, two, expected) => {
  const added = straightBetween(cardsOf(hand), cardsOf(two), both);
  expect(added && textOf(added)).toBe(expected);
});
