import { type Cards, holdsCards, withoutCards } from '../../model/rules/cardCode';

/** A hand as it is shown. */
export interface HeldHand {
  cards: number[];
  /** What the player has put together, in the order in which he did: for each group, where its cards are. */
  groups: number[][];
}

export const NO_HAND: HeldHand = { cards: [], groups: [] };

/** The free cards in their order, and then the groups. Groups that the hand does not bear out are given up. */
export function heldHand(hand: Cards, wanted: number[][], sort: (cards: Cards) => number[]): HeldHand {
  const groups = holdsCards(hand, wanted.flat()) ? wanted : [];
  const cards = sort(withoutCards(hand, groups.flat()));
  return { cards, groups: groups.map(group => group.map(card => cards.push(card) - 1)) };
}

/** The cards of each group that is left when those at these positions have gone. */
export const groupsWithout = ({ cards, groups }: HeldHand, gone: readonly number[]): number[][] =>
  groups
    .map(group => group.filter(idx => !gone.includes(idx)).map(idx => cards[idx]))
    .filter(({ length }) => length);

/** The raised cards leave their groups and become the last one. */
export const withGroup = (hand: HeldHand, raised: readonly number[]): number[][] => [
  ...groupsWithout(hand, raised),
  raised.map(idx => hand.cards[idx]),
];

/** Where these cards are. Of equal ones the first among the named positions is meant. */
export function positionsOf(cards: Cards, hand: Cards, among: readonly number[]): number[] {
  const taken = new Set<number>();
  for (const card of cards) {
    const position = among.find(idx => hand[idx] === card && !taken.has(idx));
    if (position !== undefined) taken.add(position);
  }
  return [...taken].sort((a, b) => a - b);
}
