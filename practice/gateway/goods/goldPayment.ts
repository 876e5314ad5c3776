import type { Player } from '../Player';

/**
 * The one way in which gold is spent in the lobby. What it answers is the reason, in words for the player, why nothing
 * was taken.
 */
export function payGold(player: Player, price: number): string | undefined {
  // The winners are to get what he had when the hand began.
  if (player.world.rooms.tableOf(player)?.play?.isForGold?.())
    return '对局中不能使用金币，请在本局结束后再试';
  if (player.gold < price) return '金币不足';
  player.gold -= price;
}
