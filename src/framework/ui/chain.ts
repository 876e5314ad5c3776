/** What a step makes of the record that it gets: the next record, null for none, or nothing to hand on the same one. */
export type Work<T> = (record: T | null) => Result<T> | Promise<Result<T>>;
// biome-ignore lint/suspicious/noConfusingVoidType: most steps are plain functions that return nothing
type Result<T> = T | null | undefined | void;

interface Step<T> {
  work: Work<T>;
  /** Runs in place of the work when a step before this one has failed. */
  skipped?: () => void;
  record: T | null;
  over: boolean;
  behind: Step<T>[];
}

/**
 * Steps that run one after another. A step joins behind the latest one, which is the running one again as soon as it
 * starts: so whatever is added while a step waits goes before what was added earlier, and the earlier steps go on
 * when the newer ones have to wait in their turn.
 */
export class Chain<T> {
  private last: Step<T> | null = null;

  get idle(): boolean {
    return !this.last || this.last.over;
  }

  /** The first step of an empty chain runs at once, every other one after the current code has returned. */
  add(work: Work<T>, skipped?: () => void): void {
    const step: Step<T> = { work, skipped, record: null, over: false, behind: [] };
    const before = this.last;
    this.last = step;
    if (before) before.behind.push(step);
    else this.run(step);
    const ready = before ?? step;
    if (ready.over && ready.behind.length) queueMicrotask(() => this.goOn(ready));
  }

  private goOn(from: Step<T>): void {
    const due = this.takeBehind(from);
    for (let step = due.pop(); step; step = due.pop()) {
      if (!this.last) {
        skip([step]);
        continue;
      }
      this.last = step;
      this.run(step);
      if (step.over) due.push(...this.takeBehind(step));
    }
  }

  private takeBehind(step: Step<T>): Step<T>[] {
    const { behind, record } = step;
    step.behind = [];
    for (const next of behind) next.record = record;
    return behind;
  }

  private run(step: Step<T>): void {
    try {
      const result = step.work(step.record);
      if (result instanceof Promise) {
        result.then(
          late => {
            this.end(step, late);
            this.goOn(step);
          },
          error => this.fail(step, error),
        );
      } else this.end(step, result);
    } catch (error) {
      this.fail(step, error);
    }
  }

  private end(step: Step<T>, result: Result<T>): void {
    if (result !== undefined) step.record = result as T | null;
    step.over = true;
  }

  /** The chain is as good as new after a failure: the next step that is added runs at once. */
  private fail(step: Step<T>, error: unknown): void {
    console.warn(error);
    this.last = null;
    skip(step.behind);
  }
}

function skip<T>(steps: Step<T>[]): void {
  for (const step of steps) {
    step.skipped?.();
    steps.push(...step.behind);
  }
}
