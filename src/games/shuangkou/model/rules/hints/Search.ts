import { CardPower, type Cards, rankOf, sortMinCardsByValue } from '../cardCode';
import type { CardRules } from '../cardRules';
import { compCardLine, isBombType, isJokerBomb, type Play, runLength } from '../cardType';
import { type SplitCard, splitCards } from '../splitCard';

const { CP_2, CP_BJ } = CardPower;

/** A hand in search of plays against the last one. */
export class Search {
  readonly split: SplitCard;
  /** The rank to be beaten. */
  readonly reference: number;

  constructor(
    hand: Cards,
    readonly last: Play,
    readonly rules: CardRules,
    /** An equal play counts too: so a selection finds itself, laid out in the order of play. */
    readonly isEqualAllowed = false,
  ) {
    this.split = splitCards(sortMinCardsByValue(hand), rules);
    this.reference = standing(last);
  }

  isHighEnough(rank: number): boolean {
    return this.isEqualAllowed ? rank >= this.reference : rank > this.reference;
  }

  qualifies(bomb: Play): boolean {
    const byKind = compCardLine(bomb.type, this.last.type, this.rules);
    if (byKind > 0) return true;
    const ranksDecide = byKind === 0 || (this.isEqualAllowed && bomb.type === this.last.type);
    return ranksDecide && this.isHighEnough(standing(bomb));
  }
}

/** The lowest rank of a play. Runs of bombs with a two stand below all others, by the rank at which they start. */
function standing({ cards, type }: Play): number {
  const isBombRun = isBombType(type) && !isJokerBomb(type) && runLength(type) > 1;
  const ranks = cards.map(rankOf);
  if (!isBombRun || !ranks.includes(CP_2)) return Math.min(CP_BJ, ...ranks);
  let start: number = CP_2;
  while (ranks.includes(start - 1)) start--;
  return start - CP_2;
}
