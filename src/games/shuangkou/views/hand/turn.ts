import { MAX_PLAYER } from '../../model/gameDefine';
import type { Play } from '../../model/rules/cardType';
import { GameLogic } from '../../model/rules/GameLogic';
import { TableData } from '../../model/table/TableData';

/** The `prePowerSeat` of a hand's first turn. */
const NOBODY = MAX_PLAYER;

export const gameLogic = new GameLogic();

export const isOwnTurn = (): boolean => TableData.getPower().powerSeat === TableData.getSelfSeat();

export function isFreeLead(): boolean {
  const { powerSeat, prePowerSeat } = TableData.getPower();
  return prePowerSeat === NOBODY || prePowerSeat === powerSeat;
}

/** The local seat whose play is to be beaten; at a free lead, the one that leads. */
export function previousSeat(): number {
  const { powerSeat, prePowerSeat } = TableData.getPower();
  return TableData.seatToLocal(isFreeLead() ? powerSeat : prePowerSeat);
}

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
