import { expect, it } from 'vitest';
import { sortMaxCardsByValue } from '../../model/rules/cardCode';
import { cardsOf, textOf } from '../../model/rules/cards.fixture';
import { groupsWithout, heldHand, positionsOf, withGroup } from './heldHand';

it('takes cards out of their groups for a new one, and drops a group that is left empty', () => {
  const hand = { cards: cardsOf('K 99 5 43'), groups: [[1, 2], [3], [4, 5]] };
  const { cards, groups } = heldHand(cardsOf('345 99 K'), withGroup(hand, [2, 3]), sortMaxCardsByValue);
  expect([textOf(cards), groups]).toEqual(['K94395', [[1], [2, 3], [4, 5]]]);
});

it.each([
  ['the raised copy', [2], [[5], [9]]],
  ['the first copy when none is raised', [], [[5, 9]]],
])('loses %s by a play, and the groups that it empties', (_, raised, left) => {
  const hand = { cards: [5, 5, 5, 9], groups: [[0], [1], [2, 3]] };
  const gone = positionsOf([5, 5], hand.cards, [...raised, ...hand.cards.keys()]);
  expect(groupsWithout(hand, gone)).toEqual(left);
});

it('gives groups up that the hand does not bear out', () => {
  expect(heldHand(cardsOf('34'), [cardsOf('3'), cardsOf('5')], sortMaxCardsByValue).groups).toEqual([]);
});
