import { localStore } from '#engine';
import { storedRecord } from '#framework/util/jsonRecord';

/** The time in whole seconds, and the text. */
export interface LogEntry {
  0: number;
  1: string;
}

/** What one run of the client has logged. */
export interface RunLog {
  /** When it started, in whole seconds. */
  time: number;
  list: LogEntry[];
}

/** The running client's log; at the start, that of the run before. */
export const LAST_RUN = 'lastOpenLog';
const maxHistory = 5;

export const slotKey = (slot: number): string => `historyLogKey_${slot}`;

/** Null for a log that is not there or can't be read. */
export function readRun(key: string): RunLog | null {
  const run = storedRecord(key);
  return typeof run?.time === 'number' && Array.isArray(run.list) ? { time: run.time, list: run.list } : null;
}

/** The store may be full. */
export function keepRun(key: string, run: RunLog): void {
  try {
    localStore.setItem(key, JSON.stringify(run));
  } catch (error) {
    console.warn('the log could not be saved', error);
  }
}

/** Puts a finished run into the last empty slot, or else in the place of the oldest run. Answers all runs, the oldest first. */
export function archiveRun(run: RunLog | null): RunLog[] {
  const slots = Array.from({ length: maxHistory }, (_, slot) => readRun(slotKey(slot)));
  if (run && !slots.some(one => one?.time === run.time)) {
    const times = slots.map(one => one?.time ?? 0);
    const empty = slots.lastIndexOf(null);
    const slot = empty >= 0 ? empty : times.indexOf(Math.min(...times));
    slots[slot] = run;
    keepRun(slotKey(slot), run);
  }
  return slots.filter(one => one !== null).sort((a, b) => a.time - b.time);
}
