import { setImmediate } from 'node:timers/promises';
import { ManualClock } from '../../practice/gateway/clock';

/** The one clock of client, servers and line. It takes the place of the process's own, and moves only by `pass`. */
export class Time extends ManualClock {
  constructor(start: number) {
    super(start);
    const now = () => Math.round(this.exactly() * 1000);
    const stop = (cancel?: unknown) => typeof cancel === 'function' && cancel();
    performance.now = () => now() - start * 1000;
    Object.assign(globalThis, {
      Date: dateBy(now),
      setTimeout: (action: Action, ms = 0, ...args: unknown[]) =>
        this.after(ms / 1000, () => action(...args)),
      setInterval: (action: Action, ms = 0) => this.every(Math.max(1, ms) / 1000, action),
      clearTimeout: stop,
      clearInterval: stop,
    });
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

  private every(seconds: number, action: Action): () => void {
    const turn = () => {
      cancel = this.after(seconds, turn);
      action();
    };
    let cancel = this.after(seconds, turn);
    return () => cancel();
  }
}

type Action = (...args: unknown[]) => void;

const dateBy = (now: () => number): DateConstructor =>
  new Proxy(Date, {
    construct: (RealDate, args) => Reflect.construct(RealDate, args.length ? args : [now()]),
    get: (RealDate, key) => (key === 'now' ? now : Reflect.get(RealDate, key)),
  });
