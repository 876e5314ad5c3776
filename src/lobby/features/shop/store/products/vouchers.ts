import { PropConfig } from '#lobby/base/props/index';
import { StoreConfig } from '#lobby/base/purchase/index';
import { UserData } from '#session/userData';

/** The player's voucher for exactly this price in diamonds, and how many it takes off. */
export function voucherFor(price: number): { id: number; worth: number } | undefined {
  const id = StoreConfig.lobbyZuanshiSaleList[price];
  if (!id || !UserData.getPropInfo(id)?.count) return undefined;
  return { id, worth: PropConfig.getPropInfo(id)?.price ?? 0 };
}
