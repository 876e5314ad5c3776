import { type Cards, rankOf, suitOf } from './cardCode';

const compCardsByValue = (a: number, b: number): number => rankOf(b) - rankOf(a) || suitOf(b) - suitOf(a);

/** The highest rank first; within a rank spades, hearts, clubs, diamonds. */
export const sortMaxCardsByValue = (cards: Cards): number[] => [...cards].sort(compCardsByValue);

export const sortMinCardsByValue = (cards: Cards): number[] =>
  [...cards].sort((a, b) => compCardsByValue(b, a));

/** Takes one copy out for each of `taken`; those that are not there are passed over. */
export function withoutCards(cards: Cards, taken: Cards): number[] {
  const left = [...cards];
  for (const card of taken) {
    const at = left.indexOf(card);
    if (at >= 0) left.splice(at, 1);
  }
  return left;
}

/** Whether all of `wanted` are among the cards, copies counted. */
export const holdsCards = (cards: Cards, wanted: Cards): boolean =>
  withoutCards(cards, wanted).length === cards.length - wanted.length;
