import { CardPower, type Cards } from '../cardCode';
import { type CardRules, isCanContinueBoom } from '../cardRules';
import { BOMB_SIZE, type Play, typeOf } from '../cardType';
import { calculateCardType } from '../detection';
import { groupsOf, splitCards } from '../splitCard';
import { distinct } from './bombs';
import { laidOut } from './following';
import { RUN_RANKS, runsAmong } from './rows';

const { CP_K, CP_A, CP_2 } = CardPower;
const SIZES = [1, 2, 3, 4, 5, 6, 7, 8];
const BOMB_RUN_RANKS = [CP_K, CP_A, CP_2, ...RUN_RANKS];

/** For a free lead: the whole hand if it is one play, or else its whole groups and their runs, without wilds. */
export function leadingHints(hand: Cards, rules: CardRules): Play[] {
  const type = calculateCardType(hand, rules);
  if (type) return [laidOut({ cards: hand, type }, rules)];

  const split = splitCards(hand, rules);
  const groups = SIZES.flatMap(size => groupsOf(split, size).map(cards => ({ cards, type: typeOf(size) })));
  // Runs of triples are suggested only where bombs may form runs.
  const runs = SIZES.filter(size => size < 3 || isCanContinueBoom(rules)).flatMap(size => {
    const row = (size < BOMB_SIZE ? RUN_RANKS : BOMB_RUN_RANKS).map(rank => split.cardList[rank]);
    return runsAmong(row, size, rules);
  });
  return [...groups, ...distinct(runs)];
}
