/** Why the grand prize match reports: the player's standing has changed, an entry is under way, or it is complete. */
export const ReportState = { standing: 0, playing: 1, finished: 2 } as const;
