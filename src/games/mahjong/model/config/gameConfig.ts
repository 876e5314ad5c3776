/** Names the game's bundle and scene, and ends the names of its component classes. */
export const GAME_ID_STR = '42092';

export const NORMAL = { GAMEID: Number(GAME_ID_STR) } as const;

/** When a player is advised to move up, by the `upDownLv` of his room. The highest room has no advice. */
export const DOWN_UP_CONFIG: Readonly<
  Record<number, { gameNum?: number; unSelectNum: number; scoreLimit?: readonly number[] }>
> = {
  0: { gameNum: 10, unSelectNum: 5 },
  1: { gameNum: 1, unSelectNum: 5 },
  2: { gameNum: 10, unSelectNum: 5, scoreLimit: [150_000] },
  3: { unSelectNum: 5, scoreLimit: [600_000] },
  4: { unSelectNum: 2, scoreLimit: [1_000_000, 2_000_000, 3_500_000] },
};
