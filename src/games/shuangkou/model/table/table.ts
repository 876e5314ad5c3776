import { newHand } from './hand';
import { newLasting } from './lasting';
import { PlayerData } from './PlayerData';
import { newRoom } from './room';
import { SEATS, Seating } from './Seating';
import { noCards } from './seatCards';

/** The model's records, each with a life of its own length. Controllers and presenter write them; views use `TableData`. */
export const table = {
  hand: newHand(),
  room: newRoom(),
  seating: new Seating(),
  lasting: newLasting(),
};

export function resetHand(): void {
  table.hand.deal.cancel();
  table.hand = newHand();
  for (const seat of table.seating.seats) seat.cards = noCards();
}

export function resetRoom(): void {
  table.room = newRoom();
  table.seating.removeAll();
  resetHand();
}

export function setHandCards(local: number, cards: readonly number[]): void {
  table.seating.at(local).cards.handCards = [...cards];
}

/** Keeps the players for the result, which may be shown after some have left. */
export function setResultPlayer(): void {
  for (const player of table.seating.players)
    table.lasting.resultPlayer[player.sitorder] = Object.assign(new PlayerData(), player);
}

/** Two players change places, with their cards and what they wear. */
export function setSwapSeat(a: number, b: number): void {
  const { seating, hand } = table;
  if (![a, b].every(seat => seating.on(seat).player.isVaildPlayer())) return;
  hand.swapSeatInfo = seating.exchange(a, b);
  setResultPlayer();
}

/** A player of a private room takes a free server seat. Tells whether he has moved. */
export function takeFreeSeat(player: PlayerData, seat: number): boolean {
  const isFree = SEATS.includes(seat) && !table.seating.on(seat).player.isVaildPlayer();
  if (isFree) table.seating.exchange(player.sitorder, seat);
  return isFree;
}
