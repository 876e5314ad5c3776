// All times here are in seconds.

export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

export type Cancel = () => void;

/** The servers' time. Nothing of theirs asks `Date` or sets a timer of its own. */
export abstract class Clock {
  /** Since 1970, with the fraction. */
  abstract exactly(): number;
  abstract after(seconds: number, action: () => void): Cancel;
  /** Cancels every timer. */
  abstract stop(): void;

  /** In whole seconds, as times travel. */
  now(): number {
    return Math.floor(this.exactly());
  }
}

export class RealClock extends Clock {
  /** How far the date is ahead of the machine's: for a browser test that turns the day while play goes on. */
  ahead = 0;
  private readonly timers = new Set<NodeJS.Timeout>();

  /** `failed` hears of a fault in an action. */
  constructor(
    private readonly failed = (error: unknown): void => {
      throw error;
    },
  ) {
    super();
  }

  exactly(): number {
    return Date.now() / 1000 + this.ahead;
  }

  after(seconds: number, action: () => void): Cancel {
    const cancel = () => {
      clearTimeout(timer);
      this.timers.delete(timer);
    };
    const timer = setTimeout(() => {
      cancel();
      try {
        action();
      } catch (error) {
        this.failed(error);
      }
    }, seconds * 1000);
    this.timers.add(timer);
    return cancel;
  }

  stop(): void {
    for (const timer of this.timers) clearTimeout(timer);
    this.timers.clear();
  }
}

/** Stands still until a test moves it. The client's timers know nothing of it. */
export class ManualClock extends Clock {
  /** Whole milliseconds, so that ten steps of 0.1 s reach a timer of 1 s. */
  private time: number;
  /** The first that is due comes first. */
  private timers: { due: number; action: () => void }[] = [];

  constructor(start = Math.floor(Date.now() / 1000)) {
    super();
    this.time = milliseconds(start);
  }

  exactly(): number {
    return this.time / 1000;
  }

  after(seconds: number, action: () => void): Cancel {
    const timer = { due: this.time + milliseconds(Math.max(0, seconds)), action };
    this.timers = [...this.timers, timer].sort((a, b) => a.due - b.due);
    return () => {
      this.timers = this.timers.filter(other => other !== timer);
    };
  }

  stop(): void {
    this.timers = [];
  }

  /** Runs the timers on the way, each at its time; also those that they set. */
  advance(seconds: number): void {
    const end = this.time + milliseconds(seconds);
    while (this.timers[0]?.due <= end) this.next();
    this.time = end;
  }

  /** Goes to the next timer and runs it. False when there is none. */
  next(): boolean {
    const timer = this.timers.shift();
    if (!timer) return false;
    this.time = timer.due;
    timer.action();
    return true;
  }
}

const milliseconds = (seconds: number): number => Math.round(seconds * 1000);
