import { LevelConfig } from '#lobby/base/identity/levelConfig';

export interface Results {
  /** Experience. */
  jy?: number;
  win: number;
  lost: number;
  peace: number;
}

/** What the card says of a player's experience and results. */
export function standingOf({ jy = 0, win, lost, peace }: Results) {
  const level = LevelConfig.getJyLevelByJy(jy);
  const { lessJy, nowJy } = LevelConfig.getNowJyByLevel(jy);
  const share = (jy - lessJy) / (nowJy - lessJy);
  return {
    level: `${level}级`,
    experience: `${jy}/${LevelConfig.getJyByLevel(level)}`,
    /** The last level has no end, and a full bar. */
    progress: share >= 0 && share <= 1 ? share : 1,
    winRate: `${((100 * win) / (win + lost + peace || 1)).toFixed(1)}%`,
    record: `${win}胜${lost}负${peace}平`,
  };
}
