/** What each panel leaves to the others, in from the edges of the screen. */
export const margin = { edge: 24, top: 112, left: 202, bottom: 130 } as const;

/** What the collection edition's games leave free to their left, for the activities and the hostess. */
export const HOSTESS = 446;

export const fill = { left: 0, right: 0, top: 0, bottom: 0 } as const;
