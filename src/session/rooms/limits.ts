import type { RoomItem } from './roomTable';

type Limits = Pick<RoomItem, 'minscore' | 'maxscore'>;

/** As an upper end it means that there is none. */
export const NO_END = -1;

/** Why a room doesn't take a player with this much gold. The upper end itself is too much already. */
export function misfitOf({ minscore, maxscore }: Limits, gold: number): 'tooPoor' | 'tooRich' | undefined {
  if (gold < minscore) return 'tooPoor';
  return maxscore !== NO_END && gold >= maxscore ? 'tooRich' : undefined;
}
