import { today } from '../calendar';
import type { Player } from '../Player';
import { stateOf } from '../stateOf';
import { grant } from './grant';
import type { Item } from './items';
import type { Goods, OrderExt } from './sell';

/** How often a player has bought goods, which can use up a limit or a bonus. */
export const purchasesOf = stateOf('purchases', (_: Player) => ({ count: 0 }));

/** Gives a player the goods that he has paid for. */
export function handOver(
  player: Player,
  goods: Goods,
  { items, attach }: { items: readonly Item[]; attach: readonly Item[] },
  order: OrderExt = {},
  orderedAt = player.world.clock.now(),
): void {
  grant(player, [...items, ...attach]);
  goods.bought?.(player, order);
  if (orderedAt >= today(player.world)) goods.boughtToday?.(player, order);
  purchasesOf(player).count++;
}
