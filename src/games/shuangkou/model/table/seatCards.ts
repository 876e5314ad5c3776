import type { GLProtocol } from '../messages/GLProtocol';

/** Stands for a card that the player may not see. */
export const HIDDEN = 0;

/** A seat's last play; one without cards is a pass. */
export interface OutCard {
  outCards: number[];
  outCardsCount: number;
  outCardType: number;
  /** It is only told again, to a player who has come back. */
  isReconntce: boolean;
  turn: number;
}

/** A card at its position in the hand. */
export interface HeldCard {
  card: number;
  index: number;
}

/** The cards of one seat in one hand. */
export interface SeatCards {
  /** In the order in which they are shown. */
  handCards: number[];
  outCard: OutCard;
  /** Every play so far; a pass is an empty one. */
  groupOutCard: number[][];
  /** The groups into which the player has arranged his hand. */
  liPaiCards: number[][];
  /** For each of these groups, where its cards are in the hand. */
  handCardsFlag: number[][];
  /** What the player has raised for the play that he sends. */
  outSelfCards: HeldCard[];
  /** The server's copy of the hand. */
  checkHandCards: number[];
}

export const noCards = (): SeatCards => ({
  handCards: [],
  outCard: { outCards: [], outCardsCount: 0, outCardType: 0, isReconntce: false, turn: 0 },
  groupOutCard: [],
  liPaiCards: [],
  handCardsFlag: [],
  outSelfCards: [],
  checkHandCards: [],
});

/** Notes a play and takes its cards out of the hand. */
export function setOutCard(cards: SeatCards, play: GLProtocol.msgOutCards): void {
  const played = play.ucCards;
  cards.outCard = {
    outCards: [...played],
    outCardsCount: played.length,
    outCardType: play.sCardType,
    isReconntce: play.bIsReconntce,
    turn: play.sTurn,
  };
  cards.groupOutCard.push([...played]);
  if (cards.handCards.includes(HIDDEN)) cards.handCards = cards.handCards.slice(played.length);
  else if (played.length) delHandCards(cards, positionsOf(played, cards));
}

/** Of two equal cards the one goes that the player has raised, or else the first. */
function positionsOf(played: number[], { handCards, outSelfCards }: SeatCards): Set<number> {
  const taken = new Set<number>();
  const raised = outSelfCards
    .filter(({ card, index }) => handCards[index] === card)
    .map(({ index }) => index);
  for (const card of played) take(card, [...raised, ...handCards.keys()], handCards, taken);
  return taken;
}

function delHandCards(cards: SeatCards, gone: Set<number>): void {
  const hand = cards.handCards.filter((_, index) => !gone.has(index));
  const groups = cards.liPaiCards
    .map((group, g) => group.filter((_, i) => !gone.has(cards.handCardsFlag[g]?.[i])))
    .filter(group => group.length);
  const taken = new Set<number>();
  cards.handCards = hand;
  cards.liPaiCards = groups;
  cards.handCardsFlag = groups.map(group =>
    group.flatMap(card => take(card, [...hand.keys()], hand, taken) ?? []),
  );
}

/** Takes the first of the positions that holds the card and is still free. */
function take(card: number, positions: number[], hand: number[], taken: Set<number>): number | undefined {
  const position = positions.find(index => hand[index] === card && !taken.has(index));
  if (position !== undefined) taken.add(position);
  return position;
}
