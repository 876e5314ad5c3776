import type { Cards } from '../../model/rules/cardCode';
import { holdsCards, withoutCards } from '../../model/rules/cardOrder';

/** A hand as it is shown. */
export interface Arrangement {
  cards: number[];
  /** What the player has put together, in the order in which he did. */
  groups: number[][];
  /** For each group, where its cards are in the hand. */
  positions: number[][];
}

/** The free cards in their order, and then the groups. Groups that the hand does not bear out are given up. */
export function arrange(hand: Cards, wanted: number[][], sort: (cards: Cards) => number[]): Arrangement {
  const groups = holdsCards(hand, wanted.flat()) ? wanted : [];
  const cards = sort(withoutCards(hand, groups.flat()));
  const positions = groups.map(group => group.map(card => cards.push(card) - 1));
  return { cards, groups, positions };
}

/** The raised cards leave their groups and become the last one. */
export function withGroup(hand: Cards, positions: number[][], raised: readonly number[]): number[][] {
  const kept = positions.map(group => group.filter(idx => !raised.includes(idx)));
  return [...kept, raised].filter(group => group.length).map(group => group.map(idx => hand[idx]));
}
