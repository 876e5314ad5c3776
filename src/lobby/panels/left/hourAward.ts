import type { Component } from '#engine';
import { lobbyAwardController } from '../../requests/lobbyAwardController';
import { Countdown } from '../countdown';

/** A time of the day in which gold can be fetched. Times in seconds. */
export interface HourSlot {
  starttime?: number;
  endtime?: number;
  /** -1 before it begins, 0 while it runs. */
  state: number;
}

/** Only the next two slots count. */
const LOOKED_AT = 2;
const NEXT = -1;
const RUNNING = 0;

const now = (): number => Math.floor(Date.now() / 1000);

/** Follows the day's slots: it counts the running one down, and asks again when the next one begins. */
export class HourAward {
  private readonly countdown: Countdown;

  /** `tell` gets the seconds that are left. */
  constructor(
    private readonly owner: Component,
    tell: (left: number) => void,
  ) {
    this.countdown = new Countdown(owner, tell);
  }

  /** Answers whether a slot runs. */
  follow(slots: HourSlot[]): boolean {
    this.owner.unschedule(this.askAgain);
    this.countdown.stop();
    const early = slots.slice(0, LOOKED_AT);
    const wait = (early.find(({ state }) => state === NEXT)?.starttime ?? 0) - now();
    if (wait > 0) this.owner.scheduleOnce(this.askAgain, wait + 1);
    const running = early.find(({ state }) => state === RUNNING);
    if (running?.endtime) this.countdown.start(running.endtime - now(), true);
    return !!running;
  }

  private readonly askAgain = (): void => lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, 7815);
}
