import { Hall } from '#framework/hall';

/** The experience with which each level begins, from level 1 on. */
const jyLv = [
  0, 10, 30, 60, 100, 180, 280, 400, 540, 700, 880, 1080, 1300, 1540, 1800, 2080, 2380, 2700, 3040, 3400,
  3990, 4620, 5290, 6000, 6750, 7540, 8370, 9240, 10150, 11100, 12090, 13120, 14190, 15300, 16450, 17640,
  18870, 20140, 21450, 22800, 25010, 27300, 29670, 32120, 34650, 37260, 39950, 42720, 45570, 48500, 52020,
  55640, 59360, 63180, 67100, 71120, 75240, 79460, 83780, 88200,
];

export const LevelConfig = {
  jyLv,

  /** 1 to 60. */
  getJyLevelByJy(experience: number): number {
    const next = jyLv.findIndex(least => least > experience);
    return next < 0 ? jyLv.length : next;
  },

  /** What it takes to leave a level; the last one shows its own beginning. */
  getJyByLevel(level: number): number {
    return jyLv[level] || jyLv[jyLv.length - 1];
  },

  /** Both ends of the progress bar for an experience. */
  getNowJyByLevel(experience: number): { lessJy: number; nowJy: number } {
    const level = LevelConfig.getJyLevelByJy(experience);
    return { lessJy: jyLv[level - 1] ?? 0, nowJy: jyLv[level] || jyLv[1] };
  },
};

declare module '#framework/hall' {
  interface HallServices {
    LevelConfig: typeof LevelConfig;
  }
}

Hall.add('LevelConfig', LevelConfig);
