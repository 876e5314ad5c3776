import { CardID, type Cards } from '#games/shuangkou/model/rules/cardCode';
import type { Hand, Move } from './hand';
import { partnerOf } from './seats';

/** A hand as one seat may know it: in `held`, each card that it may not see is 0. */
export interface SeatView extends Hand {
  seat: number;
}

const hidden = (cards: Cards): Cards => cards.map(() => CardID.CID_NONE);

/** The partner's cards are open in a room with open hands, and to a player who is out. */
export function seatView(hand: Hand, seat: number): SeatView {
  const seesPartner = hand.rules.nOpenCards > 0 || hand.finished.includes(seat);
  const isOpen = (other: number) => other === seat || (seesPartner && other === partnerOf(seat));
  return { ...hand, seat, held: hand.held.map((cards, other) => (isOpen(other) ? cards : hidden(cards))) };
}

/** What lies on the table: each seat's last move of this trick, the oldest first. */
export function trickMoves({ moves, trickStart }: Hand): Move[] {
  const trick = moves.slice(trickStart);
  return trick.filter((move, at) => !trick.slice(at + 1).some(later => later.seat === move.seat));
}
