import { type Cards, isJoker, rankOf } from '#games/shuangkou/model/rules/cardCode';
import type { CardRules } from '#games/shuangkou/model/rules/cardRules';
import { heightOf } from './judge';

/** Every type as which the judge lets the cards be played. */
export function readingsOf(cards: Cards, rules: CardRules): number[] {
  const count = cards.length;
  const ranks = new Set(cards.filter(card => !isJoker(card)).map(rankOf)).size;
  const types = count <= 4 ? [10006, 10007, 10008] : [];
  for (let length = Math.max(1, ranks); length <= count; length++) {
    for (let size = 1; size * length <= count; size++) {
      if (size * length === count || (size >= 4 && length > 1)) types.push(size * 100 + length);
    }
  }
  return types.filter(type => heightOf({ cards, type }, rules) !== undefined);
}
