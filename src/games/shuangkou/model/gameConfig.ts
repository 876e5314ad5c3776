/** Names the bundle, the scene and the messages of all four card games. */
export const GAME_ID_STR = '42038';

/** When a player is advised to move a room up. */
export interface DownUpAdvice {
  /** After so many hands since he last moved up. */
  gameNum?: number;
  /** Never before so many hands since he last said no. */
  unSelectNum: number;
  /** When his gold reaches one of these, each of them once. */
  scoreLimit?: number[];
}

const DOWN_UP_LEVEL = {
  LEVEL_0: 0,
  LEVEL_1: 1,
  LEVEL_2: 2,
  LEVEL_3: 3,
  LEVEL_4: 4,
  LEVEL_5: 5,
  LEVEL_COUNT: 6,
} as const;

/** By a room's `upDownLv`. There is no room above the last level. */
const DOWN_UP_CONFIG: Readonly<Record<number, DownUpAdvice | undefined>> = {
  [DOWN_UP_LEVEL.LEVEL_0]: { gameNum: 10, unSelectNum: 5 },
  [DOWN_UP_LEVEL.LEVEL_1]: { gameNum: 1, unSelectNum: 5 },
  [DOWN_UP_LEVEL.LEVEL_2]: { gameNum: 10, unSelectNum: 5, scoreLimit: [150_000] },
  [DOWN_UP_LEVEL.LEVEL_3]: { unSelectNum: 5, scoreLimit: [500_000] },
  [DOWN_UP_LEVEL.LEVEL_4]: { unSelectNum: 2, scoreLimit: [1_000_000, 2_000_000, 3_000_000] },
};

export const GameConfig = { DOWN_UP_LEVEL, DOWN_UP_CONFIG };

/** The roles that have a bomb of their own, by prop id. */
export const RoleConfig: Readonly<Record<number, { bomb: string } | undefined>> = {
  120420: { bomb: 'res/animation/spine/bomb/Zhadan_bainianzi' },
};
