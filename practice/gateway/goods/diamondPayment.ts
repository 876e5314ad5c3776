import { normalProps, vouchers } from '#lobby/base/props/catalogue/normalProps';
import type { Player } from '../Player';
import { countOf, propsOf, spend } from '../props';
import { DIAMONDS_PER_YUAN } from './items';

/** What goods cost in diamonds, from their price in fen. */
export const diamondsFor = (fen: number): number => Math.ceil((fen * DIAMONDS_PER_YUAN) / 100);

/** The voucher for this price in diamonds, if he has one. */
export function voucherFor(player: Player, price: number): number | undefined {
  const id = vouchers[price];
  return id && countOf(propsOf(player), id) ? id : undefined;
}

/** Takes the price less the voucher, and the voucher; or nothing when he has too few diamonds. */
export function payDiamonds(player: Player, price: number, voucher?: number): boolean {
  const cost = price - (voucher ? (normalProps[voucher].price ?? 0) : 0);
  if (player.diamonds < cost) return false;
  player.world.payments.begin();
  player.diamonds -= cost;
  if (voucher) spend(propsOf(player), voucher, 1);
  return true;
}
