/** Names the bundle, the scene and the messages of all four card games. */
export const GAME_ID_STR = '42038';

/** The roles that have a bomb of their own, by prop id. */
export const RoleConfig: Readonly<Record<number, { bomb: string } | undefined>> = {
  120420: { bomb: 'res/animation/spine/bomb/Zhadan_bainianzi' },
};
