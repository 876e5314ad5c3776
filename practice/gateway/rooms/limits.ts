import type { Room } from './roomTable';

/**
 * Why a room doesn't take the player, in words for him. Exactly the most is not too much, unlike at the lobby's tile: he
 * may have won it here.
 */
export function objection({ entry }: Room, { gold }: { gold: number }): string | undefined {
  const [least, most = Number.POSITIVE_INFINITY] = entry;
  if (gold < least) return '您的金币不足，无法进入该房间！';
  return gold > most ? '您的金币过多，请选择更高级的房间！' : undefined;
}
