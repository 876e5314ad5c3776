import * as read from '#framework/format/read';
import { readOwnRow, readRows } from '../common/records';

/** One thing that a place wins. */
export interface AwardItem {
  /** "gold", "diamond", "prop" or "timeprop". */
  type: string;
  /** Of coupons it tells what they stand for. */
  name: string;
  /** Of a prop. */
  id: number;
  /** How many; of a timed prop the days. */
  count: number;
}

const readSentItem = read.record({ type: read.text, name: read.maybe(read.text), params: read.text });

/** `params` is "amount", or "id,count" of a prop. An item whose numbers can't be read is left out. */
function itemIn({ type, name, params }: read.Read<typeof readSentItem>): AwardItem[] {
  const [first, second = 1] = params.split(',').map(read.numberOr(Number.NaN));
  if (Number.isNaN(first + second)) return [];
  const isProp = type === 'prop' || type === 'timeprop';
  return [{ type, name, id: isProp ? first : 0, count: isProp ? second : first }];
}

export const readAwards = read.made(read.list(readSentItem), items => items.flatMap(itemIn));

export const readBoard = read.record({
  list: readRows,
  person: readOwnRow,
  /** By the last rank of each tier. */
  awards: read.table(readAwards),
  /** What each tier's prizes are worth, in yuan. */
  ext: read.table(read.optional(read.record({ realvalue: read.number }))),
  /** Seconds until the board begins anew. */
  lifetime: read.number,
});
export type Board = read.Read<typeof readBoard>;

export const EMPTY_BOARD = readBoard({});

/** The prize for all who reach a score. */
const readNewStar = read.record({ need: read.number, awards: readAwards });
export type NewStar = read.Read<typeof readNewStar>;

export const readNewStars = read.record({ year: readNewStar, month: readNewStar });

/** `lefttimes` is how often the score can still be put back this season. */
export const readScoreInfo = read.record({ score: read.number, lefttimes: read.number });
