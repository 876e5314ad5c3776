import { CardID, CardPower, type Cards, rankOf, sortMaxCardsByValue } from './cardCode';
import { type CardRules, firstWild } from './cardRules';
import { BOMB_SIZE } from './cardType';

const { CP_SJ, CP_BJ, CP_COUNT } = CardPower;

/** Cards sorted into ranks. Within a rank they keep their order; those without a rank are left out. */
export interface SplitCard {
  /** By rank. */
  cardList: Cards[];
  /** The ranks that are held and not wild, the lowest first. */
  groups: Cards[];
  /** The small ones first. */
  wilds: Cards;
  /** Wild or not, the big ones first. */
  jokers: Cards;
}

export function splitCards(cards: Cards, rules: CardRules): SplitCard {
  const cardList: number[][] = [];
  while (cardList.length < CP_COUNT) cardList.push([]);
  for (const card of cards) if (rankOf(card)) cardList[rankOf(card)].push(card);
  const wild = firstWild(rules);
  const jokersFrom = (rank: number) => (rank >= wild ? cardList[rank] : []);
  return {
    cardList,
    groups: cardList.filter((group, rank) => group.length > 0 && rank < wild),
    wilds: [...jokersFrom(CP_SJ), ...jokersFrom(CP_BJ)],
    jokers: [...cardList[CP_BJ], ...cardList[CP_SJ]],
  };
}

export const groupsOf = ({ groups }: SplitCard, size: number): Cards[] =>
  groups.filter(group => group.length === size);

/** The groups that are bombs as they are, the smallest first. */
export const naturalBombs = ({ groups }: SplitCard): Cards[] =>
  groups.filter(group => group.length >= BOMB_SIZE).sort((a, b) => a.length - b.length);

export const hasJokerBomb = ({ jokers }: SplitCard): boolean => jokers.length > 2;

/** The cards that a hand shows as bombs. */
export function getNormalBoom(hand: Cards, rules: CardRules): number[] {
  const split = splitCards(hand, rules);
  return [...naturalBombs(split).flat(), ...(hasJokerBomb(split) ? split.jokers : [])];
}

/** The biggest groups first; the wilds are one group. */
export function sortMaxCardsByNum(cards: Cards, rules: CardRules): number[] {
  if (cards.includes(CardID.CID_NONE)) return [...cards];
  const { groups, wilds } = splitCards(sortMaxCardsByValue(cards), rules);
  return [...groups, sortMaxCardsByValue(wilds)]
    .reverse()
    .sort((a, b) => b.length - a.length)
    .flat();
}
