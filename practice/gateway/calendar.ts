import { Format } from '#framework/format/format';
import { DAY } from './clock';
import { type Owner, stateOf } from './stateOf';
import type { World } from './World';

// Times are in seconds. Days turn at local midnight, weeks on Monday.

const dateOf = (time: number): Date => new Date(time * 1000);

/** The midnight with which the day of a time begins, or that of so many days later. */
export function dayStart(time: number, daysLater = 0): number {
  const date = dateOf(time);
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + daysLater).getTime() / 1000;
}

export const weekStart = (time: number): number => dayStart(time, -((dateOf(time).getDay() + 6) % 7));

export const monthStart = (time: number): number => dayStart(time, 1 - dateOf(time).getDate());

export function nextMonthStart(time: number): number {
  const date = dateOf(time);
  return new Date(date.getFullYear(), date.getMonth() + 1).getTime() / 1000;
}

export const timeText = (time: number, pattern = 'YYYY-MM-DD hh:mm:ss'): string =>
  Format.date(time * 1000, pattern);

/** How many midnights lie between two times. */
export const daysBetween = (from: number, to: number): number =>
  Math.round((dayStart(to) - dayStart(from)) / DAY);

/** The midnight with which this day has begun. */
export const today = (world: World): number => dayStart(world.clock.now());

export const untilMidnight = ({ clock }: World): number => dayStart(clock.now(), 1) - clock.now();

/** Has a clock, or a world with one. */
type Clocked = World | (Owner & { world: World });

const worldOf = (owner: Clocked): World => ('world' in owner ? owner.world : owner);

/** A clock that was further ahead than this had been wrong, and its periods don't count. */
const FARTHEST_BACK = 7 * DAY;

/**
 * As `stateOf`, but the state begins anew with each period. That is found out on reading, so keep no reference. A clock
 * that is set back brings no period back: its awards could be claimed again.
 */
const renewedAt =
  (periodStart: (time: number) => number) =>
  <O extends Clocked, State extends object>(name: string, first: (owner: O) => State) => {
    const keptOf = stateOf(name, (_: O) => ({ since: -1, state: {} }));
    return (owner: O): State => {
      const kept = keptOf(owner);
      const now = worldOf(owner).clock.now();
      const since = periodStart(now);
      const isOver = kept.since < since;
      const hasNeverBegun = kept.since > periodStart(now + FARTHEST_BACK);
      if (isOver || hasNeverBegun) Object.assign(kept, { since, state: first(owner) });
      return kept.state as State;
    };
  };

export const dailyStateOf = renewedAt(dayStart);
export const weeklyStateOf = renewedAt(weekStart);
export const monthlyStateOf = renewedAt(monthStart);
