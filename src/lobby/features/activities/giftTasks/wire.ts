export const GIFT_SCRIPT = 7835;

/** Where the go button of a task leads: each stands for the thousand types from it on. */
export const GoType = { nowhere: 1000, game: 2000, shop: 3000 } as const;
