import { isBombType, type Play } from '#games/shuangkou/model/rules/cardType';
import { calculateCardType } from '#games/shuangkou/model/rules/detection';
import { laidOut } from '#games/shuangkou/model/rules/hints/following';
import { beats } from '../rules/judge';
import { onOneSide } from '../rules/seats';
import type { SeatView } from '../rules/seatView';
import { followOpponent, followPartner } from './follow';
import { lead } from './lead';
import { sizeUp } from './situation';

/** The move of a computer player whose turn it is, from the highest card down as people send theirs. */
export function chooseMove(view: SeatView): Play {
  const { cards, type } = decide(view);
  return { cards: type ? [...laidOut({ cards, type }, view.rules).cards].reverse() : [], type };
}

function decide(view: SeatView): Play {
  const { held, seat, rules, toBeat } = view;
  const isPartners = toBeat !== undefined && onOneSide(toBeat.seat, seat);
  const all = { cards: held[seat], type: calculateCardType(held[seat], rules) };
  if (beats(all, toBeat, rules) && !(isPartners && isBombType(all.type))) return all;
  if (!toBeat) return lead(sizeUp(view));
  return (isPartners ? followPartner : followOpponent)(sizeUp(view), toBeat);
}
