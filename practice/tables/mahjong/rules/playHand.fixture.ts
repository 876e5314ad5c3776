/*
 * Plays a hand by itself: it deals and draws when the phase asks for it, and otherwise lets the
 * `Chooser` move for a seat that has rights, until the hand is over.
 */
import { ALL_SEATS } from '#games/mahjong/model/config/seats';
import { deal, draw } from './drawing';
import type { Hand, Move } from './hand';
import { makeMove } from './moves';
import { powerOf, rightsOf } from './rights';

export type Chooser = (hand: Hand, seat: number) => Move;

export const seatsToMove = (hand: Hand): number[] => ALL_SEATS.filter(seat => powerOf(rightsOf(hand, seat)));

function step(hand: Hand, choose: Chooser): Hand {
  if (hand.phase.is === 'deal') return deal(hand);
  if (hand.phase.is === 'draw') return draw(hand);
  // Several seats may have claims; the first in seat order is asked, the others in later steps if
  // still needed.
  const [seat] = seatsToMove(hand);
  const move = choose(hand, seat);
  const next = makeMove(hand, seat, move);
  if (!next) throw new Error(`Seat ${seat} was refused ${JSON.stringify(move)}.`);
  return next;
}

/** Plays to the end, and gives every state on the way. */
export function playHand(hand: Hand, choose: Chooser): Hand[] {
  const states = [hand];
  while (states.at(-1)!.phase.is !== 'over') states.push(step(states.at(-1)!, choose));
  return states;
}
