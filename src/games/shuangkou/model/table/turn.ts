import { MAX_PLAYER } from '../gameDefine';
import type { Play } from '../rules/cardType';
import { gameLogic } from '../rules/GameLogic';
import { TableData } from './TableData';

// Whose turn it is, and what he has to beat. Seats are local ones.

/** The `prePowerSeat` of a hand's first turn. */
const NOBODY = MAX_PLAYER;

export const currentSeat = (): number => TableData.seatToLocal(TableData.getPower().powerSeat);

export const isOwnTurn = (): boolean => TableData.getPower().powerSeat === TableData.getSelfSeat();

export function isFreeLead(): boolean {
  const { powerSeat, prePowerSeat } = TableData.getPower();
  return prePowerSeat === NOBODY || prePowerSeat === powerSeat;
}

/** Whose play is to be beaten; at a free lead, who leads. */
export const previousSeat = (): number =>
  isFreeLead() ? currentSeat() : TableData.seatToLocal(TableData.getPower().prePowerSeat);

export function playToBeat(): Play | undefined {
  const { outCards: cards, outCardType } = TableData.getOutCards(previousSeat());
  if (isFreeLead() || !cards.length) return undefined;
  return { cards, type: outCardType || gameLogic.calculateCardType(cards) };
}

/** The seats that the turn has gone by; all others when it has gone round. */
export function seatsBetween(previous: number, current: number): number[] {
  const count = (current - previous - 1 + MAX_PLAYER) % MAX_PLAYER;
  return Array.from({ length: count }, (_, i) => (previous + 1 + i) % MAX_PLAYER);
}
