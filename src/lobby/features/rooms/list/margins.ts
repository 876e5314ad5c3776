/** What the bars leave to the rooms, in from the edges of the screen. */
export const margin = { edge: 24, top: 108, belowTabs: 176, bottom: 124, quickStart: 344 } as const;
