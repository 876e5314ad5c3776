import { setImmediate } from 'node:timers/promises';
import { ManualClock } from '../../practice/gateway/clock';

/** Seconds between two turns of a hidden page's timers. */
const HIDDEN_TURN = 1;

/**
 * The one clock of client, servers and line. It takes the place of the process's own, and moves only by `pass`. The
 * process's timers are the page's, and end with it.
 */
export class Time extends ManualClock {
  /** Browsers slow the timers of a page that nobody sees. */
  isPageHidden = false;
  /** What the page will do when its phone wakes. */
  private heldUp?: (() => void)[];
  private page = 0;
  /** Milliseconds that nobody has lived through. */
  private skipped = 0;
  private readonly pageTimers = new Set<() => void>();

  constructor(start: number) {
    super(start);
    const now = () => Math.round(this.exactly() * 1000);
    const stop = (cancel?: unknown) => typeof cancel === 'function' && cancel();
    performance.now = () => now() - start * 1000;
    Object.assign(globalThis, {
      Date: dateBy(now),
      setTimeout: (action: Action, ms = 0, ...args: unknown[]) =>
        this.afterOnPage(ms / 1000, () => action(...args)),
      setInterval: (action: Action, ms = 0) => this.every(Math.max(1, ms) / 1000, action),
      clearTimeout: stop,
      clearInterval: stop,
    });
  }

  override exactly(): number {
    return Math.round(1000 * super.exactly() + this.skipped) / 1000;
  }

  /** Another date, of which no timer hears. */
  skipTo(seconds: number): void {
    this.skipped += Math.round(1000 * (seconds - this.exactly()));
  }

  /** Every timer has a turn of its own, with all that it defers. What it throws is uncaught, as in a page. */
  async pass(seconds: number): Promise<void> {
    let isOver = false;
    this.after(seconds, () => (isOver = true));
    while (!isOver) {
      await setImmediate();
      try {
        this.next();
      } catch (error) {
        reportError(error);
      }
    }
  }

  /** The same action, unless the page has ended by then. */
  onPage<Args extends unknown[]>(action: (...args: Args) => void): (...args: Args) => void {
    const { page } = this;
    const run = (...args: Args): void => {
      if (page !== this.page) return;
      if (this.heldUp) this.heldUp.push(() => run(...args));
      else action(...args);
    };
    return run;
  }

  /** Nothing happens on the page of a phone that sleeps. When it wakes, all that was due comes at once. */
  sleepPage(seconds: number): void {
    const heldUp: (() => void)[] = [];
    this.heldUp = heldUp;
    this.after(seconds, () => {
      if (this.heldUp !== heldUp) return;
      this.heldUp = undefined;
      for (const action of heldUp) this.after(0, action);
    });
  }

  endPage(): void {
    this.page++;
    // One that waits for midnight would keep the whole page in memory.
    for (const cancel of this.pageTimers) cancel();
    this.pageTimers.clear();
    this.isPageHidden = false;
    this.heldUp = undefined;
  }

  private afterOnPage(seconds: number, action: Action): () => void {
    const turn = this.onPage(() => {
      if (this.pageTimers.delete(cancel)) action();
    });
    const stop = this.after(this.isPageHidden ? Math.max(HIDDEN_TURN, seconds) : seconds, turn);
    const cancel = () => {
      this.pageTimers.delete(cancel);
      stop();
    };
    this.pageTimers.add(cancel);
    return cancel;
  }

  private every(seconds: number, action: Action): () => void {
    const turn = () => {
      cancel = this.afterOnPage(seconds, turn);
      action();
    };
    let cancel = this.afterOnPage(seconds, turn);
    return () => cancel();
  }
}

type Action = (...args: unknown[]) => void;

const dateBy = (now: () => number): DateConstructor =>
  new Proxy(Date, {
    construct: (RealDate, args) => Reflect.construct(RealDate, args.length ? args : [now()]),
    get: (RealDate, key) => (key === 'now' ? now : Reflect.get(RealDate, key)),
  });
