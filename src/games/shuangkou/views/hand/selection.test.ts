import { expect, it } from 'vitest';
import { cardsOf, textOf } from '../../model/rules/cards.fixture';
import { gameLogic } from '../../model/rules/GameLogic';
import { seatsBetween } from '../../model/table/turn';
import { callName, linesOf } from './playEffects';
import { afterTouch, mayPlay } from './selection';

const playOf = (text: string) => ({ cards: cardsOf(text), type: gameLogic.calculateCardType(cardsOf(text)) });

it.each([
  ['a straight is kept highest first', '56789', [], [0, 1, 2, 3, 4], [0, 1, 2, 3, 4], '98765', 105],
  ['a wild stands where it stands in', 'b9865', [], [0, 1, 2, 3, 4], [0, 1, 2, 3, 4], '98b65', 105],
  ['a slide is cut down to its run', '9766543', [], [0, 1, 2, 3, 4, 5, 6], [1, 2, 4, 5, 6], '76543', 105],
  ['but not while a card is raised', 'K976543', [0], [1, 2, 3, 4, 5, 6], [0, 1, 2, 3, 4, 5, 6], 'K976543', 0],
  ['two taps make the straight between', '9876543', [5], [3], [1, 2, 3, 4, 5], '87654', 105],
  ['but not from a two', '2AKQJ', [0], [4], [0, 4], '2J', 0],
  ['a slide lowers what was raised', '9988', [0, 1], [0, 1, 2, 3], [2, 3], '88', 201],
  ['a touch beside the hand lowers all', '9988', [0, 1], [], [], '', 0],
])('%s', (_, hand, before, swept, raised, cards, type) => {
  const selection = afterTouch(cardsOf(hand), before, swept, gameLogic);
  expect({ ...selection, cards: textOf(selection.cards) }).toEqual({ raised, cards, type });
});

it('raises the very copy that was touched', () => {
  const [eight, ...rest] = cardsOf('87654');
  expect(afterTouch([eight, eight, ...rest], [1], [5], gameLogic).raised).toEqual([1, 2, 3, 4, 5]);
});

it.each([
  ['34', undefined, false],
  ['33', undefined, true],
  ['99', '88', true],
  ['88', '88', false],
  ['999', '88', false],
  ['3333', '22', true],
  ['3333', '4444', false],
  ['33333', '4444', true],
])('%s on %s may be played: %s', (cards, last, isAllowed) => {
  expect(mayPlay(cardsOf(cards), last ? playOf(last) : undefined, gameLogic)).toBe(isAllowed);
});

it.each([
  ['2', 'dan_15'],
  ['b', 'dan_17'],
  ['5s', 'er_5'],
  ['99999999', 'ba_9'],
  ['34567', 'shunzi'],
  ['333444555', 'sanshun'],
  ['3333444455556666', 'lianzha_4'],
  ['333333444444', 'lianzha_3'],
  ['ssb', 'sanwangzha'],
  ['ssbb', 'tianwangzha'],
  ['34', undefined],
])('calls %s out as %s', (cards, name) => {
  expect(callName(playOf(cards))).toBe(name);
});

it('counts the lines of bombs', () => {
  expect(['77777', 'ssb', '333344445555'].map(text => linesOf(playOf(text)))).toEqual([5, 6, 7]);
});

it('knows the seats that a turn has gone by', () => {
  expect([seatsBetween(3, 0), seatsBetween(2, 1), seatsBetween(1, 1)]).toEqual([[], [3, 0], [2, 3, 0]]);
});
