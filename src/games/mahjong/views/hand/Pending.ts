import type { Component } from '#engine';
import { UserData } from '#session/userData';

/** The one step that still has to follow an animation. Whatever comes in between finishes it first. */
export class Pending {
  private step?: () => void;

  constructor(private readonly owner: Component) {}

  /** Keeps the step until somebody finishes it. */
  hold(step: () => void): void {
    this.finish();
    this.step = step;
  }

  after(seconds: number, step: () => void): void {
    this.hold(step);
    if (UserData.isBackground) this.finish();
    else this.owner.scheduleOnce(this.finish, seconds);
  }

  readonly finish = (): void => {
    const { step } = this;
    this.drop();
    step?.();
  };

  drop(): void {
    this.step = undefined;
    this.owner.unschedule(this.finish);
  }
}
