import { type Easing, easings } from './easing';
import { report } from './guard';
import { setField } from './setField';

/** Runs a step on for `dt` seconds and answers the time left over, or -1 while it goes on. */
interface Step {
  begin(): void;
  run(dt: number): number;
}

/** A tween of whatever target. */
type Playable = Pick<Tween<object>, 'target' | 'stop' | 'rewind' | 'advance'>;

type Goals<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };

const running = new Set<Playable>();

/** Changes number fields of an object over time: `tween(node).to(0.2, { x: 10 }).call(done).start()`. */
export class Tween<T extends object> {
  private steps: Step[] = [];
  private index = 0;
  private rounds = 1;
  private roundsLeft = 1;
  /** Counts starts and stops, so that a callee can do either while the tween runs. */
  private changes = 0;

  constructor(readonly target: T) {}

  to(seconds: number, goals: Goals<T>, easing: keyof typeof easings | Easing = 'linear'): this {
    return this.add(new Change(this.target, seconds, goals, easing, false));
  }

  by(seconds: number, goals: Goals<T>, easing: keyof typeof easings | Easing = 'linear'): this {
    return this.add(new Change(this.target, seconds, goals, easing, true));
  }

  set(values: Goals<T>): this {
    return this.call(() => Object.assign(this.target, values));
  }

  delay(seconds: number): this {
    return this.add(new Wait(seconds));
  }

  call(fn: (target: T) => void): this {
    const run = (dt: number) => {
      fn(this.target);
      return dt;
    };
    return this.add({ begin() {}, run });
  }

  /** Runs other tweens of the same or other targets side by side and goes on when the longest has ended. */
  parallel(...tweens: Playable[]): this {
    return this.add(new Together(tweens));
  }

  /** Repeats all steps written so far: in all `times` rounds, for ever without a number. */
  repeat(times = Number.POSITIVE_INFINITY): this {
    this.rounds = times;
    return this;
  }

  start(): this {
    this.rewind();
    running.add(this);
    return this;
  }

  stop(): void {
    this.changes++;
    running.delete(this);
  }

  rewind(): void {
    this.changes++;
    this.roundsLeft = this.rounds;
    this.index = 0;
    this.steps[0]?.begin();
  }

  /** Answers the time left over when the tween has ended, -1 while it runs. */
  advance(dt: number): number {
    let left = dt;
    const { changes } = this;
    while (this.index < this.steps.length) {
      left = this.steps[this.index].run(left);
      if (left < 0 || this.changes !== changes) return -1;
      if (++this.index === this.steps.length && --this.roundsLeft > 0) {
        this.index = 0;
        // A round that takes no time must not hold the frame for ever.
        if (left === dt) {
          this.steps[0].begin();
          return -1;
        }
      }
      this.steps[this.index]?.begin();
    }
    return left;
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }
}

class Change<T extends object> implements Step {
  private from: number[] = [];
  private span: number[] = [];
  private keys: string[];
  private passed = 0;
  private ease: Easing;

  constructor(
    private target: T,
    private seconds: number,
    private goals: Goals<T>,
    easing: keyof typeof easings | Easing,
    private relative: boolean,
  ) {
    this.keys = Object.keys(goals);
    this.ease = typeof easing === 'string' ? easings[easing] : easing;
  }

  begin(): void {
    this.passed = 0;
    const [now, goals] = [this.target, this.goals] as Record<string, number>[];
    this.from = this.keys.map(k => now[k]);
    this.span = this.keys.map((k, i) => goals[k] - (this.relative ? 0 : this.from[i]));
  }

  run(dt: number): number {
    this.passed += dt;
    const over = this.passed >= this.seconds;
    const t = over ? 1 : this.ease(this.passed / this.seconds);
    for (let i = 0; i < this.keys.length; i++)
      setField(this.target, this.keys[i], this.from[i] + this.span[i] * t);
    return over ? this.passed - this.seconds : -1;
  }
}

class Wait implements Step {
  private passed = 0;
  constructor(private seconds: number) {}
  begin(): void {
    this.passed = 0;
  }
  run(dt: number): number {
    this.passed += dt;
    return this.passed >= this.seconds ? this.passed - this.seconds : -1;
  }
}

class Together implements Step {
  private open: Playable[] = [];
  constructor(private all: Playable[]) {}
  begin(): void {
    this.open = [...this.all];
    for (const t of this.open) t.rewind();
  }
  run(dt: number): number {
    let least = dt;
    this.open = this.open.filter(t => {
      const left = t.advance(dt);
      if (left >= 0) least = Math.min(least, left);
      return left < 0;
    });
    return this.open.length ? -1 : least;
  }
}

export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);

/** Ends every tween that was started on this object. */
export function stopTweens(target: object): void {
  for (const t of running) if (t.target === target) t.stop();
}

export function runTweens(dt: number): void {
  for (const t of running) {
    // One whose callee fails is over, or it would fail in every frame.
    let left = 0;
    try {
      if ((t.target as { isValid?: boolean }).isValid !== false) left = t.advance(dt);
    } catch (error) {
      report(error);
    }
    if (left >= 0) running.delete(t);
  }
}
