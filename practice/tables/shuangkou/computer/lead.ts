import { CardPower } from '#games/shuangkou/model/rules/cardCode';
import { type Play, typeOf } from '#games/shuangkou/model/rules/cardType';
import { nextSeat } from '../rules/seats';
import type { PlannedPlay } from './plan';
import type { Situation } from './situation';

/** A player with so few cards may go out on one single or pair. */
const LAST_PLAY = 2;

export function lead(situation: Situation): Play {
  const { plan, weak, opponents, overdue } = situation;
  if (overdue) return overdue;
  if (plan.plays.length === 0) return plan.bombs[0];
  if (weak.length <= 1) {
    // The sure plays keep the lead, and the weak one goes out.
    const sure = plan.plays.find(play => !weak.includes(play));
    return sure ?? plan.bombs[0] ?? weak[0];
  }
  const isRisky = ({ cards }: Play) => cards.length <= LAST_PLAY && opponents.includes(cards.length);
  const help = forPartner(situation);
  if (help && !isOpponentFirst(situation, help)) return help;

  const safe = weak.filter(play => !isRisky(play));
  if (safe.length > 0) return safe.reduce((a, b) => (urgency(b) > urgency(a) ? b : a));
  return plan.plays.find(play => !isRisky(play)) ?? plan.plays.at(-1)!;
}

/** Low and long plays are the hardest to be rid of by following. */
const urgency = ({ rank, cards, length }: PlannedPlay): number =>
  cards.length * (length > 1 ? 1 : 0.5) - rank;

/** The lowest single or pair on which the partner may go out, even if that breaks a play. */
function forPartner({ plan, partner }: Situation): Play | undefined {
  if (partner < 1 || partner > LAST_PLAY) return undefined;
  const low = plan.plays.filter(
    play => play.length === 1 && play.size >= partner && play.rank <= CardPower.CP_10,
  );
  const source = low.find(play => play.size === partner) ?? low[0];
  return source && { cards: source.cards.slice(0, partner), type: typeOf(partner) };
}

/** Whether the opponent who moves before the partner could go out on the play. */
const isOpponentFirst = ({ view }: Situation, play: Play): boolean =>
  view.held[nextSeat(view.seat)].length === play.cards.length;
