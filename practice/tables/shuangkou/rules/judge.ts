import { CardID, CardPower, type Cards, FACES, isJoker, rankOf } from '#games/shuangkou/model/rules/cardCode';
import {
  type CardRules,
  isCanBaiDa,
  isCanContinueBoom,
  isStrict,
} from '#games/shuangkou/model/rules/cardRules';
import {
  BOMB_SIZE,
  CardsType,
  compCardLine,
  getType4King,
  groupSize,
  isJokerBomb,
  type Play,
  runLength,
} from '#games/shuangkou/model/rules/cardType';

// The judge shares nothing with the client's detection, on purpose: tests hold the two against each other.

const { CP_3, CP_A, CP_2, CP_COUNT } = CardPower;

/**
 * How high the cards stand when they are read as the stated type, at best; undefined when they cannot be.
 * It is the rank at which the play starts, but runs of bombs with a two stand below all others.
 */
export function heightOf({ cards, type }: Play, rules: CardRules): number | undefined {
  if (isJokerBomb(type)) return jokerBombOf(cards, rules) === type ? 0 : undefined;
  const [size, length] = [groupSize(type), runLength(type)];
  const isBomb = size >= BOMB_SIZE;
  const mayBeUneven = isBomb && length > 1 && !isStrict(rules);
  if (!mayBeUneven && cards.length !== size * length) return undefined;
  if (!isKind(size, length, rules) || !cards.every(rankOf)) return undefined;

  const lastNatural = CardID.CID_BJ - isCanBaiDa(rules);
  const natural = cards.filter(card => card <= lastNatural).map(rankOf);
  if (length === 1) return groupHeight(cards, natural);

  const counts = new Array<number>(CP_COUNT).fill(0);
  for (const rank of natural) counts[rank]++;
  let best: number | undefined;
  for (let start: number = CP_3; start <= (isBomb ? CP_2 : CP_A - length + 1); start++) {
    const { inside, missing, fewest, most } = windowOf(counts, start, length, size);
    if (inside < natural.length || missing > cards.length - natural.length) continue;
    // Spare wilds go to any group but one, which keeps the stated size.
    if ((mayBeUneven ? fewest : most) > size) continue;
    const holdsTwo = start + length > CP_2;
    best = Math.max(best ?? -Infinity, holdsTwo ? start - CP_2 : start);
  }
  return best;
}

/** The cards in `length` ranks from `start` on, where the three follows the two, and how many fall short of `size`. */
function windowOf(counts: number[], start: number, length: number, size: number) {
  const window = { inside: 0, missing: 0, fewest: Infinity, most: 0 };
  for (let at = start; at < start + length; at++) {
    const count = counts[at > CP_2 ? at - FACES : at];
    window.inside += count;
    window.missing += Math.max(0, size - count);
    window.fewest = Math.min(window.fewest, count);
    window.most = Math.max(window.most, count);
  }
  return window;
}

/** Whether the play is what it claims to be and, if there is one to beat, is higher. */
export function beats(play: Play, toBeat: Play | undefined, rules: CardRules): boolean {
  const byKind = compCardLine(play.type, toBeat?.type, rules);
  const height = byKind < 0 ? undefined : heightOf(play, rules);
  if (height === undefined) return false;
  return byKind > 0 || height > heightOf(toBeat!, rules)!;
}

function jokerBombOf(cards: Cards, rules: CardRules): number | undefined {
  if (cards.length < 3 || !cards.every(isJoker)) return undefined;
  return cards.length === 3 ? CardsType.CT_3_KING : getType4King(rules);
}

/** One or two jokers by themselves count as the lower; more of them are a bomb of their own kind. */
function groupHeight(cards: Cards, natural: number[]): number | undefined {
  if (natural.some(rank => rank !== natural[0]) || (cards.length > 2 && cards.every(isJoker)))
    return undefined;
  return Math.min(...cards.map(rankOf));
}

/** Whether there are plays of so many groups of this size. */
function isKind(size: number, length: number, rules: CardRules): boolean {
  if (size < 1 || length > FACES) return false;
  if (length === 1) return true;
  if (size < BOMB_SIZE) return length >= (size === 1 ? 5 : 3);
  return isCanContinueBoom(rules) && (length >= 3 || (length === 2 && size >= 6 && !rules.n6JunksLimit));
}
