import type { Sent } from '#framework/format/read';
import type { LogEntry, readOutcome } from '#lobby/features/season/treasure/records';
import { dailyStateOf } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { isNewcomer } from '../../common/kinds';
import { daysFor, isWithinDays } from '../../common/offerTimes';

const DAYS = 14;

/** What an action of the hunt brings, or why nothing was done. */
export type Outcome = Sent<typeof readOutcome> | string;

/** How far a player has come. One who is not new has a start, so that there is something to buy. */
export const huntOf = stateOf('treasure', (player: Player) => ({
  draws: isNewcomer(player) ? 0 : 8,
  tokens: isNewcomer(player) ? 0 : 60,
  beads: 0,
  /** Draws of the lowest grade in a row. */
  misses: 0,
  /** The thresholds that have paid. */
  claimed: [] as number[],
  /** By entry of the token shop. */
  bought: {} as Partial<Record<number, number>>,
  log: [] as LogEntry[],
}));

export const huntTodayOf = dailyStateOf('treasureToday', (_: Player) => ({ free: 3, hasDrawn: false }));

export const timesFor = (player: Player) => daysFor(player, DAYS);

export const isOpenFor = (player: Player): boolean => isWithinDays(player, DAYS);
