import { Timers } from '../Timers';

/** Seconds. Some requests are answered only when they are granted. */
const ANSWER_WITHIN = 5;
const LOOK_EVERY = 0.1;

/** One step's time at the head of a chain. Whatever comes for it after its end is dropped. */
export class Turn {
  isOver = false;
  readonly timers = new Timers();

  constructor(private readonly passOn: () => void) {}

  readonly next = (): void => {
    if (this.isOver) return;
    this.end();
    this.passOn();
  };

  end(): void {
    this.isOver = true;
    this.timers.cancel();
  }

  /** The callback for a request. It takes one answer, and when none comes the chain goes on. */
  answer<Reply = void>(take: (reply: Reply) => void): (reply: Reply) => void {
    let isAnswered = false;
    const stopWaiting = this.timers.after(ANSWER_WITHIN, this.next);
    return reply => {
      if (this.isOver || isAnswered) return;
      isAnswered = true;
      stopWaiting();
      take(reply);
    };
  }

  /** For what nobody announces. */
  when(holds: () => boolean, act: () => void): void {
    if (this.isOver) return;
    if (holds()) act();
    else this.timers.after(LOOK_EVERY, () => this.when(holds, act));
  }
}

export type Step = (turn: Turn) => void;

/** Runs steps strictly one at a time. */
export class Chain {
  private waiting: Step[] = [];
  private turn?: Turn;

  constructor(private readonly onReset?: () => void) {}

  get hasWaitingSteps(): boolean {
    return this.waiting.length > 0;
  }

  /** In place of whatever runs or waits. */
  start(steps: Step[]): void {
    this.stop();
    if (steps.length) this.onReset?.();
    this.append(steps);
    this.runNext();
  }

  append(steps: Step[]): void {
    this.waiting.push(...steps);
  }

  stop(): void {
    this.waiting = [];
    this.turn?.end();
  }

  private runNext(): void {
    const step = this.waiting.shift();
    if (!step) return this.onReset?.();
    this.turn = new Turn(() => this.runNext());
    step(this.turn);
  }
}
