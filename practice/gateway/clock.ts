// All times here are in seconds.

export const HOUR = 3600;
export const DAY = 24 * HOUR;

export const now = (): number => Math.floor(Date.now() / 1000);
