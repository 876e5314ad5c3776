import { without } from '#games/common/model/without';
import { type Cards, rankOf, suitOf } from './cardCode';

const compCardsByValue = (a: number, b: number): number => rankOf(b) - rankOf(a) || suitOf(b) - suitOf(a);

/** The highest rank first; within a rank spades, hearts, clubs, diamonds. */
export const sortMaxCardsByValue = (cards: Cards): number[] => [...cards].sort(compCardsByValue);

export const sortMinCardsByValue = (cards: Cards): number[] =>
  [...cards].sort((a, b) => compCardsByValue(b, a));

export const withoutCards = without<number>;

export const areSameCards = (some: Cards, others: Cards): boolean =>
  some.length === others.length && holdsCards(some, others);

/** Whether all of `wanted` are among the cards, copies counted. */
export const holdsCards = (cards: Cards, wanted: Cards): boolean =>
  withoutCards(cards, wanted).length === cards.length - wanted.length;
