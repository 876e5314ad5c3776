import { misfitOf, NO_END } from '#session/rooms/limits';
import type { Room } from './roomTable';

const texts = { tooPoor: '您的金币不足，无法进入该房间！', tooRich: '您的金币过多，请选择更高级的房间！' };

/** Why a room doesn't take the player, in words for him. */
export function objection({ entry }: Room, { gold }: { gold: number }): string | undefined {
  const [minscore, maxscore = NO_END] = entry;
  const misfit = misfitOf({ minscore, maxscore }, gold);
  return misfit && texts[misfit];
}
