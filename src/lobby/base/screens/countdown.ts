import type { Component } from '#engine';

/** Tells once a second how many seconds are left. The last that it tells is -1: then the time is over. */
export class Countdown {
  private end = 0;

  constructor(
    private readonly owner: Component,
    private readonly tell: (left: number) => void,
  ) {}

  /** It tells first in a second, or with `now` also at once. */
  start(seconds: number, now = false): void {
    this.end = Date.now() + seconds * 1000;
    this.owner.schedule(this.tick, 1);
    if (now) this.tick();
  }

  /** Tells again in a second, even that the time is over: the player may still cancel at the store. */
  hold(): void {
    this.owner.schedule(this.tick, 1);
  }

  stop(): void {
    this.owner.unschedule(this.tick);
  }

  /** By the clock, because a hidden panel's schedules stand still. */
  private readonly tick = (): void => {
    const left = Math.max(-1, Math.round((this.end - Date.now()) / 1000));
    if (left < 0) this.stop();
    this.tell(left);
  };
}
