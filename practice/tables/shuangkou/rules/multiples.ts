import { faceOf, isJoker } from '#games/shuangkou/model/rules/cardCode';
import {
  CardsType,
  getCardLine,
  isBombType,
  isJokerBomb,
  type Play,
  runLength,
} from '#games/shuangkou/model/rules/cardType';
import type { Hand, Move } from './hand';
import { bombsContribute, bombsMultiply } from './roomRules';
import { onOneSide, SEATS, sum } from './seats';

/** Bombs count from `FIRST_LINES` on, twice as much with each line up to `MOST_LINES`. */
export const FIRST_LINES = 6;
export const MOST_LINES = 9;
const MOST_DOUBLING = 8;

/** The lines of a play for the score; 0 when it is no bomb. */
export function linesOf({ type }: Play): number {
  if (isJokerBomb(type)) return type === CardsType.CT_3_KING ? 6 : 7;
  return isBombType(type) ? getCardLine(type) : 0;
}

/** What each of the other three pays for a bomb, in bases. */
export const contributionOf = (lines: number): number =>
  lines < FIRST_LINES ? 0 : 2 ** (Math.min(lines, MOST_LINES) - FIRST_LINES);

/** By seat, when all others pay so much to one. */
export const paidTo = (payee: number, each: number): number[] =>
  SEATS.map(seat => (seat === payee ? each * (SEATS.length - 1) : 0 - each));

const contributionsFor = ({ rules }: Hand, move: Move): number[] =>
  paidTo(move.seat, bombsContribute(rules) ? contributionOf(linesOf(move)) : 0);

/** Each seat's balance of contributions. */
export function balances(hand: Hand): number[] {
  const payments = hand.moves.map(move => contributionsFor(hand, move));
  return SEATS.map(seat => sum(payments.map(payment => payment[seat])));
}

const sideMoves = ({ moves }: Hand, seat: number): Move[] => moves.filter(move => onOneSide(move.seat, seat));

const isDoubled = ({ doubled }: Hand, { cards, type }: Play): boolean =>
  isBombType(type) &&
  runLength(type) === 1 &&
  cards.some(card => !isJoker(card) && doubled.includes(faceOf(card)));

/** What the doubled faces have brought a seat's side: 2, 4 or 8, or 0 for nothing. */
export function doublingOf(hand: Hand, seat: number): number {
  const bombs = sideMoves(hand, seat).filter(move => isDoubled(hand, move)).length;
  return bombs && Math.min(2 ** bombs, MOST_DOUBLING);
}

/** The multiple if this seat's side wins, doubling included. */
export function multipleOf(hand: Hand, seat: number): number {
  const lines = bombsMultiply(hand.rules) ? Math.max(0, ...sideMoves(hand, seat).map(linesOf)) : 0;
  return (2 * contributionOf(lines) || 1) * (doublingOf(hand, seat) || 1);
}

/** The figures that a seat's table shows. */
export const multiplesFor = (hand: Hand, seat: number) => ({
  iWinTime: multipleOf(hand, seat),
  iLostTime: multipleOf(hand, seat + 1),
  iGong: balances(hand)[seat],
  iDouble: doublingOf(hand, seat),
});

export interface BombEffect {
  /** 2 when it has doubled its side's multiple, or else 0. */
  unDoubleMult: number;
  /** Its contribution by seat, in gold or points. */
  nBonus: number[];
}

/** What the last move has changed about the score, if anything. */
export function lastBombEffect(hand: Hand): BombEffect | undefined {
  const move = hand.moves.at(-1);
  if (!move) return undefined;
  const before = { ...hand, moves: hand.moves.slice(0, -1) };
  const nBonus = contributionsFor(hand, move).map(bases => bases * hand.rules.iBase);
  if (!nBonus[move.seat] && multipleOf(hand, move.seat) === multipleOf(before, move.seat)) return undefined;
  return { nBonus, unDoubleMult: doublingOf(hand, move.seat) > doublingOf(before, move.seat) ? 2 : 0 };
}
