/** Names the game's bundle and scene, and ends the names of its component classes. */
export const GAME_ID_STR = '42092';

export const NORMAL = { GAMEID: Number(GAME_ID_STR) } as const;
