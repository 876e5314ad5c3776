import type { Cancel, Clock } from './clock';

/** Timers that end together, such as those of one turn or one table. */
export class Timers {
  private readonly running = new Set<Cancel>();

  constructor(private readonly world: { readonly clock: Clock; readonly pace: number }) {}

  /** A time limit: it lasts as long as the player was told. */
  after(seconds: number, action: () => void): Cancel {
    const cancel = () => {
      stop();
      this.running.delete(cancel);
    };
    const stop = this.world.clock.after(seconds, () => {
      this.running.delete(cancel);
      action();
    });
    this.running.add(cancel);
    return cancel;
  }

  /** A wait that is there for the eye, and that the world's pace shortens. */
  pause(seconds: number, action: () => void): Cancel {
    return this.after(seconds * this.world.pace, action);
  }

  /** Ends those that run; new ones can be set afterwards. */
  cancel(): void {
    for (const cancel of this.running) cancel();
  }
}
