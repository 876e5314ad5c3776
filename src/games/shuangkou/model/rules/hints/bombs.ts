/*
 * Gathers candidate bombs, keeps those that `search.qualifies` accepts and drops repeats. Nothing
 * sorts the list afterwards, so the order in which bombs are added is the order in which they are
 * offered.
 */
import { type Cards, isJoker } from '../cardCode';
import { CardsType, getType4King, type Play, typeOf } from '../cardType';
import { groupsOf, naturalBombs } from '../splitCard';
import { bombRuns } from './bombRuns';
import type { Search } from './Search';

/** The bombs that beat the last play: first those without wilds, from the weakest, then with ever more wilds. */
export function bombHints(search: Search): Play[] {
  const { split, rules } = search;
  const { wilds, jokers } = split;
  const natural = (...sizes: number[]) => sizes.flatMap(size => groupsOf(split, size)).map(asBomb);
  const threeJokers = jokers.length === 3 ? [{ cards: jokers, type: CardsType.CT_3_KING }] : [];
  const fourJokers = jokers.length === 4 ? [{ cards: jokers, type: getType4King(rules) }] : [];
  // Four jokers normally weigh 6.5, between natural bombs of six and seven; with `nTWZ` at 1 they
  // beat everything and go last.
  const areJokersHighest = rules.nTWZ === 1;

  const bombs = [
    ...natural(4, 5),
    ...threeJokers,
    ...natural(6),
    ...(areJokersHighest ? [] : fourJokers),
    ...natural(7, 8),
    ...bombRuns(search, [], false),
  ];
  for (let count = 1; count <= wilds.length; count++) {
    // A pair needs two wilds to reach the four cards of a bomb.
    const pairs = count === 2 ? groupsOf(split, 2).filter(([card]) => !isJoker(card)) : [];
    for (const group of [...pairs, ...groupsOf(split, 3), ...naturalBombs(split)]) {
      bombs.push(asBomb([...group, ...wilds.slice(0, count)]));
    }
    if (count === 1) bombs.push(...bombRuns(search, wilds, true));
    // Filling turns 3333 4444 and four wilds into 403; this pass spreads the wilds over the
    // natural run instead, which gives 602.
    if (count === 4) bombs.push(...bombRuns(search, wilds, false));
  }
  if (areJokersHighest) bombs.push(...fourJokers);
  return distinct(bombs.filter(bomb => search.qualifies(bomb)));
}

const asBomb = (cards: Cards): Play => ({ cards, type: typeOf(cards.length) });

/** Keeps the first of those with the same cards in the same order. */
export function distinct(plays: Play[]): Play[] {
  const listed = new Set<string>();
  return plays.filter(({ cards }) => {
    const key = String.fromCharCode(...cards);
    return !listed.has(key) && listed.add(key);
  });
}
