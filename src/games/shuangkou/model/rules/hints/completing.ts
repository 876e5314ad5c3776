import { type Cards, rankOf, sortMinCardsByValue } from '../cardCode';
import type { CardRules } from '../cardRules';
import { type Play, runLength, shortestRun } from '../cardType';
import { splitCards } from '../splitCard';
import { RUN_RANKS, runsAmong } from './rows';

/** The runs that take `size` cards from each rank that has so many. */
function runsWithin(cards: Cards, size: number, rules: CardRules): Play[] {
  const { cardList } = splitCards(cards, rules);
  const row = RUN_RANKS.map(rank => cardList[rank].slice(0, size));
  return runsAmong(row, size, rules);
}

/** The run over the most ranks among the cards of a slide; of equal ones that with the most cards, or the higher. */
export const longestRunWithin = (cards: Cards, rules: CardRules): Play | undefined =>
  [1, 2, 3]
    .flatMap(size => runsWithin(cards, size, rules))
    .sort((a, b) => runLength(a.type) - runLength(b.type))
    .at(-1);

/** The cards of the hand that make a straight from the lower of two cards to the higher, or beyond it. */
export function straightBetween(hand: Cards, ends: Cards, rules: CardRules): number[] | undefined {
  const [low, high] = sortMinCardsByValue(ends).map(rankOf);
  const length = Math.max(shortestRun(1, rules), high - low + 1);
  return runsWithin(sortMinCardsByValue(hand), 1, rules)
    .map(({ cards }) => cards.filter(card => rankOf(card) >= low && rankOf(card) < low + length))
    .find(window => window.length === length)
    ?.filter(card => rankOf(card) !== low && rankOf(card) !== high);
}
