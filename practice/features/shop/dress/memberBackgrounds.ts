import { findProp } from '#lobby/base/props/catalogue/findProp';
import { vipLevel } from '../../../gateway/charges';
import type { Player } from '../../../gateway/Player';

/** The slot of a background that his VIP level lets him wear without owning it; nothing for any other prop. */
export function memberBackgroundSlot(player: Player, id: number): number | undefined {
  const { type, vip } = findProp(id) ?? {};
  return vip && vipLevel(player) >= vip ? type : undefined;
}
