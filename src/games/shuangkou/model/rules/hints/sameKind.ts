import { CardPower, type Cards, isJoker, rankOf } from '../cardCode';
import { BOMB_SIZE, groupSize, runLength } from '../cardType';
import { groupsOf, hasJokerBomb } from '../splitCard';
import type { Search } from './Search';

const { CP_3, CP_A, CP_SJ, CP_BJ } = CardPower;

/** The higher plays of the last one's own type, which is no bomb. They break up no bomb. */
export function sameKindHints(search: Search, hasBombs: boolean): Cards[] {
  const { type } = search.last;
  const size = groupSize(type);
  if (runLength(type) > 1) return runs(search, size, runLength(type));
  if (size === 3) return triples(search);
  if (size === 2) return [...pairs(search), ...wildsAlone(search, 2, hasBombs)];
  return size === 1 ? [...singles(search), ...wildsAlone(search, 1, hasBombs)] : [];
}

function higherGroups(search: Search, size: number): Cards[] {
  const isKept = (card: number) => isJoker(card) && hasJokerBomb(search.split);
  return groupsOf(search.split, size).filter(([card]) => search.isHighEnough(rankOf(card)) && !isKept(card));
}

function withWilds({ split: { wilds } }: Search, groups: Cards[], count: number): Cards[] {
  return wilds.length < count ? [] : groups.map(group => [...group, ...wilds.slice(0, count)]);
}

const singles = (search: Search): Cards[] =>
  [1, 2, 3].flatMap(size => higherGroups(search, size)).map(([card]) => [card]);

const naturalPairs = (search: Search): Cards[] => [
  ...higherGroups(search, 2),
  ...higherGroups(search, 3).map(triple => triple.slice(1)),
];

const pairs = (search: Search): Cards[] => [
  ...naturalPairs(search),
  ...withWilds(search, singles(search), 1),
];

const triples = (search: Search): Cards[] => [
  ...higherGroups(search, 3),
  ...withWilds(search, naturalPairs(search), 1),
  ...withWilds(search, singles(search), 2),
];

/** Wild jokers as themselves, unless they are of better use in a bomb. */
function wildsAlone(search: Search, size: number, hasBombs: boolean): Cards[] {
  const { split } = search;
  if (hasBombs || hasJokerBomb(split)) return [];
  return [CP_SJ, CP_BJ]
    .filter(rank => search.isHighEnough(rank))
    .map(rank => split.wilds.filter(card => rankOf(card) === rank).slice(0, size))
    .filter(cards => cards.length === size);
}

/** From each rank on, the runs that follow each other; so a high run can be listed before a lower one. */
function runs(search: Search, size: number, length: number): Cards[] {
  const isTopped = search.reference + length - 1 >= CP_A;
  if (isTopped && !search.isEqualAllowed) return [];
  const found: Cards[] = [];
  const tried = new Set<number>();
  for (let first: number = CP_3; first <= CP_A; first++) {
    let start = first;
    while (start <= CP_A && !tried.has(start)) {
      tried.add(start);
      const { run, end } = runFrom(search, start, size, length);
      if (run) found.push(run);
      start = end + 1;
    }
  }
  return found;
}

/** `end` is the rank at which the run failed, or the one above it. */
function runFrom(search: Search, start: number, size: number, length: number): { run?: Cards; end: number } {
  const { cardList } = search.split;
  if (cardList[start].length === 0 || !search.isHighEnough(start)) return { end: start };
  const wilds = [...search.split.wilds];
  const run: number[] = [];
  let end = start;
  for (; end < start + length && end <= CP_A; end++) {
    const own = cardList[end].slice(0, size);
    if (cardList[end].length >= BOMB_SIZE || own.length + wilds.length < size) return { end };
    run.push(...own, ...wilds.splice(0, size - own.length));
  }
  // What finds no room above the ace stands below the run.
  const missing = size * length - run.length;
  return missing > wilds.length ? { end } : { run: [...wilds.slice(0, missing), ...run], end };
}
