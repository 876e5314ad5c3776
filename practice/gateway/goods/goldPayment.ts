import type { Player } from '../Player';

/**
 * The one way in which gold is spent in the lobby. What it answers is the reason, in words for the player, why nothing
 * was taken.
 */
export function payGold(player: Player, price: number): string | undefined {
  const table = player.world.rooms.tableOf(player);
  // The winners are to get what he had when the hand began.
  if (table?.play?.isForGold?.()) return '对局中不能使用金币，请在本局结束后再试';
  if (player.gold < price) return '金币不足';
  // He may have said that he is ready for the next hand, and must have something to lose in it.
  const stake = table?.room.entry[0] ?? 0;
  if (player.gold - price < stake) return '您还在房间中，请留足对局所需的金币';
  player.world.payments.begin();
  player.gold -= price;
}
