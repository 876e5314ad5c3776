import { MAX_PLAYER } from '../gameDefine';
import { SEATS } from './Seating';
import { type HeldCard, HIDDEN, type OutCard, type SeatCards } from './seatCards';
import { table } from './table';

const at = (seat: number): SeatCards => table.seating.at(seat).cards;

/** The cards of the four local seats. */
export const PokerData = {
  getHandCards: (seat: number): number[] => at(seat).handCards,
  setHandCards(seat: number, cards: readonly number[]): void {
    at(seat).handCards = [...cards];
  },
  getLastCardNum: (seat: number): number => at(seat).handCards.length,
  /** The hand holds no hidden card. */
  isShowCard: (seat: number): boolean => !at(seat).handCards.includes(HIDDEN),
  getChechHandCards: (seat: number): number[] => at(seat).checkHandCards,

  getOutCards: (seat: number): OutCard => at(seat).outCard,
  getGroupOutCard: (seat: number): number[][] => at(seat).groupOutCard,
  /** Without a seat, those of all four. */
  getAllOutCard: (seat?: number): number[] =>
    (seat === undefined ? SEATS : [seat]).flatMap(one => at(one).groupOutCard.flat()),

  /** These very cards will leave the hand when the play comes back from the server. */
  setSelfOutCards(seat: number, cards: HeldCard[]): void {
    at(seat).outSelfCards = cards;
  },

  getLiPaiCards: (seat: number): number[][] => at(seat).liPaiCards,
  getLiPaiCardFlags: (seat: number): number[][] => at(seat).handCardsFlag,
  setLiPaiCards(seat: number, groups: number[][], positions: number[][]): void {
    at(seat).liPaiCards = groups;
    at(seat).handCardsFlag = positions;
  },
  /** Seat 4 means all. */
  clearLiPaiCards(seat: number): void {
    for (const one of seat === MAX_PLAYER ? SEATS : [seat]) PokerData.setLiPaiCards(one, [], []);
  },
};
