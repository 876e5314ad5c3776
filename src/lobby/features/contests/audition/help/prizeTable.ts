import { tiersIn } from '../../common/places';
import { AuditionRankConfig } from '../config';
import type { AwardItem, Board, NewStar } from '../records';

const { MAX_AWARD_CONF_NUM: SLOTS } = AuditionRankConfig;

export interface PrizeLine {
  title: string;
  awards: AwardItem[];
}

/** A line for each tier, then as many as the new-star prizes fill. */
export function prizeLines(board: Board, newStar: NewStar): PrizeLine[] {
  const tiers = tiersIn(board.awards).map(({ from, to, awards }) => ({
    title: from === to ? `第${to}名` : `第${from}-${to}名`,
    awards: awards.slice(0, SLOTS),
  }));
  const stars = Array.from({ length: Math.ceil(newStar.awards.length / SLOTS) }, (_, i) => ({
    title: '新星奖',
    awards: newStar.awards.slice(i * SLOTS, (i + 1) * SLOTS),
  }));
  return [...tiers, ...stars];
}
