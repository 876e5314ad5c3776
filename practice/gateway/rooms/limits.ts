import type { Room } from './roomTable';

type Misfit = 'tooLittle' | 'tooMuch';

/** Why this much gold does not belong in the room. */
function misfitOf({ entry: [from, to = Number.POSITIVE_INFINITY] }: Room, gold: number): Misfit | undefined {
  if (gold < from) return 'tooLittle';
  return gold >= to ? 'tooMuch' : undefined;
}

const texts = { tooLittle: '您的金币不足，无法进入该房间！', tooMuch: '您的金币过多，请选择更高级的房间！' };

/** The same in words for the player. */
export function objection(room: Room, { gold }: { gold: number }): string | undefined {
  const misfit = misfitOf(room, gold);
  return misfit && texts[misfit];
}
