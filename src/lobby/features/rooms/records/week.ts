export const WEEK = 604_800_000;

/** In whole seconds, as the records are dated. */
export const now = (): number => Math.floor(Date.now() / 1000) * 1000;

/** Whether a time lies back seven days at the most. */
export const isWithinWeek = (time: number): boolean => now() - time <= WEEK;
