export const COMEBACK_SCRIPT = 7833;
/** Its number among the activities whose dots the IM service pushes. */
export const COMEBACK_ACTIVITY = 1;

export const Command = { info: 1, takeGift: 2, tasks: 3, claimTask: 4 } as const;
/** What the script has for the player: the `flag` of its info. */
export const Stage = { none: 0, greeting: 1, tasks: 2 } as const;
/** The `flag` of a gift that was granted, and of a list of tasks that holds. */
export const VALID = 1;

export const PACK_SHOP = 1130;
export const MOST_PACKS = 3;

export const CHARGE_TYPES = [1, 2, 16];
/** A task that leads nowhere. */
export const LASTING_TYPE = 15;
