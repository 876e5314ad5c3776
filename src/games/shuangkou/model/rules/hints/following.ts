import type { Cards } from '../cardCode';
import type { CardRules } from '../cardRules';
import { isBombType, type Play } from '../cardType';
import { bombHints } from './bombs';
import { Search } from './Search';
import { sameKindHints } from './sameKind';

/** The plays of a hand that beat the last one, in the order in which the hint button offers them. */
export function followingHints(hand: Cards, last: Play, rules: CardRules, isEqualAllowed = false): Play[] {
  const search = new Search(hand, last, rules, isEqualAllowed);
  const bombs = bombHints(search);
  if (isBombType(last.type)) return bombs;
  return [...sameKindHints(search, bombs.length > 0).map(cards => ({ cards, type: last.type })), ...bombs];
}

/** A play in the order of its ranks, with the wilds where they stand in. */
export function laidOut(play: Play, rules: CardRules): Play {
  const isSame = ({ cards, type }: Play) => type === play.type && cards.length === play.cards.length;
  return followingHints(play.cards, play, rules, true).find(isSame) ?? play;
}
