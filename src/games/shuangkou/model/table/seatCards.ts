import type { GLProtocol } from '../messages/GLProtocol';
import { areSameCards, CardID, withoutCards } from '../rules/cardCode';

/** Stands for a card that the player may not see. */
export const HIDDEN = CardID.CID_NONE;

/** A seat's last play; one without cards is a pass. */
export interface OutCard {
  outCards: number[];
  outCardsCount: number;
  outCardType: number;
  /** It is only told again, to a player who has come back. */
  isReconntce: boolean;
  turn: number;
  /** What a bomb counts whose face is doubled in this hand. */
  doubling: number;
}

/** The cards of one seat in one hand. */
export interface SeatCards {
  handCards: number[];
  outCard: OutCard;
  /** Every play so far; a pass is an empty one. */
  groupOutCard: number[][];
  /** The server's copy of the hand. */
  checkHandCards: number[];
}

export const noCards = (): SeatCards => ({
  handCards: [],
  outCard: { outCards: [], outCardsCount: 0, outCardType: 0, isReconntce: false, turn: 0, doubling: 0 },
  groupOutCard: [],
  checkHandCards: [],
});

/** Notes a play and takes its cards out of the hand. Where the server's copy of the hand differs, it holds. */
export function setOutCard(cards: SeatCards, play: GLProtocol.msgOutCards, doubling = 0): void {
  const { handCards, checkHandCards } = cards;
  const played = play.ucCards;
  cards.outCard = {
    outCards: [...played],
    outCardsCount: played.length,
    outCardType: play.sCardType,
    isReconntce: play.bIsReconntce,
    turn: play.sTurn,
    doubling,
  };
  cards.groupOutCard.push([...played]);
  cards.handCards = handCards.includes(HIDDEN)
    ? handCards.slice(played.length)
    : withoutCards(handCards, played);
  if (played.length && checkHandCards.length && !areSameCards(cards.handCards, checkHandCards))
    cards.handCards = [...checkHandCards];
}
