import { ALL_SEATS, perSeat } from '#games/mahjong/model/config/seats';
import { type Hand, type Win, winOf } from './hand';

export interface Payment {
  /** By seat. They add up to 0, until the price of an escape comes on top, which nobody gets. */
  nWinLost: number[];
  /** Who pays for all because he has fed the winner three melds: one seat or none. */
  ncbSeat: number[];
  /** Who pays for all because he has taken three melds from the winner. */
  nfcbSeat: number[];
}

/** What it costs to run from a hand in a gold room. */
export const escapeCost = (base: number): number => 4 * base;

function shareOf({ dealer, laoZhuang }: Hand, win: Win, seat: number, base: number): number {
  if (seat === win.seat || (win.by === 'discard' && seat !== win.from)) return 0;
  return base * win.multiple * (seat === dealer || win.seat === dealer ? 2 ** laoZhuang : 1);
}

/** Who gets and pays what. With `purses`, nobody pays more than he has. */
export function settle(hand: Hand, base: number, purses?: readonly number[]): Payment {
  const win = winOf(hand);
  if (!win) return { nWinLost: perSeat(() => 0), ncbSeat: [], nfcbSeat: [] };

  const bond = hand.bonds.find(({ taker, feeder }) => taker === win.seat || feeder === win.seat);
  const ncbSeat = bond?.taker === win.seat ? [bond.feeder] : [];
  const nfcbSeat = bond?.feeder === win.seat ? [bond.taker] : [];
  const robbed = win.by === 'robbing' ? [win.from] : [];
  const paysForAll = [...ncbSeat, ...nfcbSeat, ...robbed].at(0);

  const owed = perSeat(() => 0);
  for (const seat of ALL_SEATS) owed[paysForAll ?? seat] += shareOf(hand, win, seat, base);
  const paid = owed.map((amount, seat) => Math.min(amount, purses?.[seat] ?? amount));
  const won = paid.reduce((sum, amount) => sum + amount);
  return { nWinLost: perSeat(seat => (seat === win.seat ? won : 0) - paid[seat]), ncbSeat, nfcbSeat };
}
