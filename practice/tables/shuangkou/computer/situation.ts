import { CardPower, withoutCards } from '#games/shuangkou/model/rules/cardCode';
import type { Play } from '#games/shuangkou/model/rules/cardType';
import { splitCards } from '#games/shuangkou/model/rules/splitCard';
import { DECK } from '../rules/deal';
import { FIRST_LINES, linesOf } from '../rules/multiples';
import { bombsContribute } from '../rules/roomRules';
import { opponentsOf, partnerOf, sum } from '../rules/seats';
import type { SeatView } from '../rules/seatView';
import { type Plan, type PlannedPlay, planHand } from './plan';

/** What a computer player makes of its view. */
export interface Situation {
  view: SeatView;
  plan: Plan;
  /** How many cards the partner holds. */
  partner: number;
  /** The same for each opponent who is not out. */
  opponents: number[];
  /** The planned plays that an opponent may well beat without a bomb. */
  weak: PlannedPlay[];
  /** A bomb that earns a contribution, when the opponents are about to end the hand. */
  overdue?: Play;
}

/** With so few cards between them the opponents can be out before another chance comes. */
const LAST_CARDS = 12;

export function sizeUp(view: SeatView): Situation {
  const { held, seat, rules, moves } = view;
  const plan = planHand(held[seat], rules);
  const opponents = opponentsOf(seat)
    .map(other => held[other].length)
    .filter(count => count > 0);
  const unseen = withoutCards(DECK, [...held[seat], ...moves.flatMap(move => move.cards)]);
  const counts = splitCards(unseen, rules).cardList.map(group => group.length);
  const isWeak = (play: PlannedPlay) =>
    play.cards.length <= Math.max(...opponents) && isOutranked(play, counts);
  const isEnding = bombsContribute(rules) && sum(opponents) <= LAST_CARDS;
  return {
    view,
    plan,
    partner: held[partnerOf(seat)].length,
    opponents,
    weak: plan.plays.filter(isWeak),
    overdue: isEnding ? plan.bombs.find(bomb => linesOf(bomb) >= FIRST_LINES) : undefined,
  };
}

/** Whether a higher play of the kind is likely among the unseen cards. Jokers mostly go into bombs. */
function isOutranked({ rank, size, length, cards }: PlannedPlay, unseen: number[]): boolean {
  if (length > 1 && cards.length > 7) return false;
  const highest = length > 1 ? CardPower.CP_A - length + 1 : CardPower.CP_2;
  for (let start = rank + 1; start <= highest; start++) {
    if (unseen.slice(start, start + length).every(count => count >= size)) return true;
  }
  return false;
}
