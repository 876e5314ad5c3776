import { CardPower, type Cards, rankOf } from './cardCode';
import { type CardRules, isCanContinueBoom, isStrict } from './cardRules';
import { BOMB_SIZE, CardsType, getCardLine, getType4King, groupSize, shortestRun, typeOf } from './cardType';
import { type SplitCard, splitCards } from './splitCard';

const { CP_3, CP_A, CP_2 } = CardPower;
const NONE = CardsType.CT_0_JUNKO_0_CONTINUOUS;
/** From the three to the ace. */
const LONGEST_RUN = 12;

/** The type of a selection, or 0. Of several readings a bomb comes first, then the one with the biggest groups. */
export function calculateCardType(cards: Cards, rules: CardRules): number {
  if (cards.length === 1) return typeOf(1);
  if (cards.length === 0 || !cards.every(rankOf)) return NONE;
  const split = splitCards(cards, rules);
  const bomb = bombType(split, cards.length, rules);
  if (bomb) return bomb;
  if (cards.length < BOMB_SIZE) return split.groups.length <= 1 ? typeOf(cards.length) : NONE;
  for (const size of [3, 2, 1]) {
    if (isRunOf(size, split, cards.length / size, rules)) return typeOf(size, cards.length / size);
  }
  return NONE;
}

const ranksOf = ({ groups }: SplitCard): number[] => groups.map(group => rankOf(group[0]));

/** How many ranks are missing between the first and the last. */
const gapsIn = (ranks: number[]): number => (ranks.length ? ranks.at(-1)! - ranks[0] + 1 - ranks.length : 0);

function isRunOf(size: number, split: SplitCard, length: number, rules: CardRules): boolean {
  if (!Number.isInteger(length) || length < shortestRun(size, rules) || length > LONGEST_RUN) return false;
  const { groups } = split;
  // The one gap in the game's rules: four wilds do not make four pairs into triples.
  if (size === 3 && groups.filter(group => group.length === 2).length === 4) return false;
  const ranks = ranksOf(split);
  const fits = groups.every(group => group.length <= size) && ranks.every(rank => rank <= CP_A);
  return fits && ranks.length + gapsIn(ranks) <= length;
}

function bombType(split: SplitCard, count: number, rules: CardRules): number {
  const { groups, wilds, jokers } = split;
  if (jokers.length === count && count > 2) return count === 3 ? CardsType.CT_3_KING : getType4King(rules);
  if (count < BOMB_SIZE) return NONE;
  if (groups.length === 1) return typeOf(count);

  const ranks = ranksOf(split);
  const sizes = groups.map(group => group.length);
  const spread = areNeighbours(ranks, 0) ? bombRunType(evenedOut(sizes, wilds.length), rules) : NONE;
  // Four wilds can also stand for a whole bomb of the run.
  const canStandAlone = wilds.length === BOMB_SIZE && areNeighbours(ranks, 1);
  const apart = canStandAlone ? bombRunType([...sizes, BOMB_SIZE], rules) : NONE;
  const lead = getCardLine(spread) - getCardLine(apart) || groupSize(spread) - groupSize(apart);
  return lead > 0 ? spread : apart;
}

/** Each wild goes to the group that is then the smallest. */
function evenedOut(sizes: number[], wilds: number): number[] {
  const evened = [...sizes];
  for (let left = wilds; left > 0; left--) evened[evened.indexOf(Math.min(...evened))]++;
  return evened;
}

function bombRunType(sizes: number[], rules: CardRules): number {
  const size = Math.min(...sizes);
  if (size < BOMB_SIZE || !isCanContinueBoom(rules) || sizes.length < shortestRun(size, rules)) return NONE;
  return isStrict(rules) && size < Math.max(...sizes) ? NONE : typeOf(size, sizes.length);
}

/**
 * Whether bombs of these ranks are in a row; the two joins the ace and the three.
 * A bomb of wilds fills a gap, but none beside the two, and its run does not pass from the ace to the three.
 */
function areNeighbours(ranks: number[], wildBombs: number): boolean {
  if (ranks.at(-1)! > CP_2) return false;
  const others = ranks.filter(rank => rank !== CP_2);
  if (others.length === ranks.length) return gapsIn(ranks) <= wildBombs;

  const hasThree = others[0] === CP_3;
  const hasAce = others.at(-1) === CP_A;
  if (gapsIn(others) <= wildBombs) return hasThree || hasAce;
  const breaks = others.filter((rank, i) => i > 0 && rank > others[i - 1] + 1).length;
  return hasThree && hasAce && breaks === 1 && wildBombs === 0;
}
