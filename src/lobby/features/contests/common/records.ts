import * as read from '#framework/format/read';

/** With this a player signs up for the audition or the online match. */
export const FIRST_SCORE = 10_000;

/** The rows of a board, the best first. */
export const readRows = read.list(read.record({ nickname: read.text, count: read.number }));

/** Rank 0 where the player is not on the board. */
export const readOwnRow = read.record({ rank: read.number, count: read.number });

/** `addr` is province, city and street, joined by commas. */
export const readPersonalInfo = read.record({ name: read.text, mobile: read.text, addr: read.text });
export type PersonalInfo = read.Read<typeof readPersonalInfo>;
