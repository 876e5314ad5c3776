import * as read from '#framework/format/read';

/** The three activities, by their ids. */
export enum Line {
  login = 692,
  charge = 693,
  task = 694,
}

/** `passed` is a tier of a player who has claimed another one. */
export const AwardStatus = { locked: 0, claimable: 1, claimed: 2, passed: 3 } as const;

/** The props that the service calls by name. */
export const GOODS = { fuka: 120281, xianhua: 120267, jidan: 120268, tuoxie: 120271 } as const;

const amounts = {
  fuka: read.maybe(read.number),
  coin: read.maybe(read.number),
  xianhua: read.maybe(read.number),
  jidan: read.maybe(read.number),
  tuoxie: read.maybe(read.number),
};
const readItem = read.record({ ...amounts, status: read.number, target: read.number, progress: read.number });

/** Their keys are a day, a price in yuan, or the lines of a bomb. */
const readItems = read.made(read.table(readItem), items =>
  Object.entries(items).map(([key, item]) => ({ key: read.number(key), ...item! })),
);

export const readLine = read.record({
  actionStartTime: read.text,
  actionEndTime: read.text,
  /** Yuan. */
  chargeTotal: read.maybe(read.number),
  awardList: readItems,
});

export const readClaimed = read.record({
  awardid: read.numberOr(undefined),
  receiveType: read.maybe(read.text),
  senditems: read.record(amounts),
});

export type LineRecord = read.Read<typeof readLine>;
export type LineItem = LineRecord['awardList'][number];
export type Claimed = read.Read<typeof readClaimed>;
export type Amounts = Claimed['senditems'];
