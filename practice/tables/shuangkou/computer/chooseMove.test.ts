import { expect, it } from 'vitest';
import { sortMinCardsByValue } from '#games/shuangkou/model/rules/cardCode';
import { cardsOf, textOf } from '#games/shuangkou/model/rules/cards.fixture';
import type { Play } from '#games/shuangkou/model/rules/cardType';
import { goldRules, handOf, played } from '../rules/hand.fixture';
import { seatView } from '../rules/seatView';
import { chooseMove } from './chooseMove';
import { planHand } from './plan';

const shown = ({ cards }: Play) => textOf(sortMinCardsByValue(cards)) || '-';

it.each([
  ['few plays', '345 66 7 99 TT JJ', '34567 6 99TTJJ'],
  ['bombs whole', '345 6666 7', '3 4 5 7 6666'],
  ['wilds on the best bomb', '4 9999 KKKKK sb', '4 9999 KKKKKsb'],
  ['a wild in a run that saves plays', '34 67 KKKK s', '3467s KKKK'],
  ['a bomb of a triple and a wild', '4 999 s', '4 999s'],
])('plans %s', (_, hand, expected) => {
  const { plays, bombs } = planHand(cardsOf(hand), goldRules());
  expect([...plays, ...bombs].map(shown).join(' ')).toBe(expected);
});

/** Enough cards to be no danger. */
const MANY = '33 44 55 66 77 88 99 TT';

it.each([
  ['low and long', ['3 45678 JJ K', MANY, MANY, MANY], '345678'],
  ['the sure play before the last weak one', ['4 222', MANY, MANY, MANY], '222'],
  ['a low single to a partner with one card', ['44 55 66 9 JJ', MANY, 'K', MANY], '9'],
  ['a low pair to a partner with two', ['3 5 88 J', MANY, 'KK', MANY], '88'],
  ['no single to an opponent with one card', ['3 5 99 JJ', 'K', MANY, MANY], '99'],
  ['singles from the top when it has nothing else', ['3 5 9 Q', 'K', MANY, MANY], 'Q'],
  ['its big bomb before the end', ['3 5 9 QQQQQQ', 'K4', MANY, '678'], 'QQQQQQ'],
])('leads %s', (_, held, expected) => {
  expect(shown(chooseMove(seatView(handOf(held), 0)))).toBe(expected);
});

it.each([
  ['with the cheapest play', [MANY, '3 77 9 K', MANY, MANY], '5', '9'],
  ['without breaking its plan', [MANY, '33 56789 44 J', MANY, MANY], 'TT', '-'],
  ['without splitting a low pair', [MANY, '3 4 88', MANY, MANY], '5', '-'],
  ['without a wild that a run needs', [MANY, '34 67s 9 J K', MANY, MANY], 'TT', '-'],
  ['without breaking a run', [MANY, '3 4 6789T', MANY, MANY], '5', '-'],
  ['by breaking it against five cards', ['5 33344', '3 4 6789T', MANY, MANY], '5', '6'],
  ['from the top before an opponent with one card', [MANY, '3 7 9 A', 'K', MANY], '5', 'A'],
  ['without a bomb while there is time', [MANY, '3 5 7 9 JJJJ', MANY, MANY], 'TT', '-'],
  [
    'with the smallest bomb against ten cards',
    ['TT 3344556677', '3 5 7 9 JJJJ QQQQQ', MANY, MANY],
    'TT',
    'JJJJ',
  ],
  ['with a bomb when it is nearly out', [MANY, '3 5 JJJJ', MANY, MANY], 'TT', 'JJJJ'],
  ["a partner's low single with a low one", [MANY, MANY, '3 8 KK', MANY], '5 -', '8'],
  ['a partner with no high card', [MANY, MANY, '3 2 KK', MANY], '5 -', '-'],
  ['a partner to go out', [MANY, MANY, '22', MANY], 'TT -', '22'],
  ['a partner with no bomb', [MANY, MANY, '2222', MANY], 'TT -', '-'],
  ['a finished partner not at all', ['5', MANY, '3 8 KK', MANY], '5 -', '-'],
])('follows %s', (_, held, moves, expected) => {
  const hand = played(handOf(held), moves);
  expect(shown(chooseMove(seatView(hand, hand.onTurn)))).toBe(expected);
});
