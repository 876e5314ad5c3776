import * as read from '#framework/format/read';

export const HOUR_SCRIPT = 7815;

/** Any other state is as `over`. */
export const SlotState = { next: -1, running: 0, claimed: 1, over: 2 } as const;

const LOOKED_AT = 2;

const readState = read.numberOr(SlotState.over);
const readSlot = read.record({
  starttime: read.number,
  endtime: read.number,
  state: readState,
  award: read.number,
});

/** A time of the day in which gold can be fetched, in seconds. */
export type Slot = read.Read<typeof readSlot>;

/** There are none while the activity is off. */
export const readSlots = read.made(read.list(readSlot), slots => slots.slice(0, LOOKED_AT));

/** `tag` is the slot, from 1. */
export const readHourClaim = read.record({ state: readState, award: read.number, tag: read.number });
