import { ControllerChannel, type Follower } from '#framework/events/controllerChannel';
import { connect } from '#net/connection/Connect';
import { type Asker, keepAsking } from './links/keepAsking';
import { visitTimer } from './visit';

// Whoever shows what belongs to a day says here how he asks for it, once for each owner.

/** Milliseconds between two looks at the calendar. */
const LOOK_EVERY = 5000;
/** So many ms the device's clock may be ahead: whoever asks before the servers' midnight is told of yesterday. */
const AHEAD = 20_000;

class DayChannel extends ControllerChannel<{ newDay: [] }> {
  readonly className = 'DayChannel';
}

const channel = new DayChannel();
const watch = visitTimer();

/** The day that is shown, and the one that the last look has found. */
let [shown, found] = ['', ''];

/** Asks now, and again whenever another day has begun. */
export function eachDay(owner: Follower & Asker, ask: () => void): void {
  ask();
  onNewDay(owner, ask);
}

/** The same for what is known already. */
export function onNewDay(owner: Follower & Asker, ask: () => void): void {
  if (!watch.isRunning) {
    shown = found = today();
    watch.every(LOOK_EVERY, look);
  }
  channel.follow(owner, { newDay: () => keepAsking(owner, ask) });
}

/** By the device's clock: no message tells the servers' time. */
const today = (): string => new Date(Date.now() - AHEAD).toDateString();

/**
 * A day has begun when two looks have found it: a link that has died while the page slept takes a moment to tell.
 * Without a link nobody would answer.
 */
function look(): void {
  const before = found;
  found = connect.socket?.isLoggedIn ? today() : shown;
  if (found === shown || found !== before) return;
  shown = found;
  channel.HandleMsg('newDay');
}
