import * as read from '#framework/format/read';
import { readOwnRow, readRows } from '../common/records';

export const BoardType = { current: 0, tiYan: 1, halfMonth: 2, month: 3 } as const;

/** The code of a second sign-up. */
export const ALREADY_SIGNED_UP = -2;

/** `status` 1: signed up; `applyend` 1: too late for it. */
export const readInfo = read.record({ status: read.number, applyend: read.number });

/** `type` is "gold" with the amount in `params`, or "goods" or "cert" with a `name`. */
const readPrize = read.record({ type: read.text, params: read.number, name: read.text });

export const readBoard = read.record({
  type: read.number,
  /** Seconds until its end. With -1 it has neither a countdown nor an own row. */
  lifetime: read.numberOr(undefined),
  person: read.optional(readOwnRow),
  list: readRows,
  /** By the last rank of a tier. */
  awards: read.table(read.list(readPrize)),
});

export const readPlayed = read.record({ status: read.number });

export type Info = read.Read<typeof readInfo>;
export type Prize = read.Read<typeof readPrize>;
export type Board = read.Read<typeof readBoard>;
